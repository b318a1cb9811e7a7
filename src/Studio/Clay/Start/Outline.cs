/*
 * Turns a glyph's path into solid cushions by way of a flat distance field, negative inside the
 * letter. The constructor cuts the path into short lines and lays out an empty grid. The form that
 * Cushion returns reads the field through At, which blends four grid points, and DistanceAt works
 * out each point on first use. The form holds on to this object, so all cushions of one outline
 * share the grid.
 */
using SkiaSharp;
using static Studio.Clay.F8;

namespace Studio.Clay.Start;

/// <summary>The flat distance to a glyph's outline, reckoned once for each point of a grid that is asked for, so that letters can be blown up like cushions. y is up.</summary>
sealed class Outline
{
    const float Grid = 0.4f, Margin = 24;

    /// <summary>
    /// Stored row by row; NaN marks a point not yet reckoned.
    /// </summary>
    readonly float[] distances;
    readonly int width, height;
    readonly SKRect box;
    readonly (SKPoint From, SKPoint To)[] lines;

    public Outline(SKPath path)
    {
        box = path.TightBounds;
        // The two extra columns give At a right-hand neighbour at the far edge: a box 40 wide
        // makes 220 cells and 222 columns.
        width = (int)((box.Width + 2 * Margin) / Grid) + 2;
        height = (int)((box.Height + 2 * Margin) / Grid) + 2;
        distances = new float[width * height];
        Array.Fill(distances, float.NaN);
        lines = Lines(path);
    }

    static (SKPoint From, SKPoint To)[] Lines(SKPath path)
    {
        var lines = new List<(SKPoint, SKPoint)>();
        // Contours are forced closed, for a gap would spoil the count of turns in Distance.
        using var measure = new SKPathMeasure(path, true, 8);
        do
        {
            // Steps are about half a unit long, but at least eight, so tiny contours keep their
            // shape.
            var steps = Math.Max(8, (int)(measure.Length / 0.5f));
            measure.GetPosition(0, out var from);
            for (var i = 1; i <= steps; i++)
            {
                measure.GetPosition(measure.Length * i / steps, out var to);
                lines.Add((from, to));
                from = to;
            }
        }
        while (measure.NextContour());
        return [.. lines];
    }

    float DistanceAt(int column, int row)
    {
        // Taken by reference, so the assignment below fills the grid itself.
        ref var distance = ref distances[row * width + column];
        if (float.IsNaN(distance)) distance = Distance(box.Left - Margin + column * Grid, box.Top - Margin + row * Grid);
        return distance;
    }

    float Distance(float x, float y)
    {
        var best = float.MaxValue;
        var turns = 0;
        foreach (var (from, to) in lines)
        {
            float dx = to.X - from.X, dy = to.Y - from.Y, px = x - from.X, py = y - from.Y;
            // The tiny floor avoids dividing by zero when both ends of a line coincide.
            var share = Math.Clamp((px * dx + py * dy) / MathF.Max(dx * dx + dy * dy, 1e-9f), 0, 1);
            float qx = px - dx * share, qy = py - dy * share;
            best = MathF.Min(best, qx * qx + qy * qy);
            // Counts lines crossing to the right of the point, up as +1 and down as -1. Only one
            // end of a line includes its own height, so a shared corner is not counted twice. A
            // hole drawn the other way round brings the sum back to 0, which is outside.
            if (from.Y <= y && to.Y > y && dx * py - px * dy > 0) turns++;
            if (from.Y > y && to.Y <= y && dx * py - px * dy < 0) turns--;
        }
        return MathF.Sqrt(best) * (turns != 0 ? -1 : 1);
    }

    float At(float x, float y)
    {
        float u = (x - box.Left + Margin) / Grid, v = (y - box.Top + Margin) / Grid;
        // Past the grid the edge value is used plus the way beyond it: 2 units out is 5 cells,
        // which adds 2.
        float inU = Math.Clamp(u, 0, width - 2), inV = Math.Clamp(v, 0, height - 2), beyond = MathF.Max(MathF.Abs(u - inU), MathF.Abs(v - inV));
        int left = (int)inU, top = (int)inV;
        inU -= left;
        inV -= top;
        var above = DistanceAt(left, top) * (1 - inU) + DistanceAt(left + 1, top) * inU;
        var below = DistanceAt(left, top + 1) * (1 - inU) + DistanceAt(left + 1, top + 1) * inU;
        return above * (1 - inV) + below * inV + beyond * Grid;
    }

    /// <summary>A cushion of twice this thickness with rounded edges; grown outwards by <paramref name="more"/>.</summary>
    public Form Cushion(Vector3 at, float thick, float round, float more, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var radius = MathF.Sqrt(box.Width * box.Width + box.Height * box.Height) / 2 + more + thick;
        return new(p =>
        {
            var q = p - at;
            // Turns the point back into the glyph's frame instead of turning the glyph. Taking off
            // more widens the shape; adding round shrinks it until the last line grows it back
            // with rounded edges.
            var across = Each(q.X * cos + q.Y * sin + box.MidX, q.Y * cos - q.X * sin + box.MidY, At) - more + round;
            var deep = Abs(q.Z) - thick + round;
            F8 x = Max(across, 0), y = Max(deep, 0);
            // Well inside a broad stroke only depth counts: with thick 9 and round 6.4, a point at
            // depth 9 gives 6.4 - 6.4 = 0, the surface.
            return Min(Max(across, deep), 0) + Sqrt(x * x + y * y) - round;
        }, at, radius);
    }
}
