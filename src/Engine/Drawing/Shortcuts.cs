namespace Engine;

/// <summary>Saves the CPU work on one of many frames, where nobody minds that something moves less often or by half a pixel.</summary>
sealed class Shortcuts
{
    public Ground Ground { get; } = new(new());
    public StillBlur Blur { get; } = new();
    public FigurePictures Figures { get; } = new();
    public GrowingPictures Growing { get; } = new();

    public void BeginFrame(SkiaSharp.SKRectI area)
    {
        Blur.Begin(area);
        Figures.BeginFrame();
        Growing.BeginFrame();
    }
}
