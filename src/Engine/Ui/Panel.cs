using SkiaSharp;

namespace Engine;

/// <summary>A picture or plain area that blocks taps.</summary>
public class Panel : Image
{
    internal override bool BlocksTaps => true;

    internal override void DrawShown(Painter painter, SKRect area, in Effect effect)
    {
        if (Shown is not null) base.DrawShown(painter, area, effect);
        else if (HasColor) painter.Fill(area, effect.Apply(Color.White));
    }
}
