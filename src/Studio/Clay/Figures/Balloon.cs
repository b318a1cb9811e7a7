/*
 * Turns a flat outline into the heights of a rounded body, and widens or narrows outlines. Inflate
 * solves an equation on ever finer grids and then smooths the result; Grow works alone and needs
 * no call before it. Pictures are square, size by size, stored row after row.
 */
namespace Studio.Clay.Figures;

/// <summary>Blows outlines up: the square root of a height is how thick a balloon of that outline is.</summary>
static class Balloon
{
    /// <summary>
    /// On a disc of radius R the solution is R² − r², whose root is a half ball: for R = 20 the
    /// middle holds about 400, so it is 20 thick. The blurs then carry some height up to 4 pixels
    /// past the outline.
    /// </summary>
    public static float[] Inflate(bool[] outline, int size)
    {
        var heights = new float[outline.Length];
        Solve(outline, heights, size);
        return Blur(Blur(heights, size), size);
    }

    /// <summary>Solves ∇²u = −4 inside the outline, coarse to fine.</summary>
    static void Solve(bool[] outline, float[] u, int size)
    {
        // The size must stay even as long as it is above 16, as with 256, 128, 64, 32.
        if (size > 16)
        {
            var half = size / 2;
            var coarse = new bool[half * half];
            var start = new float[half * half];
            for (var i = 0; i < coarse.Length; i++)
            {
                var at = i / half * 2 * size + i % half * 2;
                var inside = (outline[at] ? 1 : 0) + (outline[at + 1] ? 1 : 0) + (outline[at + size] ? 1 : 0) + (outline[at + size + 1] ? 1 : 0);
                coarse[i] = inside >= 2;
            }
            Solve(coarse, start, half);
            // Heights grow with the square of a length, so a grid twice as fine needs four times
            // the value.
            for (var i = 0; i < u.Length; i++) u[i] = outline[i] ? 4 * start[i / size / 2 * half + i % size / 2] : 0;
        }
        // Each round updates one colour of a chessboard from the other; 1.7 oversteps to settle
        // sooner. The picture's edge is skipped and stays 0.
        for (var round = 0; round < 160; round++)
            for (var y = 1; y < size - 1; y++)
                for (var x = 1 + (y + round & 1); x < size - 1; x += 2)
                {
                    var i = y * size + x;
                    if (outline[i]) u[i] += 1.7f * ((u[i - 1] + u[i + 1] + u[i - size] + u[i + size] + 4) / 4 - u[i]);
                }
    }

    static float[] Blur(float[] heights, int size) => BlurRows(BlurRows(heights, size, 1, size), size, size, 1);

    static float[] BlurRows(float[] heights, int size, int step, int row)
    {
        const int Radius = 2;
        var blurred = new float[heights.Length];
        for (var line = 0; line < size; line++)
        {
            float sum = 0;
            // Starts early to fill the window; what lies past an end counts as 0, yet the sum is
            // still divided by 5.
            for (var i = -Radius; i < size; i++)
            {
                if (i + Radius < size) sum += heights[line * row + (i + Radius) * step];
                if (i - Radius - 1 >= 0) sum -= heights[line * row + (i - Radius - 1) * step];
                if (i >= 0) blurred[line * row + i * step] = sum / (2 * Radius + 1);
            }
        }
        return blurred;
    }

    /// <summary>Widens an outline, or narrows it.</summary>
    public static bool[] Grow(bool[] outline, int size, float radius, bool wider)
    {
        // Widening looks for an inside pixel within the radius, narrowing for an outside one.
        // Beyond the picture is outside, so narrowing also eats in from its edge.
        var grown = new bool[outline.Length];
        var reach = (int)MathF.Ceiling(radius);
        Parallel.For(0, size, y =>
        {
            for (var x = 0; x < size; x++) grown[y * size + x] = Near(x, y) ? wider : !wider;
        });
        return grown;

        bool Near(int x, int y)
        {
            for (var dy = -reach; dy <= reach; dy++)
                for (var dx = -reach; dx <= reach; dx++)
                {
                    if (dx * dx + dy * dy > radius * radius) continue;
                    int a = x + dx, b = y + dy;
                    var inside = a >= 0 && b >= 0 && a < size && b < size && outline[b * size + a];
                    if (inside == wider) return true;
                }
            return false;
        }
    }
}
