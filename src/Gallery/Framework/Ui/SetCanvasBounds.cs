/*
 * Sizes and centres its node on the usable part of the screen, at start and again whenever
 * Screen.Turned fires. Fit hands the safe area and the screen size to AreaIn, which only
 * calculates, and then writes the resulting rectangle to the node.
 */
namespace Gallery;

/// <summary>Fits its node into what is free of the screen, and into a shape if one is given.</summary>
public sealed class SetCanvasBounds : Component
{
    [Setting] public bool IgnoreSafeAreaVertical { get; set; }
    [Setting] public bool IgnoreSafeAreaHorizon { get; set; }

    /// <summary>No longer in proportion than the reference.</summary>
    [Setting] public bool LimitByMaxAspect { get; set; }
    [Setting] public Vector2 ReferenceResolution { get; set; } = new(750, 1334);

    protected override void OnStart()
    {
        Fit();
        Screen.Turned.Subscribe(_ => Fit()).AddTo(this);
    }

    public Rect AreaIn(Rect safe, Vector2 screen)
    {
        // Positions count from the screen's centre, so the full width begins at minus half of it.
        if (IgnoreSafeAreaHorizon) safe = safe with { X = -screen.X / 2, Width = screen.X };
        if (IgnoreSafeAreaVertical) safe = safe with { Y = -screen.Y / 2, Height = screen.Y };
        if (!LimitByMaxAspect) return safe;
        // Only the longer side is cut: with the reference 750 by 1334, an area of 1000 by 2000
        // becomes 1000 by about 1779.
        var size = safe.Width > safe.Height
            ? safe.Size with { X = Math.Min(safe.Width, safe.Height * ReferenceResolution.X / ReferenceResolution.Y) }
            : safe.Size with { Y = Math.Min(safe.Height, safe.Width * ReferenceResolution.Y / ReferenceResolution.X) };
        var corner = safe.Center - size / 2;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    void Fit()
    {
        var area = AreaIn(Screen.SafeArea, new(Screen.Width, Screen.Height));
        Node.LayoutNow();
        (Node.Size, Node.Position) = (area.Size, area.Center);
    }
}
