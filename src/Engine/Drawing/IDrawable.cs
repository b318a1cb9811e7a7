namespace Engine;

/// <summary>What has a place of its own in the order of drawing.</summary>
interface IDrawable
{
    Node Node { get; }
    void Draw(Painter painter);
}
