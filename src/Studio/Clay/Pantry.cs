using static Studio.Clay.Forms;

namespace Studio.Clay;

/// <summary>Foods that no ready-made picture shows as they should look, by their names.</summary>
sealed class Pantry : IClayBook
{
    const int Size = 256;

    static readonly Glaze Rice = Glaze.Of(0xBFB0DC, 0xF6F1F8, 0xFFFFFF, 0.25f);

    static readonly Dictionary<string, Firing> Foods = new[]
    {
        Fire("egg", Eggs(), 3, 28),
        Fire("pumpkin", Pumpkin(), 2.75f, 34),
        Fire("milk", Carton(), 2.6f, 42),
        Fire("riceball", RiceBall(), 2.6f, 40),
        Fire("ricebowl", RiceBowl(), 2.35f, 36),
        Fire("mushrooms", Mushrooms(), 2.5f, 36),
        Fire("jam", Jam(), 2.9f, 33),
        Fire("wheat", Wheat(), 2.6f, 44),
        Fire("tea", Tea(), 3, 32),
        Fire("bayleaves", BayLeaves(), 2.9f, 36),
        Fire("bagel", Bagel(), 2.8f, 32),
    }.ToDictionary(firing => firing.Name["foods/".Length..]);

    public static Firing? Find(string name) => Foods.GetValueOrDefault(name);

    public IEnumerable<Firing> Firings() => Foods.Values;

    static Firing Fire(string name, Model model, float scale, float middle)
    {
        var view = new Viewpoint(0.55f, 0.3f, scale, V(0, middle, 0), Size / 2, Size / 2);
        return new($"foods/{name}", () => new Fingerprint().Add(model).Add(view), () => (Kiln.Fire(model, view, Size, Size), null));
    }

    static Model NewModel() => new() { CornerReach = 10, ShadowReach = 60, Fine = 0.15f };

    /// <summary>A whole one, and half a boiled one that shows its yolk.</summary>
    static Model Eggs()
    {
        Glaze shell = Glaze.Of(0xBC7450, 0xF2BC90, 0xFFE4C6, 0.3f), white = Glaze.Of(0xC9BEDC, 0xFFFBF6, 0xFFFFFF, 0.3f), yolk = Glaze.Of(0xE0702A, 0xFFAE2A, 0xFFD95A, 0.6f);
        var half = Egg(V(0, 0, 0), V(17, 22, 17)).Keep(p => p.Z, 1.5f);
        var yellow = Egg(V(0, -3, 0), V(9.5f, 10, 4.5f));
        return NewModel()
            .Add(Whole(V(-10, 31, -12), 1.08f), shell)
            .Add(half.Turn(default, -0.25f, 0.5f, -0.3f).Move(13, 20, 20), white)
            .Add(yellow.Turn(default, -0.25f, 0.5f, -0.3f).Move(13, 20, 20), yolk);

        static Form Whole(Vector3 at, float scale) => Join(16, Egg(V(0, -4, 0), V(20, 21, 20)), Egg(V(0, 9, 0), V(14, 17, 14))).Scale(scale).Move(at);
    }

