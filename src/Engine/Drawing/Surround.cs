using SkiaSharp;

namespace Engine;

/// <summary>What a window shows around a canvas of another shape: a repeated picture, on which the canvas lies like a card.</summary>
sealed class Surround
{
    const float ShadowSoftness = 20, ShadowDown = 5;

    static readonly SKColor Ground = new(0xFF, 0xF4, 0xDF), Shadow = new(0x5A, 0x2F, 0x18, 0x70);

    SKImage? painted;
    (int Width, int Height, SKRect Card, Sprite? Sprite) state;

    /// <param name="card">The canvas, in pixels like all the rest.</param>
    public void Draw(SKCanvas canvas, int width, int height, SKRect card, Sprite? sprite)
    {
        canvas.Clear(Ground);
        if (sprite is null || card is { Left: < 1, Top: < 1 }) return;
        if (painted is null || state != (width, height, card, sprite))
        {
            state = (width, height, card, sprite);
            painted?.Dispose();
            painted = Paint();
        }
        canvas.DrawImage(painted, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));
    }

    SKImage Paint()
    {
        using var surface = SKSurface.Create(Picture.Form(state.Width, state.Height));
        var (card, sprite) = (state.Card, state.Sprite!);
        float zoom = card.Width / Screen.Width, scale = zoom * sprite.Size.X / sprite.Picture.Width;
        var place = SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateTranslation(card.MidX, card.MidY));
        using var shader = sprite.Picture.Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), place);
        using var tiles = new SKPaint { Shader = shader };
        surface.Canvas.DrawPaint(tiles);

        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowSoftness * zoom);
        using var shadow = new SKPaint { Color = Shadow, MaskFilter = blur };
        card.Offset(0, ShadowDown * zoom);
        surface.Canvas.DrawRect(card, shadow);
        return surface.Snapshot();
    }
}
