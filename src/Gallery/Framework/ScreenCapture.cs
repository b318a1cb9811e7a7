namespace Gallery;

/// <summary>Keeps its node as a picture, whether it is shown or not.</summary>
public sealed class ScreenCapture : Component
{
    [Setting] public int WriteWidth { get; set; } = 960;
    [Setting] public int WriteHeight { get; set; } = 640;

    /// <summary>What was captured last.</summary>
    public Picture? CapturedTexture { get; private set; }

    /// <summary>Whether a capture has been written.</summary>
    public bool IsSave { get; private set; }

    /// <summary>Writes the node as it looks now. Without a path nothing happens.</summary>
    public async Task RenderTextureCapture(string saveCapturePath = "")
    {
        if (saveCapturePath == "") return;
        Node.LayoutNow();
        var drawn = Renderer.Draw(Node, Node.Size);
        using var work = Loop.Work();
        var png = await Task.Run(() => TextureScale.Bilinear(drawn, WriteWidth, WriteHeight).ToPng());
        CapturedTexture = ConversionTexture(png);
        Platform.Files.Write(saveCapturePath, png);
        IsSave = true;
    }

    /// <summary>Null, and a line in the log, for bytes that are no picture.</summary>
    public static Picture? ConversionTexture(byte[] bytes, string name = "")
    {
        try
        {
            return Picture.Decode(bytes);
        }
        catch (InvalidDataException)
        {
            Log.Error($"ConversionTexture {name}");
            return null;
        }
    }
}
