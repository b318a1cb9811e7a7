using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Studio.Clay;

/// <summary>Marches models into soft-shaded pictures with transparency, eight rays a pixel.</summary>
public sealed class Kiln
{
    const int Tile = 12, Steps = 220;

    /// <summary>Without a limit the thread pool of a busy machine adds worker after worker to a long march.</summary>
    static readonly ParallelOptions Workers = new() { MaxDegreeOfParallelism = Environment.ProcessorCount };

    /// <summary>Eight places in a pixel, no two in one row or column.</summary>
    static readonly F8
        SpreadX = new(Vector256.Create(0.0625f, 0.4375f, 0.8125f, 0.3125f, 0.6875f, 0.1875f, 0.5625f, 0.9375f)),
        SpreadY = new(Vector256.Create(0.3125f, 0.0625f, 0.1875f, 0.6875f, 0.4375f, 0.9375f, 0.8125f, 0.5625f));

    readonly Model model;
    readonly Viewpoint camera;
    readonly Shading shading;
    readonly Part[] parts;
    readonly Sight[] sights;

    Kiln(Model model, Viewpoint camera, Func<string, Sight>? see)
    {
        this.model = model;
        this.camera = camera;
        shading = Shading.For(camera);
        parts = [.. model.Parts];
        sights = [.. parts.Select(part => see?.Invoke(part.Layer) ?? Sight.Seen)];
    }

    public static SKImage Fire(Model model, Viewpoint camera, int width, int height, Func<string, Sight>? see = null) =>
        new Kiln(model, camera, see).Picture(width, height, (kiln, x0, y0, x1, y1, pixels) => kiln.MarchTile(x0, y0, x1, y1, pixels, width));

    /// <summary>The soft shadow that the model throws on the floor, as a picture of its own.</summary>
    public static SKImage Shadow(Model model, Viewpoint camera, int width, int height, SKColor dark, float strength = 1) =>
        new Kiln(model, camera, null).Picture(width, height, (kiln, x0, y0, x1, y1, pixels) => kiln.ShadeTile(x0, y0, x1, y1, pixels, width, dark, strength));

