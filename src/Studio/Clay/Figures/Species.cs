using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

public enum Tail { Stub, Puff, Fox, Cat, Curl, Bird, Tuft, None }

/// <summary>An animal of the cast: a face, a fur, a tail.</summary>
/// <param name="Top">Where its skull ends in the face picture; a hat sits there.</param>
public sealed record Species(Face Face, Glaze Fur, Glaze Belly, float Top, Tail Tail)
{
    /// <summary>How far its ears give way under a hat, in degrees.</summary>
    public int Splay { get; init; }
    public float HatSize { get; init; } = 1;

    /// <summary>Dyes the fur of face and body: the same animal as somebody else.</summary>
    public (Glaze From, Glaze To)? Dye { get; init; }

    public bool IsBird => Tail == Tail.Bird;

    public static Species Of(string art) => All.TryGetValue(art, out var species) ? species : throw new KeyNotFoundException($"{art} is no animal of the cast.");

    /// <summary>Tells this head from others: by all numbers of its face, which stand in the records' texts, and by how its coat and outlines run.</summary>
    public Fingerprint AddTo(Fingerprint fingerprint)
    {
        fingerprint.Add(Face.ToString()).Add(string.Join(' ', Face.Snouts)).Add(Top * 100).Add(HatSize * 100).Add(Splay);
        foreach (var puff in Face.Puffs) fingerprint.Add(puff.ToString());
        for (var x = 0.005f; x < 1; x += 0.01f)
            for (var y = 0.005f; y < 1; y += 0.01f)
            {
                foreach (var puff in Face.Puffs) fingerprint.Feel(puff.Where(x, y) ? 1 : 0);
                fingerprint.Feel(Face.Coat(x, y, x * 37 % 0.4f - 0.2f));
                if (Face.Jaw is { } jaw) fingerprint.Feel(jaw(x, y) ? 1 : 0);
            }
        return Dye is var (_, to) ? fingerprint.Add(to) : fingerprint;
    }

    /// <summary>The same animal in another colour.</summary>
    public Species Dyed(uint color)
    {
        var to = Glaze.Of(color);
        return this with { Dye = (Fur, to), Fur = to, Belly = Glaze.Mix(to, Furs.White, 0.55f) };
    }

    static bool In(float x, float y, float middleX, float middleY, float radiusX, float radiusY)
    {
        float a = (x - middleX) / radiusX, b = (y - middleY) / radiusY;
        return a * a + b * b < 1;
    }

    /// <summary>A skull and two equal ears.</summary>
    static Puff[] Eared(Region skull, Region leftEar, float earX, float depth, float earDepth, float twist = 0.6f, float earZ = 0, float lean = 0, Glaze? earFur = null) =>
    [
        new(skull, depth),
        new((x, y) => x < 0.5f && leftEar(x, y), earDepth, earZ, earX, twist, lean) { Fur = earFur },
        new((x, y) => x > 0.5f && leftEar(1 - x, y), earDepth, earZ, 1 - earX, twist, -lean) { Fur = earFur },
    ];

    static bool FloppyEar(float x, float y) => y < 0.53f && x < 0.375f - (y - 0.14f) * 0.58f;

    static Coat Plain(Glaze fur) => (_, _, _) => fur;

