namespace Engine;

/// <summary>Draws its subtree as one unit. Disabled: not drawn, no taps, all else runs.</summary>
public class Canvas : Component, IDrawable
{
    void IDrawable.Draw(Painter painter) { }
}
