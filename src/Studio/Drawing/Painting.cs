using SkiaSharp;

namespace Studio.Drawing;

/// <summary>What every picture is painted with: fills, soft shadows, inner light and glows.</summary>
public static class Painting
{
    extension(SKCanvas canvas)
    {
        public void Fill(SKPath path, SKColor color)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color };
            canvas.DrawPath(path, paint);
        }

        public void Fill(SKPath path, SKShader shader, float alpha = 1)
        {
            using var paint = new SKPaint { IsAntialias = true, Shader = shader, Color = Ink.White.Fade(alpha) };
            canvas.DrawPath(path, paint);
        }

        /// <summary>Fills with a gradient from the shape's top to its bottom.</summary>
        public void FillDown(SKPath path, params SKColor[] colors) =>
            canvas.Fill(path, Light.Down(path.Bounds.Top, path.Bounds.Bottom, colors));

        public void Line(SKPath path, float width, SKColor color)
        {
            using var pen = Shape.Pen(width);
            pen.Color = color;
            canvas.DrawPath(path, pen);
        }

        public void Line(SKPath path, float width, SKShader shader)
        {
            using var pen = Shape.Pen(width);
            pen.Shader = shader;
            canvas.DrawPath(path, pen);
        }

        /// <summary>Lays a picture down in its own pixels.</summary>
        public void Put(SKImage image, float x = 0, float y = 0, SKPaint? paint = null) => canvas.DrawImage(image, x, y, new SKSamplingOptions(SKFilterMode.Linear), paint);

        /// <summary>Lays a picture down in any size.</summary>
        public void Put(SKImage image, SKRect place, SKPaint? paint = null) => canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);

        /// <summary>A soft shadow of the shape, to be drawn before it.</summary>
        public void Shadow(SKPath path, float down, float blur, SKColor color, float right = 0)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = Soft(blur) };
            canvas.DrawPath(path.Moved(right, down), paint);
        }

        /// <summary>Light or shade along the inner side from which the offset points away.</summary>
        public void Inner(SKPath path, float right, float down, float blur, SKColor color)
        {
            using var around = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            around.AddRect(SKRect.Inflate(path.Bounds, 80, 80));
            around.AddPath(path, right, down);
            using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = Soft(blur) };
            canvas.Inside(path, () => canvas.DrawPath(around.Detach(), paint));
        }

        public void Inside(SKPath path, Action paint)
        {
            canvas.Save();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            paint();
            canvas.Restore();
        }

        public void At(float x, float y, float scale, float turn, Action paint)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            canvas.Scale(scale);
            paint();
            canvas.Restore();
        }

        /// <summary>Paints a group as one picture, then lays it down with an effect.</summary>
        public void Layer(Action paint, SKImageFilter? effect = null, float alpha = 1, SKColorFilter? tint = null, SKBlendMode mode = SKBlendMode.SrcOver)
        {
            using var layer = new SKPaint { ImageFilter = effect, ColorFilter = tint, BlendMode = mode, Color = Ink.White.Fade(alpha) };
            canvas.SaveLayer(layer);
            paint();
            canvas.Restore();
        }

        public void Blurred(float blur, Action paint) => canvas.Layer(paint, SKImageFilter.CreateBlur(blur, blur));

        public void Glow(float x, float y, float radius, SKColor color, float alpha = 1, float flat = 1)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(1, flat);
            canvas.Fill(Shape.Circle(0, 0, radius), Light.Around(0, 0, radius,
                [color.Fade(alpha), color.Fade(alpha * 0.45f), color.Fade(0)], [0, 0.45f, 1]));
            canvas.Restore();
        }

        public void Spark(float x, float y, float radius) => canvas.Spark(x, y, radius, Ink.White);

        public void Spark(float x, float y, float radius, SKColor color)
        {
            canvas.Fill(Shape.Circle(x, y, radius * 1.1f), Light.Around(x, y, radius * 1.1f, color.Fade(0.55f), color.Fade(0)));
            canvas.Fill(Shape.Twinkle(x, y, radius), color);
        }

        /// <summary>A small golden twinkle with a darker rim, beside lettering.</summary>
        public void Glint(float x, float y, float radius)
        {
            canvas.Fill(Shape.Twinkle(x, y + 2, radius + 2.5f), Ink.Hex("E8861E"));
            canvas.Fill(Shape.Twinkle(x, y, radius), Ink.Hex("FFE071"));
        }

        /// <summary>A soft, swollen shape with light from above left.</summary>
        public void Puffy(SKPath path, Tone tone, float size = 1)
        {
            var box = path.Bounds;
            canvas.Shadow(path, 3 * size, 3 * size, Ink.Shade.Fade(0.3f));
            canvas.Fill(path, Light.Across(box.Left, box.Top, box.Right, box.Bottom, tone.Main.Lighter(0.35f), tone.Main, tone.Edge));
            canvas.Inner(path, 2.5f * size, 3 * size, 2.5f * size, Ink.White.Fade(0.75f));
            canvas.Inner(path, -2.5f * size, -3 * size, 3.5f * size, tone.Edge.Mix(Ink.Hex("5A2F50"), 0.35f).Fade(0.6f));
        }
    }

    static SKMaskFilter? Soft(float blur) => blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
}
