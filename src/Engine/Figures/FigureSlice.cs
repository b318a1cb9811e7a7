using SkiaSharp;

namespace Engine;

/// <summary>A part of a figure that takes its own place in the order of drawing; in a canvas the figure stays one.</summary>
public sealed class FigureSlice : IDrawable
{
    readonly Figure figure;

    internal FigureSlice(Figure figure) => this.figure = figure;

    /// <summary>Null: that of the figure's node.</summary>
    public string? Layer { get; set => Change(ref field, value); }

    /// <summary>Null: that of the figure's node.</summary>
    public int? Order { get; set => Change(ref field, value); }

    Node IDrawable.Node => figure.Node;

    internal int First { get; set; }
    internal int End { get; set; }

    void IDrawable.Draw(Painter painter) => Draw(painter);

    internal void Draw(Painter painter) => figure.DrawSlots(painter, this);

    internal void Paint(Painter painter, in Matrix3x2 toScreen) => figure.PaintSlots(painter, First, End, toScreen);

    /// <summary>What it covers, in pixels.</summary>
    internal SKRect AreaOn(Painter painter, in Matrix3x2 toScreen) => figure.AreaOf(painter, First, End, toScreen);

    /// <param name="painter">Its space is that of the figure.</param>
    internal FigureLook LookFor(Painter painter, in Matrix3x2 toScreen) =>
        new(figure.Data, new(toScreen.M11, toScreen.M12), new(toScreen.M21, toScreen.M22), painter.Scale, figure.Effect);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (figure.Exists()) figure.Node.World.DrawVersion++;
    }
}
