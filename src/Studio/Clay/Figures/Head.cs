using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using SkiaSharp;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

/// <summary>A face picture blown up like a balloon, so that it can be turned and seen from behind.</summary>
public sealed class Head
{
    /// <summary>A turned head lies in a frame half as large again as the face picture, with that in its middle.</summary>
    public const int Frame = 384;

    public static readonly Mood[] Moods = Enum.GetValues<Mood>();

    const int Size = FacePicture.Size, Samples = 2;
    const float Reach = 150;
    static readonly ConcurrentDictionary<(string, int, int), Lazy<SKImage[]>> Turned = new();

    readonly Face face;
    readonly SKImage[] pictures;
    readonly SKColor[][] pixels;
    readonly float[][] puffs;
    readonly float high;

    Head(Face face)
    {
        this.face = face;
        pictures = [.. Moods.Select(mood => FacePicture.Paint(face, mood))];
        pixels = [.. pictures.Select(picture => { using var bitmap = SKBitmap.FromImage(picture); return bitmap.Pixels; })];
        bool[] outline = [.. pixels[0].Select((pixel, i) => pixel.Alpha > 127 || face.Jaw?.Invoke((i % Size + 0.5f) / Size, (i / Size + 0.5f) / Size) == true)];
        if (face.Thin > 0) outline = Balloon.Grow(Balloon.Grow(outline, Size, face.Thin, false), Size, face.Thin, true);
        puffs = [.. face.Puffs.Select(puff => Balloon.Inflate([.. outline.Select((inside, i) => inside && puff.Where((i % Size + 0.5f) / Size, (i / Size + 0.5f) / Size))], Size))];
        high = MathF.Sqrt(puffs[0].Max());
    }

    /// <summary>The head in every mood, turned by degrees: 0 looks at us, 90 to our left, 180 away. Splayed ears make room for a hat.</summary>
    public static SKImage[] Turn(Face face, int yaw, int splay) => Turned.GetOrAdd((face.Art, yaw, splay), _ => new(() => new Head(face).Turn(yaw, splay))).Value;

    /// <summary>The plain face as large as its picture.</summary>
    public static SKImage Front(Face face) => Turn(face, 0, 0)[0].Subset(SKRectI.Create((Frame - Size) / 2, (Frame - Size) / 2, Size, Size));

    SKImage[] Turn(int yaw, int splay)
    {
        var isFlat = yaw == 0 && face.Jaw == null; // the picture itself serves, which is sharper
        if (isFlat && splay == 0) return [.. pictures.Select(Framed)];
        var heads = March(yaw * MathF.PI / 180, splay * MathF.PI / 180);
        return isFlat ? [.. heads.Select((head, i) => WithPlainFace(head, pictures[i]))] : heads;
    }

