namespace Engine;

/// <summary>Blurs all that is drawn before it: 0 sharp to 5 full.</summary>
public sealed class Blur : Component, IDrawable
{
    const float UnitsPerFactor = 2.4f;

    [Setting] public float Factor { get; set; }

    void IDrawable.Draw(Painter painter)
    {
        if (Factor > 0) painter.BlurBackdrop(this, Math.Min(Factor, 5) * UnitsPerFactor);
    }
}
