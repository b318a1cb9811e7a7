using SkiaSharp;
using Studio.Drawing;

namespace Studio.Build;

/// <summary>Turns recipes into assets whose key is what the recipe draws, so that only changed pictures are painted.</summary>
static class Painter
{
    static readonly SKRect Everywhere = new(-8192, -8192, 8192, 8192);

    public static Asset ToAsset(Recipe recipe) => new(recipe.Name, Record(recipe), () => Paint(recipe))
    {
        Shape = recipe.Shape,
    };

    static string Record(Recipe recipe)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Everywhere);
        Tracing.Run(() => recipe.Paint(canvas));
        using var picture = recorder.EndRecording();
        using var data = picture.Serialize();
        return $"{RuntimeUtility.BytesToMd5(data.Span)} {recipe.Size} {recipe.Margin} {recipe.PixelsPerUnit}";
    }

    public static byte[] Paint(Recipe recipe)
    {
        using var image = recipe.Draw();
        using var data = BuiltInPictures.Encode(image);
        return data.ToArray();
    }
}
