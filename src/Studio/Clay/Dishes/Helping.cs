using static Studio.Clay.Forms;

namespace Studio.Clay.Dishes;

/// <summary>Food as it lies on a plate or swims in a bowl. The middle of the plate is the origin; a bowl's rim is 44 around it.</summary>
sealed partial class Helping
{
    readonly Model model = new() { CornerReach = 9, ShadowReach = 45, Floor = 0, Fine = 0.08f };
    readonly Random random = new(5);

    /// <summary>The food of this name; the sources name it where a dish has no ready-made picture.</summary>
    public static Model Cook(string name)
    {
        var helping = new Helping();
        Menu[name](helping);
        return helping.model;
    }

    public static IEnumerable<string> Names => Menu.Keys;

    Helping Put(Form form, Glaze glaze)
    {
        model.Add(form, glaze);
        return this;
    }

    Helping Put(Form form, Paint pattern)
    {
        model.Add(form, pattern);
        return this;
    }

    float Between(float from, float to) => from + (to - from) * random.NextSingle();

    Helping Disc(Vector3 at, float radius, float high, Glaze glaze, float lean = 0, float tilt = 0) =>
        Put(Drum(at, radius, high, Math.Min(high * 0.45f, 2.5f)).Turn(at, tilt, 0, lean), glaze);

    Helping Cube(Vector3 at, Vector3 size, Glaze glaze, float turn = 0, float tilt = 0, float lean = 0) =>
        Put(Box(at, size, Math.Min(size.X, Math.Min(size.Y, size.Z)) * 0.32f).Turn(at, tilt, turn, lean), glaze);

    Helping Blob(Vector3 at, float x, float y, float z, Glaze glaze) => Put(Egg(at, V(x, y, z)), glaze);

    Helping Leaf(Vector3 at, float size, float turn, Glaze glaze, float lean = 0.25f) =>
        Put(Egg(at, V(size, size * 0.24f, size * 0.55f)).Turn(at, 0, 0, lean).Turn(at, 0, turn, 0), (p, _) =>
            MathF.Abs((p.X - at.X) * MathF.Sin(turn) + (p.Z - at.Z) * MathF.Cos(turn)) < size * 0.05f ? Glaze.Mix(glaze, Cream, 0.45f) : glaze);

    /// <summary>Small things strewn over a rounded heap.</summary>
    Helping Strew(Glaze glaze, int count, float radius, float high, float size, float rim = 0)
    {
        for (var i = 0; i < count; i++)
        {
            float turn = Between(0, 6.28f), way = radius * MathF.Sqrt(Between(0.02f, 0.97f));
            var at = V(MathF.Cos(turn) * way, float.Lerp(rim, high, MathF.Sqrt(1 - way * way / (radius * radius))), MathF.Sin(turn) * way);
            Put(Egg(at, V(size, size * 0.8f, size * Between(0.7f, 1))), glaze);
        }
        return this;
    }

    /// <summary>A nest of noodles.</summary>
    Helping Noodles()
    {
        Blob(V(0, 5, 0), 31, 15, 29, Glaze.Mix(Pasta, Toast, 0.3f));
        for (var i = 0; i < 30; i++)
        {
            float share = i / 30f, ring = float.Lerp(31, 9, share), turn = i * 2.4f;
            var center = V(MathF.Cos(turn) * 4, 3 + 17 * MathF.Sqrt(share), MathF.Sin(turn) * 4);
            Put(Ring(center, ring, 2.3f).Turn(center, Between(-0.2f, 0.2f), 0, Between(-0.2f, 0.2f)), Pasta);
        }
        return this;
    }

    /// <summary>A dome of rice that looks out of its bowl.</summary>
    Helping Rice(Glaze glaze, float high = 15) => Blob(V(0, 0, 0), 42, high, 34, glaze).Strew(Glaze.Mix(glaze, Mozzarella, 0.5f), 60, 38, high, 2.2f);

    /// <summary>A round slice of fruit with its segments.</summary>
    Helping FruitSlice(Vector3 at, float radius, Glaze peel, Glaze flesh, float lean = 0, float tilt = 0.5f) =>
        Put(Drum(at, radius, 3.4f, 1).Turn(at, tilt, 0, lean), (p, _) =>
        {
            var way = p - at;
            float far = way.Length(), turn = MathF.Atan2(way.Z, way.X) * 8 / MathF.Tau;
            return far > radius * 0.9f ? peel : far > radius * 0.78f || far < radius * 0.12f || MathF.Abs(turn - MathF.Round(turn)) < 0.07f ? Mozzarella : flesh;
        });

    static Vector3 Around(float turn, float way, float high) => V(MathF.Cos(turn) * way, high, MathF.Sin(turn) * way);
}
