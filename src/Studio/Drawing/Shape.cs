using SkiaSharp;

namespace Studio.Drawing;

/// <summary>Outlines from which everything flat is built.</summary>
public static class Shape
{
    public static SKPath Box(float x, float y, float width, float height, float corner = 0) =>
        Build(path => path.AddRoundRect(SKRect.Create(x, y, width, height), corner, corner));

    public static SKPath Pill(float x, float y, float width, float height) =>
        Box(x, y, width, height, Math.Min(width, height) / 2);

    public static SKPath Circle(float x, float y, float radius) => Build(path => path.AddCircle(x, y, radius));

    public static SKPath Oval(float x, float y, float radiusX, float radiusY) =>
        Build(path => path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY)));

    public static SKPath Arc(float x, float y, float radius, float start, float sweep) =>
        Build(path => path.AddArc(new SKRect(x - radius, y - radius, x + radius, y + radius), start, sweep));

    public static SKPath Polygon(params ReadOnlySpan<SKPoint> points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, true);
        return path.Detach();
    }

    /// <summary>A path in the notation of SVG.</summary>
    public static SKPath Svg(FormattableString data) =>
        SKPath.ParseSvgPathData(FormattableString.Invariant(data)) ?? throw new FormatException($"No path: {data}");

    /// <summary>A star whose points and notches are rounded by <paramref name="soft"/>.</summary>
    public static SKPath Star(float x, float y, float radius, float notch = 0.52f, float soft = 0.3f, int points = 5)
    {
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var angle = MathF.PI * (i / (float)points - 0.5f);
            var reach = i % 2 == 0 ? radius : radius * notch;
            corners[i] = new(x + MathF.Cos(angle) * reach, y + MathF.Sin(angle) * reach);
        }
        return Polygon(corners).Grown(radius * soft / 2);
    }

    /// <summary>A four-pointed glint.</summary>
    public static SKPath Twinkle(float x, float y, float radius, float waist = 0.16f)
    {
        var w = radius * waist;
        return Svg($"M{x} {y - radius} Q{x + w} {y - w} {x + radius} {y} Q{x + w} {y + w} {x} {y + radius} Q{x - w} {y + w} {x - radius} {y} Q{x - w} {y - w} {x} {y - radius} Z");
    }

    /// <summary>A triangle with round corners, its tip towards <paramref name="angle"/>.</summary>
    public static SKPath ArrowHead(float x, float y, float angle, float length, float half, float soft)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return Polygon(
            new(x + cos * length, y + sin * length),
            new(x - sin * half, y + cos * half),
            new(x + sin * half, y - cos * half)).Grown(soft / 2);
    }

    static SKPath Build(Action<SKPathBuilder> add)
    {
        using var path = new SKPathBuilder();
        add(path);
        return path.Detach();
    }

    extension(SKPath path)
    {
        public SKPath Moved(float x, float y) => path.Turned(SKMatrix.CreateTranslation(x, y));

        public SKPath Turned(SKMatrix matrix)
        {
            var moved = new SKPath(path);
            moved.Transform(matrix);
            return moved;
        }

        /// <summary>The area that a round pen of this width covers along the path.</summary>
        public SKPath Outlined(float width)
        {
            using var pen = Pen(width);
            return pen.GetFillPath(path);
        }

        public SKPath Grown(float by) => path.Plus(path.Outlined(by * 2));
        public SKPath Plus(SKPath other) => path.Op(other, SKPathOp.Union);
        public SKPath Minus(SKPath other) => path.Op(other, SKPathOp.Difference);
    }

    internal static SKPaint Pen(float width) => new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };
}
