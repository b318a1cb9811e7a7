using System.Globalization;

namespace Data;

public static class IntExtensions
{
    /// <summary>What a flag says that travels or is stored as a number.</summary>
    public static bool ToBool(this int number) => number > 0;

    /// <summary>Digits in groups of three.</summary>
    public static string ToStringThousandSeparator(this int number) => number.ToString("#,0", CultureInfo.InvariantCulture);

    /// <summary>The number, but no more than the greatest allowed.</summary>
    public static int ComparisonMaxToValue(this int val, int max) => Math.Min(val, max);
}
