using SkiaSharp;

namespace Studio.Drawing;

/// <summary>The solid pieces of which every screen is made: one light, one kind of edge.</summary>
public static class Solids
{
    extension(SKCanvas canvas)
    {
        /// <summary>A thick face with a lower edge and gloss; a pill unless a corner is given.</summary>
        public void Button(float x, float y, float width, float height, Tone tone, float corner = 0, float edge = 8)
        {
            var deep = height - edge;
            if (corner == 0) corner = deep / 2;
            var face = Shape.Box(x, y, width, deep, corner);
            var lower = Shape.Box(x, y + edge, width, deep, corner);
            canvas.Shadow(lower, 5, 6, Ink.Shade.Fade(0.3f));
            canvas.Fill(lower, Light.Down(y + height - 24, y + height, tone.Edge, tone.Edge.Darker(0.14f)));
            canvas.Fill(Shape.Box(x, y + edge / 2, width, deep, corner), tone.Edge);
            canvas.FillDown(face, FaceColors(tone, 0.22f, 0.18f));
            canvas.Inner(face, 0, 3, 1.6f, Ink.White.Fade(tone.IsWhite ? 1 : 0.62f));
            canvas.Inner(face, 0, -4, 4, tone.Edge.Fade(tone.IsWhite ? 0.35f : 0.45f));
            if (tone.IsWhite) return;
            var high = deep * 0.4f;
            var gloss = Shape.Box(x + corner * 0.42f, y + 5, width - corner * 0.84f, high, Math.Min(corner, high / 2));
            canvas.Inside(face, () => canvas.Blurred(3, () => canvas.Fill(gloss, Light.Down(y + 5, y + 5 + high, Ink.White.Fade(0.34f), Ink.White.Fade(0)))));
        }

        /// <summary>A round button.</summary>
        public void Knob(float x, float y, float radius, Tone tone, float edge = 5)
        {
            var face = Shape.Circle(x, y, radius);
            var lower = Shape.Circle(x, y + edge, radius);
            canvas.Shadow(lower, 4, 4, Ink.Shade.Fade(0.3f));
            canvas.Fill(lower, tone.Edge);
            canvas.FillDown(face, FaceColors(tone, 0.25f, 0.25f));
            canvas.Inner(face, 0, 3, 1.5f, Ink.White.Fade(0.7f));
            canvas.Inner(face, 0, -3, 3, tone.Edge.Fade(0.45f));
        }

        /// <summary>The cream panel of dialogs.</summary>
        public void Panel(float x, float y, float width, float height, float corner = 36)
        {
            var rim = Shape.Box(x, y, width, height, corner);
            canvas.Shadow(rim, 16, 18, Ink.Hex("4A2410", 0.34f));
            canvas.Shadow(rim, 4, 4, Ink.Hex("4A2410", 0.2f));
            canvas.FillDown(rim, Ink.Hex("F0DCB8"), Ink.Hex("DDBF94"));
            canvas.Inner(rim, 0, 2, 1, Ink.White.Fade(0.7f));
            canvas.Inner(rim, 0, -3, 2, Ink.Hex("B98F5E", 0.5f));
            var page = Shape.Box(x + 6, y + 6, width - 12, height - 12, corner - 6);
            canvas.Fill(page, Light.Down(y + corner, y + height - corner, Ink.Hex("FFFCF4"), Ink.Page, Ink.Hex("FDEBCB"))); // between the corners, where a frame stretches
            canvas.Inner(page, 0, 3, 4, Ink.Hex("C79A62", 0.28f));
        }

        /// <summary>The white card of list rows.</summary>
        public void Card(float x, float y, float width, float height, float corner, SKColor color)
        {
            var card = Shape.Box(x, y, width, height, corner);
            canvas.Shadow(card, 5, 5, Ink.Hex("8A5A30", 0.22f));
            canvas.Fill(card.Moved(0, 3), Ink.Hex("E9D3AF"));
            canvas.FillDown(card, color, color == Ink.White ? Ink.Hex("FFFAF0") : color.Mix(Ink.PageDark, 0.25f));
            canvas.Inner(card, 0, 2, 1, Ink.White);
        }

        /// <summary>A hollow pressed into the page.</summary>
        public void Well(float x, float y, float width, float height, float corner, SKColor color)
        {
            var well = Shape.Box(x, y, width, height, corner);
            canvas.Fill(well.Moved(0, 2), Ink.White.Fade(0.9f));
            canvas.FillDown(well, color.Darker(0.05f), color);
            canvas.Inner(well, 0, 4, 4, Ink.Hex("9A6A3A", 0.3f));
        }

