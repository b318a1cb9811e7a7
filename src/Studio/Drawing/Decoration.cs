/*
 * Adds drawing methods to SKCanvas for words and for the pictures of ClipArt. Write turns text
 * into outlines and paints them from back to front. Art places one picture, and Standing and
 * Sticker build on it, the first with a soft oval below, the second by drawing the picture many
 * times around itself.
 */
using SkiaSharp;

namespace Studio.Drawing;

/// <summary>Lettering and ready-made pictures on a canvas.</summary>
public static class Decoration
{
    extension(SKCanvas canvas)
    {
        /// <summary>Writes a word; <paramref name="y"/> is its optical middle.</summary>
        public void Write(string text, float x, float y, Lettering style)
        {
            var glyphs = style.Path(text, x, y);
            var width = style.OutlineWidth;
            if (width > 0)
            {
                // The shadow belongs to the outline: without an outline width the letters are only
                // filled.
                if (style.ShadowDown > 0) canvas.Shadow(glyphs.Outlined(width * 2), style.ShadowDown, Math.Max(1, style.ShadowDown * 0.6f), Ink.Hex("5A2A14", 0.35f));
                // The lowered copy thickens the rim at the bottom. A stroke lies half inside the
                // letter, where the fill covers it, so twice the width leaves the wanted width
                // outside.
                canvas.Line(glyphs.Moved(0, Math.Max(1, width * 0.35f)), width * 2, style.Outline);
                canvas.Line(glyphs, width * 2, style.Outline);
            }
            if (style.Shader != null) canvas.Fill(glyphs, style.Shader);
            else canvas.Fill(glyphs, style.Color);
        }

        /// <summary>Fits the visible part of a ready-made picture into a box around the place.</summary>
        public void Art(string code, float x, float y, float width, float height = 0, float turn = 0, float shadow = 0.28f, SKColorFilter? tint = null)
        {
            if (height == 0) height = width;
            var art = ClipArt.Get(code);
            var scale = art.Fit(width, height).Height / art.Box.Height;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            // Divided by scale because the canvas is scaled when the shadow is drawn: for height
            // 100 and scale 0.5, down is 10 and appears as 5. Sine and cosine then undo the turn,
            // so the shadow falls straight down the page at each angle.
            float down = height * 0.05f / scale, soft = height * 0.03f / scale;
            canvas.At(x, y, scale, turn, () =>
            {
                if (shadow > 0)
                {
                    using var below = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadowOnly(sin * down, cos * down, soft, soft, Ink.Shade.Fade(shadow)) };
                    art.Draw(canvas, below, scale);
                }
                using var paint = new SKPaint { IsAntialias = true, ColorFilter = tint };
                art.Draw(canvas, paint, scale);
            });
        }

        /// <summary>A ready-made picture that stands on its own soft shadow.</summary>
        public void Standing(string code, float x, float y, float width, float height, float shadow = 0.42f)
        {
            var size = ClipArt.Get(code).Fit(width, height);
            float half = size.Width / 2, foot = y + size.Height / 2 - 1;
            canvas.Fill(Shape.Oval(x, foot, half * 1.02f, half * 0.16f + 2),
                Light.Around(x, foot, half * 1.02f, Ink.Hex("A8703A", shadow), Ink.Hex("A8703A", 0)));
            canvas.Art(code, x, y, width, height, 0, 0.16f);
        }

        /// <summary>A ready-made picture cut out like a sticker, with a rim around it.</summary>
        public void Sticker(string code, float x, float y, float size, float turn, float rim, float shadow = 0.35f)
        {
            const int Steps = 32;
            void Rim(SKColor color)
            {
                // SrcIn keeps the picture's alpha and replaces its colours, which leaves a flat
                // silhouette.
                var plain = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
                for (var i = 0; i < Steps; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / Steps);
                    canvas.Art(code, x + cos * rim, y + sin * rim, size, size, turn, 0, plain);
                }
            }
            // The 32 copies overlap, so the shadow's opacity goes to the layer as a whole; given
            // to each copy, it would add up.
            canvas.Layer(() => Rim(Ink.Hex("7A3010")), SKImageFilter.CreateOffset(0, size * 0.05f, SKImageFilter.CreateBlur(size * 0.035f, size * 0.035f)), shadow);
            Rim(Ink.White);
            canvas.Art(code, x, y, size, size, turn, 0);
        }
    }
}
