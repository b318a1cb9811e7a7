namespace Engine;

/// <summary>What draws over all that lies below its node.</summary>
interface IFrontDrawable
{
    void DrawFront(Painter painter);
}
