using SkiaSharp;

namespace Studio.Drawing;

/// <summary>Gradients.</summary>
public static class Light
{
    public static SKShader Down(float top, float bottom, params SKColor[] colors) => Across(0, top, 0, bottom, colors);

    public static SKShader Across(float x0, float y0, float x1, float y1, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(x0, y0), new(x1, y1), colors, SKShaderTileMode.Clamp);

    public static SKShader Around(float x, float y, float radius, params SKColor[] colors) =>
        SKShader.CreateRadialGradient(new(x, y), radius, colors, SKShaderTileMode.Clamp);

    public static SKShader Around(float x, float y, float radius, SKColor[] colors, float[] places) =>
        SKShader.CreateRadialGradient(new(x, y), radius, colors, places, SKShaderTileMode.Clamp);
}
