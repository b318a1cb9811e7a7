using static Studio.Clay.Forms;

namespace Studio.Clay;

/// <summary>Foods that no ready-made picture shows as they should look, by their names.</summary>
sealed class Pantry : IClayBook
{
    const int Size = 256;

    static readonly Dictionary<string, Firing> Foods = new[]
    {
        Fire("egg", Eggs(), 3, 28),
        Fire("pumpkin", Pumpkin(), 2.75f, 34),
        Fire("milk", Carton(), 2.6f, 42),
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
}