        /// <summary>The white pill with a thin golden rim that carries numbers.</summary>
        public void Pill(float x, float y, float width, float height)
        {
            var rim = Shape.Pill(x, y, width, height);
            canvas.Shadow(rim, 5, 5, Ink.Shade.Fade(0.26f));
            canvas.FillDown(rim, Ink.Hex("EBD3AC"), Ink.Hex("D9B988"));
            var inside = Shape.Pill(x + 3, y + 3, width - 6, height - 6);
            canvas.FillDown(inside, Ink.White, Ink.Hex("FFF6E6"));
            canvas.Inner(inside, 0, -3, 3, Ink.Hex("D9B988", 0.45f));
        }

        /// <summary>The hollow of a gauge or slider.</summary>
        public void Groove(float x, float y, float width, float height)
        {
            var groove = Shape.Pill(x, y, width, height);
            canvas.FillDown(groove, Ink.Hex("C9AC84"), Ink.Hex("DDC39C"));
            canvas.Inner(groove, 0, 3, 3, Ink.Hex("6A4020", 0.45f));
        }

        /// <summary>What fills a groove, with a strip of gloss.</summary>
        public void Filling(float x, float y, float width, float height, SKColor from, SKColor to)
        {
            var filling = Shape.Pill(x, y, width, height);
            canvas.Fill(filling, Light.Across(x, 0, x + width, 0, from, to));
            canvas.Inner(filling, 0, -3, 3, Ink.Hex("A0401A", 0.3f));
            canvas.Fill(Shape.Pill(x + height * 0.25f, y + height * 0.12f, width - height * 0.5f, height * 0.36f), Ink.White.Fade(0.5f));
        }

        /// <summary>A stitched band with folded tails; the place is the middle of its upper edge.</summary>
        public void Ribbon(float x, float y, float width, float height, Tone tone, float tail = 50, float drop = 12, bool sewn = true)
        {
            var left = x - width / 2;
            foreach (var side in (int[])[-1, 1])
            {
                float end = side < 0 ? left : left + width, outer = end + side * tail, inner = end - side * 26;
                var strip = Shape.Polygon(
                    new(inner, y + drop), new(outer, y + drop), new(outer - side * 18, y + drop + height / 2),
                    new(outer, y + drop + height), new(inner, y + drop + height));
                using var paint = new SKPaint
                {
                    IsAntialias = true,
                    PathEffect = SKPathEffect.CreateCorner(7),
                    Shader = Light.Across(inner, 0, outer, 0, tone.Edge, tone.Main.Mix(tone.Edge, 0.45f)),
                };
                canvas.Shadow(strip, 4, 4, Ink.Hex("4A1A0C", 0.2f));
                canvas.DrawPath(strip, paint);
                canvas.Fill(Shape.Polygon(new(end, y + height - 1), new(inner, y + height - 1), new(inner, y + height + drop)),
                    tone.Edge.Mix(Ink.Hex("2A1420"), 0.42f));
            }
            var band = Shape.Box(left, y, width, height, 14);
            canvas.Shadow(band, 7, 7, Ink.Hex("4A1A0C", 0.3f));
            canvas.FillDown(band, FaceColors(tone, 0.2f, 0.35f));
            canvas.Inner(band, 0, 3, 1.5f, Ink.White.Fade(0.55f));
            canvas.Inner(band, 0, -4, 3, tone.Edge.Fade(0.7f));
            if (!sewn) return;
            canvas.Stitches(left + 16, y + 10, width - 32);
            canvas.Stitches(left + 16, y + height - 11, width - 32);
        }

        public void Stitches(float x, float y, float width)
        {
            using var thread = Shape.Pen(2.4f);
            thread.Color = Ink.White.Fade(0.55f);
            thread.PathEffect = SKPathEffect.CreateDash([10, 9], 0);
            canvas.DrawLine(x, y, x + width, y, thread);
        }

        /// <summary>A small coloured pill with a white rim, for counts and marks.</summary>
        public void Badge(float x, float y, float width, float height, Tone tone)
        {
            var pill = Shape.Pill(x, y, width, height);
            canvas.Shadow(pill, 3, 3, Ink.Shade.Fade(0.3f));
            canvas.Fill(pill.Grown(3), Ink.White);
            canvas.FillDown(pill, FaceColors(tone, 0.2f, 0.3f));
            canvas.Inner(pill, 0, 2, 1, Ink.White.Fade(0.5f));
        }
    }

    static SKColor[] FaceColors(Tone tone, float light, float dark) => tone.IsWhite
        ? [Ink.White, Ink.Hex("FFFDF8"), Ink.Hex("FBF0DE")]
        : [tone.Main.Lighter(light), tone.Main, tone.Main.Mix(tone.Edge, dark)];
}
