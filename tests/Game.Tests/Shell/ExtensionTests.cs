/*
 * Checks conversions of strings, numbers, colours and vectors by a table of expected and actual
 * values. The actual values are computed while the table is built, and the one test method only
 * compares each pair. An expression that throws therefore spoils the whole table and not just its
 * own row.
 */
using System.Numerics;
using Engine;

/// <summary>Small operations on plain values.</summary>
public sealed class ExtensionTests
{
    /// <summary>
    /// The rows fix the edges. Text that is not wholly a number gives 0, and an unknown colour is
    /// transparent. The upper end of a range is outside: 5 is not in 0 to 5, but 0 is. Digits are
    /// counted without the sign, so int.MinValue has 10. Rates close to an end snap to it: 0.0009
    /// becomes 0 and 0.99995 becomes 1.
    /// </summary>
    public static TheoryData<object?, object?> Cases => new()
    {
        { "StageSelectId", "stage_select_id".SnakeToUpperCamel() }, { "AB", "a__b".SnakeToUpperCamel() }, { "", "".SnakeToUpperCamel() },
        { "stageSelect", "stage_select".SnakeToLowerCamel() }, { "abc", "_abc".SnakeToLowerCamel() }, { "", "_".SnakeToLowerCamel() },
        { null, ((string?)null).SnakeToLowerCamel() },
        { 0, "12a".ToInt() }, { -5, "-5".ToInt() }, { 0, ((string?)null).ToInt() },
        { "System.String", typeof(string).GetGenericNameWithNamespace() }, { "", typeof(List<int>).GetGenericNameWithNamespace() },
        { 0x66, (int)MathF.Round("#E96678".ToColor().G * 255) }, { 0f, "red".ToColor().A },
        { 5, 7.ComparisonMaxToValue(5) }, { 3, 3.ComparisonMaxToValue(5) },
        { 2f, float.PositiveInfinity.GetValueOrDefault(2) }, { 0f, float.NaN.GetValueOrDefault() }, { 1.5f, 1.5f.GetValueOrDefault(2) },
        { false, 5.IsInRange(0, 5) }, { true, 0.IsInRange(0, 5) },
        { 1, 0.GetDigit() }, { 1, 9.GetDigit() }, { 2, 10.GetDigit() }, { 4, 1000.GetDigit() }, { 10, int.MinValue.GetDigit() },
        { 1.5f, MathExtension.InverseLerpUnclamped(0, 10, 15) },
        { true, Vector2.Distance(new(0, 2), 90f.OnUnitCircle(2)) < 1e-5f },
        { 0, Array.Empty<int>().RandomElementAt() },
        { 120, Util.gcd(1920, 1080) }, { 7, Util.gcd(7, 0) },
        { 0f, Util.rateNormarize(0.0009f) }, { 1f, Util.rateNormarize(0.99995f) }, { 0.5f, Util.rateNormarize(0.5f) },
    };

    [Theory, MemberData(nameof(Cases))]
    public void Plain_values_are_turned_into_others(object? expected, object? actual) => Assert.Equal(expected, actual);
}