    static readonly Dictionary<string, Species> All = new()
    {
        ["1f430"] = new(new("1f430", Plain(Furs.Rabbit), Eared((x, y) => y > 0.6f || In(x, y, 0.5f, 0.62f, 0.375f, 0.315f), (x, y) => y < 0.42f && x < 0.47f, 0.35f, 1, 0.9f), new(104, 147, 9, 16, 183, 208, 35))
        {
            Snouts = [new(0.5f, 0.72f, 0.2f, 0.14f, 0.04f, 0)], Thin = 11, Gamma = 0.68f,
        }, Furs.Rabbit, Furs.Rabbit, 0.305f, Tail.Puff) { Splay = 30, HatSize = 0.92f },

        ["1f98a"] = new(new("1f98a", (x, y, z) => y < 0.175f ? Furs.Dark : Glaze.Mix(Furs.Orange, Furs.Cream, Step(0, 0.03f, y - 0.61f - 0.9f * Step(0.02f, -0.16f, z) * MathF.Max(0, 0.39f - MathF.Abs(x - 0.5f)))),
            Eared((x, y) => y > 0.6f || In(x, y, 0.5f, 0.6f, 0.325f, 0.36f), (x, y) => y < 0.5f && x < 0.455f, 0.32f, 1, 0.8f), new(95, 148, 11, 16, 192, 220, 28))
        {
            Snouts = [new(0.5f, 0.66f, 0.2f, 0.17f, 0.13f, 0)], Whole = true, Smiles = true,
        }, Furs.Orange, Furs.Cream, 0.25f, Tail.Fox) { Splay = 13, HatSize = 0.92f },

        ["1f425"] = new(new("bird", Plain(Furs.Chick), [new((x, y) => y > 0.22f, 1), new((x, y) => y < 0.28f && MathF.Abs(x - 0.5f) < 0.13f, 0.9f, 0, 0.5f, 0.5f)], new(79, 120, 9, 16))
        {
            Snouts = [new(0.5f, 0.555f, 0.13f, 0.085f, 0.1f, 0.15f)], Shown = (0.5f, 0.53f, 0.4f, 0.2f),
        }, Furs.Chick, Furs.Chick, 0.18f, Tail.Bird),

        ["1f428"] = new(new("1f428", Plain(Furs.Grey), Eared((x, y) => y > 0.6f || In(x, y, 0.5f, 0.62f, 0.375f, 0.41f), (x, y) => In(x, y, 0.262f, 0.345f, 0.205f, 0.2f), 0.262f, 1, 0.6f, 0.8f), new(80, 147, 8, 15))
        {
            Snouts = [new(0.5f, 0.7f, 0.15f, 0.2f, 0.08f, 0.5f)], Shown = (0.5f, 0.67f, 0.32f, 0.32f), Square = 0.3f,
        }, Furs.Grey, Furs.White, 0.215f, Tail.Stub),

        ["1f431"] = new(new("1f431", Plain(Furs.Yellow), Eared((x, y) => y > 0.3f && MathF.Pow(MathF.Abs(x - 0.5f) / 0.375f, 2.6f) + MathF.Pow(MathF.Abs(y - 0.6f) / 0.33f, 2.6f) < 1, (x, y) => y < 0.46f && x < 0.36f, 0.23f, 0.92f, 0.8f), new(96, 147, 9, 16))
        {
            Snouts = [new(0.5f, 0.7f, 0.22f, 0.16f, 0.04f, 0)], Thin = 11, Square = 0.4f,
        }, Furs.Yellow, Furs.Yellow, 0.3f, Tail.Cat),

        ["1f43c"] = new(new("1f43c", Plain(Furs.Panda), RoundEared(Furs.Navy), new(96, 132, 8, 13, 176, 206, 35))
        {
            Snouts = [new(0.5f, 0.7f, 0.2f, 0.15f, 0.05f, 0)], Shown = (0.5f, 0.61f, 0.36f, 0.25f), Gamma = 0.8f,
        }, Furs.Navy, Furs.Panda, 0.185f, Tail.Stub),

        ["1f436"] = new(new("1f436", Plain(Furs.Dog),
            [
                .. Eared((x, y) => y < 0.88f && (y > 0.55f || In(x, y, 0.5f, 0.58f, 0.375f, 0.44f)), FloppyEar, 0.2f, 1, 0.5f, 0.45f, 0.2f, 0.5f, Furs.DogEar),
                new((x, y) => y > 0.77f && y < 0.9f && MathF.Abs(x - 0.5f) < 0.1f, 0.5f, 0.32f),
            ], new(103, 107, 9, 14))
        {
            Snouts = [new(0.5f, 0.66f, 0.25f, 0.2f, 0.07f, 0.2f)], Shown = (0.5f, 0.6f, 0.3f, 0.36f),
        }, Furs.Dog, Furs.Cream, 0.14f, Tail.Cat),

        ["1f438"] = new(new("1f438", (x, y, z) => Glaze.Mix(Furs.Frog, Furs.FrogBelly, Step(0, 0.04f, y - 0.665f + 0.75f * (0.16f - (x - 0.5f) * (x - 0.5f)) * Step(-0.1f, 0.15f, z)) * Step(-0.12f, 0.02f, z)),
            [new((x, y) => y > 0.5f || In(x, y, 0.5f, 0.66f, 0.44f, 0.33f), 0.85f), new((x, y) => In(x, y, 0.3f, 0.3f, 0.175f, 0.2f), 1, 0.1f, 0.3f, 0.4f), new((x, y) => In(x, y, 0.7f, 0.3f, 0.175f, 0.2f), 1, 0.1f, 0.7f, 0.4f)], new(76, 76, 32, 32))
        {
            Shown = (0.5f, 0.5f, 0.4f, 0.3f), Whole = true,
        }, Furs.Frog, Furs.FrogBelly, 0.125f, Tail.None),

        ["1f42f"] = new(new("1f42f", (x, y, z) => z < 0.08f && MathF.Abs(x - 0.5f) < 0.36f && y is > 0.3f and < 0.82f && Fraction((y + MathF.Abs(x - 0.5f) * 0.5f) * 6.5f) < 0.34f ? Furs.TigerStripe : Furs.Tiger,
            Eared((x, y) => y > 0.45f || In(x, y, 0.5f, 0.55f, 0.42f, 0.43f), (x, y) => In(x, y, 0.245f, 0.215f, 0.13f, 0.13f), 0.245f, 0.92f, 0.75f, 0.8f), new(95, 123, 9, 14))
        {
            Snouts = [new(0.5f, 0.72f, 0.22f, 0.2f, 0.07f, 0.2f)], Shown = Everywhere, Whole = true, Jaw = (x, y) => In(x, y, 0.5f, 0.62f, 0.42f, 0.31f),
        }, Furs.Tiger, Furs.White, 0.13f, Tail.Cat),

        ["1f437"] = new(new("1f437", Plain(Furs.Pig), Eared((x, y) => In(x, y, 0.5f, 0.54f, 0.392f, 0.395f), (x, y) => y < 0.5f && x < 0.285f && x < 0.62f - 0.72f * y, 0.2f, 1, 0.55f, 0.45f, 0.21f, 0.62f), new(92, 129, 8, 14))
        {
            Snouts = [new(0.5f, 0.675f, 0.16f, 0.12f, 0.09f, 0.8f)], Shown = (0.5f, 0.58f, 0.26f, 0.22f),
        }, Furs.Pig, Furs.Pig, 0.15f, Tail.Curl),

        ["1f439"] = new(new("1f439", Plain(Furs.Hamster), Eared((x, y) => y > 0.52f || In(x, y, 0.5f, 0.62f, 0.37f, 0.32f), (x, y) => In(x, y, 0.24f, 0.31f, 0.18f, 0.19f), 0.24f, 1, 0.5f, 0.8f), new(95, 155, 9, 14, 190, 218, 30))
        {
            Snouts = [new(0.5f, 0.74f, 0.18f, 0.13f, 0.05f, 0)], Shown = (0.5f, 0.69f, 0.26f, 0.2f),
        }, Furs.Hamster, Furs.Cream, 0.31f, Tail.Stub),

        ["1f981"] = new(new("1f981", (x, y, z) => In(x, y, 0.5f, 0.42f, 0.35f, 0.31f) && z > 0.02f ? Furs.Lion : Furs.Mane, [new((x, y) => true, 0.8f), new((x, y) => In(x, y, 0.5f, 0.46f, 0.36f, 0.4f), 0.9f, 0.12f)], new(95, 115, 9, 14))
        {
            Snouts = [new(0.5f, 0.66f, 0.18f, 0.17f, 0.06f, 0.2f)], Shown = Everywhere, Whole = true,
        }, Furs.Lion, Furs.Cream, 0.08f, Tail.Tuft),

        ["1f42e"] = new(new("1f42e", (x, y, z) => z > 0.06f && In(x, y, 0.5f, 0.71f, 0.33f, 0.19f) ? Furs.CowPink : In(x, y, 0.74f, 0.4f, 0.22f, 0.3f) || In(x, y, 0.3f, 0.75f, 0.16f, 0.14f) ? Furs.CowPatch : Furs.Cow,
            [
                .. Eared((x, y) => y < 0.87f && (MathF.Abs(x - 0.5f) < 0.284f && y > 0.19f || In(x, y, 0.5f, 0.7f, 0.315f, 0.18f)), (x, y) => x < 0.29f && y < 0.32f, 0.2f, 0.95f, 0.7f, 0.6f, 0.04f, earFur: Furs.CowPatch),
                new((x, y) => y < 0.2f && MathF.Abs(x - 0.5f) < 0.2f, 0.9f) { Fur = Furs.Cream },
            ], new(95, 115, 9, 14))
        {
            Snouts = [new(0.5f, 0.72f, 0.32f, 0.2f, 0.08f, 0.5f)], Shown = Everywhere, Whole = true, Square = 0.4f, HasPinkSnout = true,
        }, Furs.Cow, Furs.Cow, 0.18f, Tail.Tuft),

        ["1f435"] = new(new("1f435", (x, y, z) => z > 0.02f && In(x, y, 0.5f, 0.5f, 0.3f, 0.32f) ? Furs.MonkeySkin : Furs.Monkey,
            Eared((x, y) => In(x, y, 0.5f, 0.56f, 0.38f, 0.385f), (x, y) => In(x, y, 0.1f, 0.55f, 0.1f, 0.17f), 0.14f, 0.95f, 0.6f, 0.6f, 0.01f, earFur: Furs.MonkeySkin), new(103, 123, 9, 14))
        {
            Snouts = [new(0.5f, 0.62f, 0.24f, 0.2f, 0.05f, 0.3f)], Shown = Everywhere, Whole = true,
        }, Furs.Monkey, Furs.MonkeySkin, 0.17f, Tail.Cat),

        ["1f99d"] = new(new("1f99d", Plain(Furs.Raccoon), Eared((x, y) => y > 0.5f || In(x, y, 0.5f, 0.6f, 0.44f, 0.38f), (x, y) => y < 0.42f && x < 0.3f, 0.22f, 0.95f, 0.7f, 0.8f, 0.04f, earFur: Furs.Raccoon), new(95, 157, 9, 14, 198, 222, 32))
        {
            Snouts = [new(0.5f, 0.76f, 0.18f, 0.16f, 0.09f, 0.1f)], Shown = Everywhere, Whole = true,
        }, Furs.Raccoon, Furs.White, 0.22f, Tail.Fox),

        ["1f43a"] = new(new("1f43a", (x, y, z) => Glaze.Mix(Furs.Wolf, Furs.WolfPale, Step(0, 0.03f, y - 0.59f + 0.06f * MathF.Cos((x - 0.5f) * 21) + 1.8f * MathF.Min(0, z + 0.05f))), Eared((x, y) => MathF.Abs(x - 0.5f) < 0.41f && (y > 0.5f || In(x, y, 0.5f, 0.55f, 0.38f, 0.34f)), (x, y) => y < 0.42f && x < 0.4f, 0.28f, 1, 0.75f), new(95, 123, 9, 14, 190, 229, 26))
        {
            Snouts = [new(0.5f, 0.73f, 0.19f, 0.17f, 0.12f, 0.15f)], Shown = (0.5f, 0.62f, 0.24f, 0.3f), Smiles = true, Square = 0.3f, Jaw = (x, y) => In(x, y, 0.5f, 0.63f, 0.41f, 0.31f),
        }, Furs.Wolf, Furs.WolfPale, 0.23f, Tail.Fox) { Splay = 10, HatSize = 0.95f },

        ["1f43b-200d-2744-fe0f"] = new(new("1f43b-200d-2744-fe0f", Plain(Furs.Polar), Eared((x, y) => y > 0.5f || In(x, y, 0.5f, 0.57f, 0.44f, 0.38f), (x, y) => In(x, y, 0.22f, 0.25f, 0.14f, 0.14f), 0.22f, 0.95f, 0.75f, 0.8f), new(95, 130, 9, 15, 177, 206, 34))
        {
            Snouts = [new(0.5f, 0.72f, 0.17f, 0.13f, 0.08f, 0.3f)], Shown = (0.5f, 0.62f, 0.3f, 0.26f),
        }, Furs.Polar, Furs.Polar, 0.19f, Tail.Stub),

        ["1f43b"] = new(new("1f43b", Plain(Furs.Bear), RoundEared(Furs.Bear), new(96, 132, 9, 15, 177, 206, 34))
        {
            Snouts = [new(0.5f, 0.72f, 0.17f, 0.13f, 0.08f, 0.3f)], Shown = (0.5f, 0.58f, 0.4f, 0.36f), Whole = true,
        }, Furs.Bear, Furs.Bear, 0.185f, Tail.Stub),

        ["1f42d"] = new(new("1f42d", Plain(Furs.Mouse), Eared((x, y) => In(x, y, 0.5f, 0.65f, 0.285f, 0.285f), (x, y) => In(x, y, 0.255f, 0.385f, 0.2f, 0.2f), 0.255f, 1, 0.45f, 0.8f), new(95, 178, 9, 14))
        {
            Snouts = [new(0.5f, 0.8f, 0.12f, 0.1f, 0.06f, 0)], Thin = 8, Shown = (0.5f, 0.74f, 0.3f, 0.22f),
        }, Furs.Mouse, Furs.White, 0.37f, Tail.Cat) { HatSize = 0.8f },

        ["1f989"] = new(new("owl", Plain(Furs.Owl), Eared((x, y) => In(x, y, 0.5f, 0.55f, 0.42f, 0.38f), (x, y) => y < 0.3f && x < 0.36f, 0.2f, 1, 0.8f), new(87, 128, 32, 32))
        {
            Snouts = [new(0.5f, 0.6f, 0.1f, 0.1f, 0.085f, 0.2f)], Shown = (0.5f, 0.55f, 0.42f, 0.3f), Whole = true, Lids = Furs.Owl,
        }, Furs.Owl, Furs.Cream, 0.18f, Tail.Bird),
    };

    static Puff[] RoundEared(Glaze earFur) =>
        Eared((x, y) => y > 0.57f || In(x, y, 0.5f, 0.57f, 0.44f, 0.382f), (x, y) => In(x, y, 0.215f, 0.26f, 0.15f, 0.15f), 0.235f, 0.95f, 0.75f, 0.8f, earFur: earFur);
    static (float, float, float, float) Everywhere => (0.5f, 0.55f, 0.55f, 0.55f);
    static float Fraction(float x) => x - MathF.Floor(x);
}