    static SKImage Framed(SKImage picture)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Frame, Frame));
        surface.Canvas.Put(picture, (Frame - Size) / 2f, (Frame - Size) / 2f);
        return surface.Snapshot();
    }

    /// <summary>Where only the ears have moved, the lower half stays the sharp picture.</summary>
    static SKImage WithPlainFace(SKImage head, SKImage picture)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Frame, Frame));
        var canvas = surface.Canvas;
        using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Drawing.Light.Down(164, 194, SKColors.Transparent, SKColors.White) };
        canvas.Put(head, 0, 0);
        canvas.SaveLayer(null);
        canvas.Put(picture, (Frame - Size) / 2f, (Frame - Size) / 2f);
        canvas.DrawPaint(fade);
        canvas.Restore();
        return surface.Snapshot();
    }

    SKImage[] March(float yaw, float splay)
    {
        var outputs = pixels.Select(_ => new byte[Frame * Frame * 4]).ToArray();
        var view = new View(this, yaw, splay);
        Parallel.For(0, Frame, y =>
        {
            var sums = new Vector3[outputs.Length];
            for (var x = 0; x < Frame; x++)
            {
                Array.Clear(sums);
                var covered = 0;
                for (var k = 0; k < Samples * Samples; k++)
                    if (view.Look(x + (k % Samples + 0.5f) / Samples, y + (k / Samples + 0.5f) / Samples, sums)) covered++;
                if (covered == 0) continue;
                var at = (y * Frame + x) * 4;
                const float Share = 255f / (Samples * Samples);
                for (var mood = 0; mood < outputs.Length; mood++)
                {
                    for (var i = 0; i < 3; i++) outputs[mood][at + i] = (byte)(sums[mood][i] * Share);
                    outputs[mood][at + 3] = (byte)(covered * Share);
                }
            }
        });
        return [.. outputs.Select(ToImage)];
    }

    static SKImage ToImage(byte[] bytes)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Frame, Frame, SKColorType.Rgba8888, SKAlphaType.Premul));
        Marshal.Copy(bytes, 0, bitmap.GetPixels(), bytes.Length);
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>One view of the head: x and y run over the face picture, z towards its viewer.</summary>
    sealed class View(Head head, float yaw, float splay)
    {
        readonly Face face = head.face;
        readonly Shading shading = new(Shading.LightInView, new(0, 0, -1), Vector3.UnitY);
        readonly float sinYaw = MathF.Sin(yaw);
        readonly Vector3 middle = new(Size / 2f, Size * 0.56f, 0);

        static Vector3 TurnY(Vector3 p, float angle) { var (s, c) = MathF.SinCos(angle); return new(c * p.X + s * p.Z, p.Y, c * p.Z - s * p.X); }
        static Vector3 TurnZ(Vector3 p, float angle) { var (s, c) = MathF.SinCos(angle); return new(c * p.X - s * p.Y, s * p.X + c * p.Y, p.Z); }

        public bool Look(float screenX, float screenY, Vector3[] sums)
        {
            float x = screenX - (Frame - Size) / 2f - middle.X, y = screenY - (Frame - Size) / 2f - middle.Y;
            var room = Reach * Reach - x * x - y * y;
            if (room <= 0) return false;
            Vector3 At(float depth)
            {
                var q = TurnY(new(x, -y, depth), yaw);
                return new(q.X + middle.X, middle.Y - q.Y, q.Z);
            }
            float end = -MathF.Sqrt(room), z = -end, before = z;
            while (z > end && Inside(At(z), out _) <= 0)
            {
                before = z;
                z -= 3;
            }
            if (z <= end) return false;
            for (var i = 0; i < 7; i++)
            {
                var half = (z + before) / 2;
                if (Inside(At(half), out _) > 0) z = half;
                else before = half;
            }
            Paint(At(z), sums);
            return true;
        }

        void Paint(Vector3 point, Vector3[] sums)
        {
            Inside(point, out var part);
            var fine = part == 0 ? float.Lerp(7, 2.5f, Step(0, 45, MathF.Abs(point.Z))) : 2.5f;
            var normal = Normal(q => Inside(part, Local(part, q)), point, fine);
            // a skull borrows part of its roundness from a ball, which hides the seam between front and back
            if (part == 0) normal = Vector3.Normalize(Vector3.Lerp(normal, Vector3.Normalize(new((point.X - 128) / 1.1f, 146 - point.Y, point.Z)), 0.62f * (1 - Step(30, 75, point.Z))));
            var seen = TurnY(normal, -yaw);
            var own = Local(part, point);
            var ownNormal = Normal(q => Inside(part, q), own, fine);
            var open = Creases(point, normal, part);
            var fur = face.Puffs[part].Fur ?? face.Coat(own.X / Size, own.Y / Size, own.Z / Size);
            var coat = shading.Color(fur, seen, open, 1);
            for (var mood = 0; mood < sums.Length; mood++)
                sums[mood] += own.Z > 0 ? Textured(head.pixels[mood], part, own, ownNormal, seen, fur, coat, open) : coat;
        }

        /// <summary>Takes the light out of the picture and puts the new light in.</summary>
        Vector3 Textured(SKColor[] picture, int part, Vector3 place, Vector3 normal, Vector3 seen, Glaze fur, Vector3 coat, float open)
        {
            var color = Sample(picture, place.X, place.Y, out var alpha);
            float share = part == 0 && !face.Whole ? 0 : Step(0.5f, 0.85f, normal.Z), shown = 1;
            if (part == 0)
            {
                var (x, y, radiusX, radiusY) = face.Shown;
                float dx = (place.X / Size - x) / radiusX, dy = (place.Y / Size - y) / radiusY;
                shown = 1 - Step(0.75f, 1.05f, MathF.Sqrt(dx * dx + dy * dy));
                share = MathF.Max(share, Step(0, 6, SnoutAt(place.X, place.Y)));
                if (IsBelowEar(place.X / Size, place.Y / Size)) share = shown = 0;
            }
            else if (face.Puffs[part].Z == 0 && face.Puffs[0].Where(place.X / Size, place.Y / Size)) share = shown = 0; // there the picture shows the skull, not the ear
            var was = shading.Color(fur, normal, 1, 1);
            share = MathF.Max(share, Step(0.28f, 0.5f, Vector3.Distance(color, was)) * Step(0.1f, 0.3f, normal.Z)) * Step(0.6f, 1, alpha) * shown;
            var light = Vector3.Clamp((shading.Color(fur, seen, 1, 1) + new Vector3(0.1f)) / (was + new Vector3(0.1f)), new(0.75f), new(1.4f));
            return Vector3.Lerp(coat, Glaze.Clamp(color * light * (0.8f + 0.2f * open)), share);
        }

        /// <summary>Where the picture shows an ear of another fur, the skull behind it has its own coat.</summary>
        bool IsBelowEar(float x, float y) => Array.Exists(face.Puffs, puff => puff.Fur != null && puff.Where(x, y));

        /// <summary>Creases between the parts are a little darker.</summary>
        float Creases(Vector3 point, Vector3 normal, int part)
        {
            float open = 1;
            for (var i = 0; i < head.puffs.Length; i++)
            {
                if (i == part) continue;
                var near = Local(i, point + new Vector3(normal.X, -normal.Y, normal.Z) * 6);
                if (Height(head.puffs[i], near.X, near.Y) > 60) open = MathF.Min(open, 1 - 0.5f * Step(-300, 100, Inside(i, near)));
            }
            return open;
        }

        static Vector3 Normal(Func<Vector3, float> inside, Vector3 at, float fine)
        {
            Vector3 x = new(fine, 0, 0), y = new(0, fine, 0), z = new(0, 0, fine);
            return Vector3.Normalize(new(inside(at - x) - inside(at + x), inside(at + y) - inside(at - y), inside(at - z) - inside(at + z)));
        }

        /// <summary>Where a point of the head lies in a part's own picture.</summary>
        Vector3 Local(int part, Vector3 point)
        {
            var puff = face.Puffs[part];
            if (splay != 0 && part > 0)
            {
                var root = new Vector3(puff.X * Size, puff.Y * Size, 0);
                point = TurnZ(point - root, puff.X < 0.5f ? splay : -splay) + root;
            }
            if (puff.Twist == 0)
            {
                point.Z -= puff.Z * Size + puff.Lean * (point.X - puff.X * Size);
                return point;
            }
            var center = new Vector3(puff.X * Size, 0, puff.Z * Size);
            var own = TurnY(point - center, -puff.Twist * sinYaw);
            return new(own.X + center.X, point.Y, own.Z - puff.Lean * own.X);
        }

        float Inside(Vector3 point, out int part)
        {
            var best = -1e9f;
            part = 0;
            for (var i = 0; i < head.puffs.Length; i++)
            {
                var inside = Inside(i, Local(i, point));
                if (inside > best) (best, part) = (inside, i);
            }
            return best;
        }

        float Inside(int part, Vector3 place)
        {
            float depth = face.Puffs[part].Depth, height = Height(head.puffs[part], place.X, place.Y) - 90, z = place.Z;
            if (part > 0) return depth * depth * height - z * z;
            if (z > 0) z = MathF.Max(0, z - SnoutAt(place.X, place.Y));
            if (face.Square > 0 && height > 0)
            {
                var rest = 1 - MathF.Min(1, MathF.Sqrt(height) / head.high);
                var squared = float.Lerp(MathF.Sqrt(height), head.high * MathF.Sqrt(1 - rest * rest), face.Square);
                height = squared * squared;
            }
            return depth * depth * height - z * z;
        }

        float SnoutAt(float x, float y)
        {
            float sum = 0;
            foreach (var snout in face.Snouts)
            {
                float dx = (x / Size - snout.X) / snout.RadiusX, dy = (y / Size - snout.Y) / snout.RadiusY, far = dx * dx + dy * dy;
                if (far < 1) sum += snout.High * Size * (1 - Step(snout.Hard, 1, MathF.Sqrt(far)));
            }
            return sum;
        }

        static float Height(float[] heights, float x, float y)
        {
            x -= 0.5f;
            y -= 0.5f;
            if (x < 0 || y < 0 || x >= Size - 1 || y >= Size - 1) return 0;
            int left = (int)x, top = (int)y, at = top * Size + left;
            x -= left;
            y -= top;
            return (heights[at] * (1 - x) + heights[at + 1] * x) * (1 - y) + (heights[at + Size] * (1 - x) + heights[at + Size + 1] * x) * y;
        }

        static Vector3 Sample(SKColor[] picture, float x, float y, out float alpha)
        {
            x = Math.Clamp(x - 0.5f, 0, Size - 2);
            y = Math.Clamp(y - 0.5f, 0, Size - 2);
            int left = (int)x, top = (int)y;
            x -= left;
            y -= top;
            var sum = Vector3.Zero;
            alpha = 0;
            for (var k = 0; k < 4; k++)
            {
                var pixel = picture[(top + k / 2) * Size + left + k % 2];
                var weight = (k % 2 == 0 ? 1 - x : x) * (k / 2 == 0 ? 1 - y : y) * pixel.Alpha / 255f;
                sum += new Vector3(pixel.Red, pixel.Green, pixel.Blue) * (weight / 255);
                alpha += weight;
            }
            return alpha > 0.01f ? sum / alpha : sum;
        }
    }
}