    /// <summary>Plump segments around a crooked stem.</summary>
    static Model Pumpkin()
    {
        const int segments = 8;
        Glaze skin = Glaze.Of(0xC9502A, 0xFF9A2E, 0xFFCB5E, 0.45f), stem = Glaze.Of(0x4A6B2E, 0x86A847, 0xC2D57E, 0.1f);
        Form[] body = [.. Enumerable.Range(0, segments).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / segments);
            return Egg(V(sin * 21, 30, cos * 21), V(19.5f, 28, 19.5f));
        })];
        return NewModel().Add(Join(1, body), skin)
            .Add(Join(3, Limb(V(0, 48, 0), V(1, 62, 1), 7, 4.4f), Limb(V(1, 62, 1), V(8, 70, 3), 4.4f, 5)), stem);
    }

    /// <summary>A folded carton with a wave of blue, a drop of milk and a coral cap.</summary>
    static Model Carton()
    {
        const float half = 19, top = 52, ridge = 72;
        Glaze paper = Glaze.Of(0xBFB4D8, 0xF8F4FA, 0xFFFFFF, 0.25f), blue = Glaze.Of(0x3A78B8, 0x62B4EC, 0xA8DCFF, 0.3f), cap = Glaze.Of(0xB8402E, 0xF2684A, 0xFF9A7C, 0.1f);
        Glaze Print(Vector3 p, Vector3 n)
        {
            float along = MathF.Abs(n.X) > MathF.Abs(n.Z) ? p.Z : p.X, up = p.Y - 18, wide = 8 - Math.Max(up, 0) * 0.5f;
            if (along * along + MathF.Min(up, 0) * MathF.Min(up, 0) < wide * wide && up < 16) return paper;
            return p.Y < 38 + 2.5f * MathF.Sin(along * MathF.Tau / half) ? blue : paper;
        }
        return NewModel()
            .Add(Box(V(0, top / 2, 0), V(2 * half, top, 2 * half), 2.5f), Print)
            .Add(Box(V(0, (top + ridge) / 2 - 3, 0), V(2 * half, ridge - top + 6, 2 * half), 2).Keep(p => (F8.Abs(p.Z) - half + (p.Y - top) * 0.86f) * 0.75f, 1.5f), paper)
            .Add(Box(V(0, ridge + 2, 0), V(2 * half, 11, 3.6f), 1.4f), blue)
            .Add(Drum(V(0, 0, 0), 6.4f, 6, 1.6f).Turn(default, MathF.PI / 2 - 0.86f, 0, 0).Move(0, 61, 13), cap);
    }

    /// <summary>A heap of rice with half sunk grains all around, where nothing covers it.</summary>
    static Model Heap(Form heap, int grains, Func<Vector3, bool> isFree)
    {
        const float golden = 2.399963f;
        var model = NewModel().Add(heap, Rice);
        for (var i = 0; i < grains; i++)
        {
            var (sin, cos) = MathF.SinCos(i * golden);
            float up = 1 - 2 * (i + 0.5f) / grains, out_ = MathF.Sqrt(1 - up * up);
            var way = V(cos * out_, up, sin * out_);
            var at = heap.Center + way * heap.Radius;
            for (var step = 0; step < 40; step++) at -= way * heap.At(at)[0];
            if (!isFree(at)) continue;
            at -= way * 0.9f;
            var along = Vector3.Normalize(Vector3.Cross(V(MathF.Sin(i * 5), MathF.Sin(i * 3), MathF.Cos(i * 7)), way)) * 2.1f;
            model.Add(Limb(at - along, at + along, 2, 2), Rice);
        }
        return model;
    }

    /// <summary>Pressed by hand into a triangle, with a strip of seaweed to hold it by.</summary>
    static Model RiceBall()
    {
        const float side = 22, round = 16, thick = 16, soft = 9;
        var ball = new Form(p =>
        {
            var outline = Triangle(p.X, p.Y - 32, side) - round + soft;
            var depth = F8.Abs(p.Z) - thick + soft;
            F8 x = F8.Max(outline, 0), z = F8.Max(depth, 0);
            return F8.Min(F8.Max(outline, depth), 0) + F8.Sqrt(x * x + z * z) - soft;
        }, V(0, 36, 0), 46);
        var seaweed = ball.Grow(1.6f).Keep(p => F8.Max(F8.Abs(p.X) - 15, p.Y - 31), 1);
        return new Model { CornerReach = 10, ShadowReach = 60, Fine = 0.15f }
            .Add(Heap(ball, 230, at => at.Z > -12 && (MathF.Abs(at.X) > 17 || at.Y > 33)).Add(seaweed, Glaze.Of(0x1E2A3C, 0x34475C, 0x6A8296, 0.3f)), default, 0.3f);
    }

    /// <summary>How far places are from a triangle of equal sides that stands on one of them.</summary>
    static F8 Triangle(F8 x, F8 y, float half)
    {
        var root = MathF.Sqrt(3);
        x = F8.Abs(x) - half;
        y += half / root;
        var isAbove = x + y * root > 0;
        (x, y) = (F8.Choose(isAbove, (x - y * root) * 0.5f, x), F8.Choose(isAbove, (x * -root - y) * 0.5f, y));
        x -= F8.Clamp(x, -2 * half, 0);
        var far = F8.Sqrt(x * x + y * y);
        return F8.Choose(y < 0, far, -far);
    }

    /// <summary>A heap of rice in a bowl.</summary>
    static Model RiceBowl()
    {
        Glaze red = Glaze.Of(0x9C2E3A, 0xE8604C, 0xFF9A80, 0.4f), cream = Glaze.Of(0xE0A884, 0xFFF0DC, 0xFFFFFF, 0.3f);
        var bowl = Egg(V(0, 40, 0), V(40, 36, 40)).Keep(p => p.Y - 40, 1).Cut(Egg(V(0, 41, 0), V(36, 32, 36)).At, 1);
        return Heap(Egg(V(0, 39, 0), V(34, 32, 34)), 300, at => at.Y > 40)
            .Add(bowl, (p, _) => p.Y > 33 && p.Y < 36 ? cream : red)
            .Add(Drum(V(0, 4, 0), 17, 8, 2), red);
    }

    /// <summary>A full jar under a checked cloth, with a strawberry on its label.</summary>
    static Model Jam()
    {
        Glaze jam = Glaze.Of(0x8E1630, 0xDE3648, 0xFF8A86, 0.7f), paper = Glaze.Of(0xD9B88E, 0xFFF3D8, 0xFFFFFF, 0.1f), leaf = Glaze.Of(0x3E7A34, 0x62B04A, 0xA6DC7A, 0.1f);
        Glaze red = Glaze.Of(0xB8324A, 0xF0566A, 0xFF9AA0, 0.1f), white = Glaze.Of(0xCDBBD0, 0xFFFAF6, 0xFFFFFF, 0.1f);
        Glaze Print(Vector3 p, Vector3 n)
        {
            // From the middle of the label, which is turned towards us.
            float x = (MathF.Atan2(p.X, p.Z) - 0.4f) * 25, y = p.Y - 24, half = 11 * MathF.Sqrt(Math.Clamp((y + 13) / 16, 0, 1) * Math.Clamp((10 - y) / 5, 0, 1));
            if (x * x + y * y > 18 * 18) return jam;
            if (MathF.Abs(x) < 9 && y < 12 && y > 6 - 3 * MathF.Cos(x * 0.9f)) return leaf;
            return MathF.Abs(x) < half ? jam : paper;
        }
        return NewModel()
            .Add(Drum(V(0, 26, 0), 25, 52, 9), Print)
            .Add(Join(3, Drum(V(0, 58, 0), 20, 10, 4), Drum(V(0, 53, 0), 27, 4, 1.8f)), (p, _) => (MathF.Sin(p.X * 0.42f) > 0) == (MathF.Sin(p.Z * 0.42f) > 0) ? red : white);
    }

    /// <summary>Three ripe ears, tied together.</summary>
    static Model Wheat()
    {
        Glaze grain = Glaze.Of(0xC47A1E, 0xF9BE3A, 0xFFE694, 0.35f), straw = Glaze.Of(0xA88A2A, 0xE2C654, 0xF8EA9E, 0.15f), band = Glaze.Of(0xB8402E, 0xF2684A, 0xFF9A7C, 0.1f);
        var model = NewModel();
        foreach (var (lean, z) in new[] { (0.5f, 0f), (-0.5f, 0), (-0.04f, 7) })
        {
            Vector3 up = V(-MathF.Sin(lean), MathF.Cos(lean), 0), foot = V(z * 0.3f, 20, z);
            model.Add(Limb(foot - up * 20, foot + up * 30, 2.6f, 2.2f), straw);
            for (var i = 0; i < 4; i++)
                foreach (var side in (int[])[-1, 1])
                {
                    var at = foot + up * (25 + i * 9.5f) + side * 5.5f * V(up.Y, -up.X, 0);
                    model.Add(Egg(at, V(5.4f, 8.4f, 5.4f)).Turn(at, 0, 0, lean - side * 0.45f), grain);
                }
            model.Add(Egg(foot + up * 64, V(4.6f, 8.5f, 4.6f)).Turn(foot + up * 64, 0, 0, lean), grain);
        }
        return model.Add(Drum(V(0, 20, 3), 9, 7, 2.5f), band);
    }

    /// <summary>Green tea in a dotted cup without a handle.</summary>
    static Model Tea()
    {
        Glaze clay = Glaze.Of(0xB8AED2, 0xF8F5FA, 0xFFFFFF, 0.35f), dot = Glaze.Of(0x2E4A8A, 0x4A72C0, 0x8AAEE8, 0.35f), tea = Glaze.Of(0x5E8A2A, 0xA2C84A, 0xD8EE8A, 0.6f);
        Glaze Print(Vector3 p, Vector3 n)
        {
            const float apart = 17, dots = 8;
            var row = MathF.Round((p.Y - 15) / apart);
            var around = MathF.Atan2(p.X, p.Z) * dots / MathF.Tau + row / 2;
            float x = (around - MathF.Round(around)) * MathF.Tau * 25 / dots, y = p.Y - 15 - row * apart;
            return row is >= 0 and < 3 && x * x + y * y < 30 && p.X * p.X + p.Z * p.Z > 23 * 23 ? dot : clay;
        }
        return NewModel()
            .Add(Drum(V(0, 33, 0), 25, 56, 3).Cut(Drum(V(0, 64, 0), 21, 24, 2).At, 1.5f), Print)
            .Add(Drum(V(0, 53, 0), 22, 8, 1), tea)
            .Add(Drum(V(0, 3, 0), 16, 7, 2), clay);
    }

    /// <summary>Three dried leaves, spread like a hand of cards.</summary>
    static Model BayLeaves()
    {
        Glaze leaf = Glaze.Of(0x4A6A2E, 0x86A848, 0xC2D888, 0.3f), vein = Glaze.Of(0x8A9A4A, 0xC8D888, 0xEAF2BC, 0.2f);
        var blade = Ball(V(-24, 0, 0), 38).Keep(Ball(V(24, 0, 0), 38).At, 1.5f).Keep(p => F8.Abs(p.Z) - 2.2f, 1.5f);
        var model = NewModel();
        foreach (var (lean, z) in new[] { (0.62f, -5f), (-0.62f, 0), (0, 5) })
        {
            Vector3 up = V(-MathF.Sin(lean), MathF.Cos(lean), 0), middle = V(0, 8, z) + up * 32;
            model.Add(blade.Turn(default, 0, 0, lean).Move(middle.X, middle.Y, middle.Z), (p, _) =>
            {
                float along = Vector3.Dot(p - middle, up), across = MathF.Abs(Vector3.Dot(p - middle, V(up.Y, -up.X, 0))), next = (along - across * 0.7f) / 9;
                return across < 1.1f || MathF.Abs(next - MathF.Round(next)) < 0.06f ? vein : leaf;
            });
            model.Add(Limb(middle - up * 38, middle - up * 27, 1.7f, 1.7f), vein);
        }
        return model;
    }

    /// <summary>A shining ring with sesame.</summary>
    static Model Bagel()
    {
        const float radius = 24, thick = 14, tilt = 0.8f;
        Glaze crust = Glaze.Of(0x9A4E1E, 0xDC9246, 0xF6C48A, 0.25f), seed = Glaze.Of(0xD9B88A, 0xFFF4D8, 0xFFFFFF, 0.2f);
        var middle = V(0, 32, 0);
        var model = NewModel().Add(Ring(default, radius, thick, 0.9f).Turn(default, tilt, 0, 0).Move(middle.X, middle.Y, middle.Z), crust);
        var (sin, cos) = MathF.SinCos(tilt);
        for (var i = 0; i < 30; i++)
        {
            var (z, x) = MathF.SinCos(i * 2.4f);
            float off = 9 * MathF.Sin(i * 1.7f), up = 0.9f * MathF.Sqrt(thick * thick - off * off);
            (x, z) = (x * (radius + off), z * (radius + off));
            model.Add(Egg(middle + V(x, up * cos - z * sin, up * sin + z * cos), V(2.4f, 1.5f, 1.5f)), seed);
        }
        return model;
    }

    /// <summary>Two brown caps, cut crosswise as cooks do it.</summary>
    static Model Mushrooms()
    {
        Glaze cap = Glaze.Of(0x7A3A30, 0xBA7444, 0xE8A870, 0.35f), pale = Glaze.Of(0xD99A78, 0xFFE9C8, 0xFFF8E8, 0.1f);
        var model = NewModel();
        void Grow(Vector3 at, float size)
        {
            var hat = Egg(V(0, 40, 0), V(33, 25, 33)).Keep(p => 38 - p.Y, 5);
            model.Add(new Model().Add(Join(4, Limb(V(0, 8, 0), V(0, 38, 0), 11, 10)).Scale(size), pale).Add(hat.Scale(size), (p, n) =>
            {
                float x = p.X / size, z = (p.Z * 0.73f - p.Y * 0.68f) / size + 27;
                if (n.Y < -0.2f) return pale;
                var far = MathF.Sqrt(x * x + z * z);
                var ray = MathF.Abs(MathF.Sin(MathF.Atan2(z, x) * 1.5f)) * far;
                return far < 25 && ray < 3.6f * (1.25f - far / 25) ? pale : cap;
            }), at, 0.5f);
        }
        Grow(V(-8, 0, -6), 1);
        Grow(V(22, 0, 18), 0.6f);
        return model;
    }
}
