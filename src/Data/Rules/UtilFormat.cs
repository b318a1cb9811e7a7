using System.Globalization;

namespace Data;

/// <summary>How the screens write quantities.</summary>
public static class UtilFormat
{
    public static string ToQuantityString(long num) => "ｘ" + num.ToString(CultureInfo.InvariantCulture);

    public static string CountRestrictionAddPlus(int value, int restriction) =>
        value <= restriction
            ? value.ToString(CultureInfo.InvariantCulture)
            : restriction.ToString(CultureInfo.InvariantCulture) + "+";
}