    SKImage Picture(int width, int height, Action<Kiln, int, int, int, int, byte[]> paint)
    {
        var pixels = new byte[width * height * 4];
        int across = (width + Tile - 1) / Tile, down = (height + Tile - 1) / Tile;
        Parallel.For(0, across * down, Workers, tile =>
        {
            int x = tile % across * Tile, y = tile / across * Tile;
            paint(this, x, y, Math.Min(width, x + Tile), Math.Min(height, y + Tile), pixels);
        });
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Marshal.Copy(pixels, 0, bitmap.GetPixels(), pixels.Length);
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>What may matter for a tile: the parts behind it, those near enough to darken corners, those that may stand in the light.</summary>
    (int[] Behind, Part[] Near, Part[] Sunward, float From, float To) Gather(int x0, int y0, int x1, int y1)
    {
        float scale = 1 / camera.PixelsPerUnit, reach = Tile * 0.75f * scale;
        float middleX = ((x0 + x1) / 2f - camera.X) * scale, middleY = (camera.Y - (y0 + y1) / 2f) * scale;
        var sun = new Vector2(Vector3.Dot(shading.Light, camera.Right), Vector3.Dot(shading.Light, camera.Up)) * model.ShadowReach;
        var (behind, near, sunward) = (new List<int>(), new List<Part>(), new List<Part>());
        float from = float.MaxValue, to = float.MinValue;
        for (var i = 0; i < parts.Length; i++)
        {
            var form = parts[i].Form;
            var way = form.Center - camera.Target;
            var seen = new Vector2(Vector3.Dot(way, camera.Right) - middleX, Vector3.Dot(way, camera.Up) - middleY);
            var apart = seen.Length() - form.Radius - reach;
            if (apart < model.CornerReach) near.Add(parts[i]);
            var along = Math.Clamp(Vector2.Dot(seen, sun) / sun.LengthSquared(), 0, 1);
            if ((seen - sun * along).Length() - form.Radius - reach < model.ShadowReach / model.ShadowSharpness) sunward.Add(parts[i]);
            if (apart > 0 || sights[i] == Sight.Ghost) continue;
            behind.Add(i);
            var depth = Vector3.Dot(way, camera.Forward);
            from = Math.Min(from, depth - form.Radius);
            to = Math.Max(to, depth + form.Radius);
        }
        return ([.. behind], [.. near], [.. sunward], from, to);
    }

    V8 Origin(int x, int y)
    {
        var right = (SpreadX + (x - camera.X)) / camera.PixelsPerUnit;
        var down = (SpreadY + (y - camera.Y)) / camera.PixelsPerUnit;
        return (V8)camera.Target + (V8)camera.Right * right - (V8)camera.Up * down;
    }

    void MarchTile(int x0, int y0, int x1, int y1, byte[] pixels, int width)
    {
        var (behind, near, sunward, from, to) = Gather(x0, y0, x1, y1);
        if (behind.Length == 0) return;
        Span<int> hits = stackalloc int[8];
        for (var y = y0; y < y1; y++)
            for (var x = x0; x < x1; x++)
            {
                var origin = Origin(x, y);
                var depth = March(origin, behind, from, to, hits);
                var color = Vector3.Zero;
                var count = Shade(origin + (V8)camera.Forward * depth, hits, near, sunward, ref color);
                if (count == 0) continue;
                var at = (y * width + x) * 4;
                for (var i = 0; i < 3; i++) pixels[at + i] = (byte)(color[i] * (255f / 8) + 0.5f);
                pixels[at + 3] = (byte)(count * 255 / 8);
            }
    }

    /// <summary>Sends eight rays until each has met a part (its number goes to <paramref name="hits"/>) or left the scene (−1).</summary>
    F8 March(V8 origin, int[] behind, float from, float to, Span<int> hits)
    {
        hits.Fill(-1);
        F8 depth = from;
        uint open = 0xFF;
        for (var step = 0; step < Steps && open != 0; step++)
        {
            var point = origin + (V8)camera.Forward * depth;
            F8 least = 1e9f, who = -1;
            foreach (var index in behind)
            {
                var form = parts[index].Form;
                var bound = (point - form.Center).Length - form.Radius;
                if (((bound < least).Bits & open) == 0) continue;
                if (((bound < 4).Bits & open) == 0)
                {
                    who = F8.Choose(bound < least, -1, who);
                    least = F8.Min(least, bound);
                    continue;
                }
                var distance = form.At(point);
                who = F8.Choose(distance < least, index, who);
                least = F8.Min(least, distance);
            }
            var last = step == Steps - 1; // a grazing ray that ran out of steps counts as a hit
            var met = (least < (last ? 1 : 0.02f)).Bits & open;
            for (var lane = 0; lane < 8; lane++)
                if ((met >> lane & 1) != 0 && who[lane] >= 0)
                {
                    hits[lane] = (int)who[lane];
                    open &= ~(1u << lane);
                }
            depth += F8.Max(least * 0.86f, 0.012f) & Mask(open);
            open &= (depth < to).Bits;
        }
        return depth;
    }

    int Shade(V8 point, ReadOnlySpan<int> hits, Part[] near, Part[] sunward, ref Vector3 color)
    {
        uint seen = 0;
        V8 normal = Vector3.Zero;
        uint done = 0;
        for (var lane = 0; lane < 8; lane++)
        {
            if (hits[lane] < 0 || (done >> lane & 1) != 0) continue;
            uint same = 0;
            for (var other = lane; other < 8; other++)
                if (hits[other] == hits[lane]) same |= 1u << other;
            done |= same;
            if (sights[hits[lane]] == Sight.Hole) continue;
            seen |= same;
            var felt = Normal(parts[hits[lane]].Form.At, point);
            normal = V8.Choose(Mask(same), felt, normal);
        }
        if (seen == 0) return 0;
        var open = Openness(point, normal, near);
        var sun = Sun(point + normal * 0.4f, sunward, 1.2f, 14);
        for (var lane = 0; lane < 8; lane++)
        {
            if ((seen >> lane & 1) == 0) continue;
            var part = parts[hits[lane]];
            var glaze = part.Pattern?.Invoke(point[lane], normal[lane]) ?? part.Glaze;
            color += shading.Color(glaze, normal[lane], open[lane], sun[lane]);
        }
        return BitOperations.PopCount(seen);
    }

    static F8 Mask(uint bits)
    {
        var lanes = Vector256.Create(1, 2, 4, 8, 16, 32, 64, 128);
        return new(Vector256.Equals(Vector256.Create((int)bits) & lanes, lanes).AsSingle());
    }

    V8 Normal(Field field, V8 point)
    {
        var fine = model.Fine;
        F8 a = field(point + new Vector3(fine, -fine, -fine)), b = field(point + new Vector3(-fine, -fine, fine));
        F8 c = field(point + new Vector3(-fine, fine, -fine)), d = field(point + new Vector3(fine, fine, fine));
        return new V8(a - b - c + d, c + d - a - b, b + d - a - c).Normal;
    }

    F8 Openness(V8 point, V8 normal, Part[] near)
    {
        F8 closed = 0;
        float weights = 0;
        for (var i = 1; i <= 4; i++)
        {
            var reach = model.CornerReach * i * i / 16f + 0.3f;
            var probe = point + normal * reach;
            var free = F8.Min(Nearest(near, probe, reach), probe.Y - model.Floor);
            closed += F8.Clamp((reach - free) / reach, 0, 1) / i;
            weights += 1f / i;
        }
        return 1 - closed / weights;
    }

    /// <summary>How much of the soft light reaches the points.</summary>
    F8 Sun(V8 point, Part[] sunward, float start, int steps)
    {
        F8 sun = 1, way = start;
        for (var i = 0; i < steps; i++)
        {
            var free = Nearest(sunward, point + (V8)shading.Light * way, 30);
            sun = F8.Min(sun, 0.5f + free / way * (0.5f * model.ShadowSharpness));
            if ((sun > 0.02f).Bits == 0) break;
            way += F8.Clamp(free, 1.5f, 8);
            if ((way < model.ShadowReach).Bits == 0) break;
        }
        sun = F8.Clamp(sun, 0, 1);
        return sun * sun * (3 - sun * 2);
    }

    static F8 Nearest(Part[] parts, V8 point, F8 best)
    {
        foreach (var part in parts)
        {
            var bound = (point - part.Form.Center).Length - part.Form.Radius;
            if ((bound < best).Bits != 0) best = F8.Min(best, part.Form.At(point));
        }
        return best;
    }

    void ShadeTile(int x0, int y0, int x1, int y1, byte[] pixels, int width, SKColor dark, float strength)
    {
        var (_, near, sunward, _, _) = Gather(x0, y0, x1, y1);
        if (near.Length + sunward.Length == 0) return;
        for (var y = y0; y < y1; y++)
            for (var x = x0; x < x1; x++)
            {
                var origin = Origin(x, y);
                var point = origin + (V8)camera.Forward * ((origin.Y - model.Floor) / -camera.Forward.Y);
                F8 closed = 0;
                float weights = 0;
                for (var i = 1; i <= 4; i++)
                {
                    var reach = model.CornerReach * 1.6f * i * i / 16f + 0.5f;
                    closed += F8.Clamp((reach - Nearest(near, point + new Vector3(0, reach, 0), reach)) / reach, 0, 1) / i;
                    weights += 1f / i;
                }
                var sun = Sun(point, sunward, 1, 24);
                var shade = 1 - (1 - F8.Clamp(closed / weights * 1.15f, 0, 1) * 0.62f) * (0.66f + sun * 0.34f);
                float alpha = 0;
                for (var lane = 0; lane < 8; lane++) alpha += shade[lane] / 8;
                alpha = Math.Clamp(alpha * strength, 0, 1) * dark.Alpha / 255;
                if (alpha < 0.004f) continue;
                var at = (y * width + x) * 4;
                pixels[at] = (byte)(dark.Red * alpha + 0.5f);
                pixels[at + 1] = (byte)(dark.Green * alpha + 0.5f);
                pixels[at + 2] = (byte)(dark.Blue * alpha + 0.5f);
                pixels[at + 3] = (byte)(255 * alpha + 0.5f);
            }
    }
}
