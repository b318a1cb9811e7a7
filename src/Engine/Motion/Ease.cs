/*
 * Turns the share of time that has passed into the share of the way that is done. At asks the
 * curve if there is one and uses the named formula otherwise. Shares are not clamped before the
 * formulas, and results may leave 0 to 1, as with Back or a curve with higher keys.
 */
namespace Engine;

public enum Easing
{
    /// <summary>
    /// Must stay first: as value 0 it makes a default Ease linear.
    /// </summary>
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InBack, OutBack, InOutBack,
}

/// <summary>How a motion spends its time: a named easing or a drawn curve.</summary>
public readonly record struct Ease(Easing Easing, Curve? Curve = null)
{
    public static readonly Ease Linear = new(Easing.Linear);
    public static readonly Ease InSine = new(Easing.InSine), OutSine = new(Easing.OutSine), InOutSine = new(Easing.InOutSine);
    public static readonly Ease InQuad = new(Easing.InQuad), OutQuad = new(Easing.OutQuad), InOutQuad = new(Easing.InOutQuad);
    public static readonly Ease InCubic = new(Easing.InCubic), OutCubic = new(Easing.OutCubic), InOutCubic = new(Easing.InOutCubic);
    public static readonly Ease InQuart = new(Easing.InQuart), OutQuart = new(Easing.OutQuart), InOutQuart = new(Easing.InOutQuart);
    public static readonly Ease InQuint = new(Easing.InQuint), OutQuint = new(Easing.OutQuint), InOutQuint = new(Easing.InOutQuint);
    public static readonly Ease InBack = new(Easing.InBack), OutBack = new(Easing.OutBack), InOutBack = new(Easing.InOutBack);

    /// <summary>
    /// The easing given here is never consulted, since a curve's answer comes first, even the 0 of
    /// a curve without keys.
    /// </summary>
    public static implicit operator Ease(Curve curve) => new(Easing.Linear, curve);

    /// <summary>How far the motion is after a share of its time.</summary>
    public float At(float share) => Curve?.At(share) ?? Easing switch
    {
        Easing.Linear => share,
        Easing.InSine => 1 - MathF.Cos(share * MathF.PI / 2),
        Easing.OutSine => MathF.Sin(share * MathF.PI / 2),
        Easing.InOutSine => (1 - MathF.Cos(share * MathF.PI)) / 2,
        Easing.InQuad => Square(share),
        Easing.OutQuad => 1 - Square(1 - share),
        Easing.InOutQuad => share < 0.5f ? Square(share * 2) / 2 : 1 - Square(2 - share * 2) / 2,
        Easing.InCubic => Cube(share),
        Easing.OutCubic => 1 - Cube(1 - share),
        Easing.InOutCubic => share < 0.5f ? Cube(share * 2) / 2 : 1 - Cube(2 - share * 2) / 2,
        Easing.InQuart => Fourth(share),
        Easing.OutQuart => 1 - Fourth(1 - share),
        Easing.InOutQuart => share < 0.5f ? Fourth(share * 2) / 2 : 1 - Fourth(2 - share * 2) / 2,
        Easing.InQuint => Fifth(share),
        Easing.OutQuint => 1 - Fifth(1 - share),
        Easing.InOutQuint => share < 0.5f ? Fifth(share * 2) / 2 : 1 - Fifth(2 - share * 2) / 2,
        Easing.InBack => Back(share, Swing),
        Easing.OutBack => 1 - Back(1 - share, Swing),
        Easing.InOutBack => share < 0.5f ? Back(share * 2, Swing * 1.525f) / 2 : 1 - Back(2 - share * 2, Swing * 1.525f) / 2,
        _ => throw new ArgumentOutOfRangeException(nameof(share), Easing, null),
    };

    /// <summary>How far Back swings out: a tenth of the way.</summary>
    const float Swing = 1.70158f;

    /// <summary>
    /// The powers serve In directly, Out as a mirror and InOut as two halves. For Quad, a share of
    /// 0.25 gives 0.0625 with In, 1 - 0.75 * 0.75 = 0.4375 with Out and 0.5 * 0.5 / 2 = 0.125 with
    /// InOut.
    /// </summary>
    static float Square(float x) => x * x;
    static float Cube(float x) => x * x * x;
    static float Fourth(float x) => x * x * x * x;
    static float Fifth(float x) => x * x * x * x * x;
    /// <summary>
    /// Gives 0 at 0 and 1 at 1, but is negative early on: with a swing of 1.70158, a share of 0.5
    /// gives 0.25 * (0.5 - 0.85), about -0.088. InOutBack halves the result, so it passes a swing
    /// 1.525 times as large to reach about a tenth as well.
    /// </summary>
    static float Back(float share, float swing) => share * share * (share + swing * (share - 1));
}
