using System.Globalization;

namespace Data;

/// <summary>
/// Dates as they travel: wall-clock times of UTC+9 as text. A text that holds no date counts as the beginning
/// of time, so a missing start has come, and a missing end has come too.
/// </summary>
public static class Dates
{
    public const string Format = "yyyy-MM-dd HH:mm:ss";

    public static DateTime Read(string? date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, out var read) ? read : default;

    public static string Write(DateTime date) => date.ToString(Format, CultureInfo.InvariantCulture);

    public static bool HasCome(string? date, DateTime now) => now >= Read(date);

    /// <summary>Whether now lies in a period, its start included and its end excluded.</summary>
    public static bool IsDuring(string? start, string? end, DateTime now) => HasCome(start, now) && !HasCome(end, now);
}
