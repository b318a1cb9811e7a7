using Utility;

namespace Events;

/// <summary>Tells until when something lasts. Nobody reads of ends that are more than a year ahead.</summary>
static class EventTerm
{
    const int DaysTold = 365;

    /// <param name="dates">For the places of the format; the last one is the end.</param>
    public static string Write(string format, params ReadOnlySpan<string?> dates)
    {
        if (UtilDateTime.GetRemainingDate(dates[^1]) > TimeSpan.FromDays(DaysTold)) return "";
        object[] texts = [.. dates.ToArray().Select(UtilDateTime.GetChangeDateFormat)];
        return string.Format(format, texts);
    }
}
