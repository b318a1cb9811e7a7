using System.Globalization;

namespace Game;

public static class IntExtensions
{
    /// <summary>Digits in groups of three.</summary>
    public static string ToStringThousandSeparator(this int number) => number.ToString("#,0", CultureInfo.InvariantCulture);
}
