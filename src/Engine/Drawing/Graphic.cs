namespace Engine;

/// <summary>Whatever is drawn: colour and effects are folded into one colour matrix.</summary>
public abstract class Graphic : Component, IDrawable
{
    [Setting]
    public Color Color
    {
        get;
        set => (field, HasColor) = (value, true);
    } = Color.White;
    [Setting] public Color Tint { get; set; } = Color.White;
    [Setting] public float Brightness { get; set; }
    [Setting] public Color Mask { get; set; } = Color.White;
    [Setting] public float MaskAmount { get; set; }

    /// <summary>Sets the effects to its defaults.</summary>
    [Setting]
    public Material? Material
    {
        get;
        set
        {
            field = value;
            if (value is null) return;
            (Tint, Brightness, Mask, MaskAmount) = (value.Tint, value.Brightness, value.Mask, value.MaskAmount);
        }
    }

    /// <summary>Whether a colour was given, be it white.</summary>
    internal bool HasColor { get; private set; }

    /// <summary>What it is drawn from.</summary>
    internal virtual Picture? Picture => null;

    internal virtual Effect Effect => Effect.Of(Color, Tint, Brightness, Mask, MaskAmount);

    /// <summary>For parts that have a colour of their own; alpha stays.</summary>
    internal Effect EffectWithoutColor => Effect.Of(Color.White.WithAlpha(Color.A), Tint, Brightness, Mask, MaskAmount);

    /// <summary>Where it was drawn last.</summary>
    internal Matrix3x2 LastPlace { get; set; }

    void IDrawable.Draw(Painter painter) => Draw(painter);

    /// <summary>Draws in the node's own space: the painter has its matrix and alpha set.</summary>
    internal virtual void Draw(Painter painter) { }

    /// <summary>Outside canvases: takes its place, or several, in the order of drawing.</summary>
    internal virtual void AddTo(DrawList list) => list.Add(this, Node.Layer, Node.Order);
}
