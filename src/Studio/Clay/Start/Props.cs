/*
 * Adds things for a figure to hold or show to the model it is given, one public method per thing,
 * each with the same parameters. The side decides whether a method does anything: what lies in the
 * lap is added only for side <= 0 and what is held aloft only for side >= 0, so calls for -1 and 1
 * together add it once, while Toes works for both. Lap things are built around the origin and
 * carried into place by Shown; held things have fixed places of their own, and only Toes follows
 * the paw it is given.
 */
using static Studio.Clay.Forms;

namespace Studio.Clay.Start;

/// <summary>What Tovrik shows to the player. Each fits one pose, whose arms are known.</summary>
static class Props
{
    static readonly Glaze
        Wood = Glaze.Of(0x9C5A34, 0xD9965A, 0xF7C78A, 0.15f), Coral = Glaze.Of(0xA93A44, 0xF2684A, 0xFF9A7C, 0.2f), Gold = Glaze.Of(0xC9782A, 0xFFC94A, 0xFFEE9A, 0.5f),
        Cream = Glaze.Of(0xD9A06E, 0xFFF0D4, 0xFFFDF4), Inside = Glaze.Of(0x6A2A34, 0xA84438, 0xC9685A, 0), Blue = Glaze.Of(0x33508F, 0x5B8DD9, 0x94BBF0);

    /// <summary>Between both paws when they reach out.</summary>
    static readonly Vector3 Lap = V(0, 26, 37);

    /// <summary>
    /// Moves before it turns, with Lap as the pivot, so the tilt of 0.6 leaves the form's middle on
    /// Lap.
    /// </summary>
    static Form Shown(Form form) => form.Move(Lap).Turn(Lap, 0.6f, 0, 0);

    /// <summary>An open box with nothing in it.</summary>
    public static void Gift(Model model, int side, Vector3 paw)
    {
        if (side > 0) return;
        // The hollow runs from y = -8 to 16 in a box from -12 to 12, so it leaves a floor 4 thick
        // and breaks through the top.
        model.Add("prop", Shown(Box(default, V(31, 24, 26), 2).Cut(Box(V(0, 4, 0), V(26, 24, 21), 1).At, 0.6f)), Coral);
        model.Add("prop", Shown(Box(V(0, -8.5f, 0), V(26, 2, 21), 0.5f)), Inside);
        model.Add("prop", Shown(Box(V(0, 0, 13), V(6.5f, 24, 1.6f), 0.6f)), Gold);
        foreach (var way in (int[])[-1, 1]) model.Add("prop", Shown(Limb(V(0, 5, 14.5f), V(way * 7.5f, 8, 15.5f), 1.6f, 3.8f)), Gold);
        model.Add("prop", Shown(Ball(V(0, 5, 15), 2.8f)), Gold);
    }

    /// <summary>A basket with nothing in it either.</summary>
    public static void Basket(Model model, int side, Vector3 paw)
    {
        if (side > 0) return;
        Glaze straw = Glaze.Of(0xA9703A, 0xE8BA78, 0xFFE2AE, 0.05f), dark = Glaze.Of(0x7A4A24, 0xB8804A, 0xD9A468, 0);
        // The hollow's round end reaches down to y = -16, beyond the cut at -10.5, so this wall
        // has no closed bottom; the dark drum from -10.5 to -4.5 supplies it.
        model.Add("prop", Shown(Limb(V(0, -8, 0), V(0, 8, 0), 14, 17).Keep(p => F8.Abs(p.Y) - 10.5f, 1).Cut(Limb(V(0, -4, 0), V(0, 12, 0), 12, 15).At, 0.6f)), (p, _) =>
        {
            // Undoes Shown, so that the weave follows the basket's tilt.
            var place = ((V8)(p - Lap)).TurnX(-0.6f)[0];
            var row = MathF.Floor(place.Y / 3.5f);
            // Half a wave of shift per row puts dark strands above light ones.
            return Glaze.Mix(straw, dark, 0.7f * Step(0.2f, 0.7f, MathF.Sin(MathF.Atan2(place.X, place.Z) * 14 + row * MathF.PI)));
        });
        model.Add("prop", Shown(Drum(V(0, -7.5f, 0), 14, 6, 1)), dark);
        model.Add("prop", Shown(Ring(V(0, 10.5f, 0), 17, 1.9f)), straw);
        // Stood upright about the origin first, then raised; only the half above y = 10 stays.
        model.Add("prop", Shown(Ring(default, 17, 1.7f).Turn(default, MathF.PI / 2, 0, 0).Move(0, 10, 0).Keep(p => 10 - p.Y, 0.5f)), dark);
    }

    /// <summary>A shirt on its hanger, in the lifted right paw.</summary>
    public static void Shirt(Model model, int side, Vector3 paw)
    {
        if (side < 0) return;
        var hook = V(44, 56, 10);
        model.Add("held", Join(0.5f, Limb(hook + V(0, -1, 0), hook + V(0, -7, 0), 1.1f, 1.1f), Limb(hook + V(0, -7, 0), hook + V(-15, -14, 0), 1.4f, 1.4f), Limb(hook + V(0, -7, 0), hook + V(15, -14, 0), 1.4f, 1.4f)), Wood);
        var neck = hook + V(0, -11, 0);
        var cloth = Join(4, Box(neck + V(0, -15, 0), V(25, 29, 7), 3), Limb(neck + V(-9, -4, 0), neck + V(-18, -13, 0), 5, 5), Limb(neck + V(9, -4, 0), neck + V(18, -13, 0), 5, 5)).Cut(Ball(neck + V(0, 2, 2), 5.5f).At, 1);
        model.Add("held", cloth, (p, _) => Glaze.Mix(Cream, Blue, Step(0.1f, 0.4f, MathF.Sin((p.Y - neck.Y) * 0.95f))));
    }

    /// <summary>A magnifying glass, in the lifted right paw.</summary>
    public static void Glass(Model model, int side, Vector3 paw)
    {
        if (side < 0) return;
        Vector3 hand = V(38, 53, 8), middle = V(52, 80, 14);
        Form Upright(Form form) => form.Turn(default, MathF.PI / 2, 0, 0).Move(middle);
        model.Add("held", Limb(hand - (middle - hand) * 0.2f, middle - Vector3.Normalize(middle - hand) * 17, 3, 2.4f), Wood);
        model.Add("held", Upright(Ring(default, 16, 2.8f)), Gold);
        // The glint is a slanting band about 3.7 wide; its middle line runs where the offsets in x
        // and y add up to -6, to the lower left of the lens's middle.
        model.Add("held", Upright(Drum(default, 15, 2, 0.8f)), (p, _) => MathF.Abs(p.X - middle.X + p.Y - middle.Y + 6) < 2.6f ? Cream : Glaze.Of(0x7AB8D8, 0xBCE6F6, 0xF0FCFF, 0.8f));
    }

    /// <summary>A golden coin with a star, in the lifted right paw.</summary>
    public static void Coin(Model model, int side, Vector3 paw)
    {
        if (side < 0) return;
        var middle = V(50, 70, 12);
        Form Upright(Form form) => form.Turn(default, MathF.PI / 2, 0, 0).Move(middle);
        model.Add("held", Upright(Drum(default, 17, 5, 2)), (p, _) =>
        {
            // Atan2 gets x first, so the angle starts at the top and one of the five points, 10.2
            // from the middle, aims up; the notches lie at 4.6.
            float x = p.X - middle.X, y = p.Y - middle.Y, far = MathF.Sqrt(x * x + y * y), star = 7.4f + 2.8f * MathF.Cos((MathF.Atan2(x, y)) * 5);
            return Glaze.Mix(Gold, Cream, Step(star + 0.4f, star - 0.4f, far));
        });
        model.Add("held", Upright(Ring(V(0, 1, 0), 16, 1.9f)), Glaze.Of(0xA85A1E, 0xF2A030, 0xFFD66A, 0.5f));
    }

    /// <summary>Toes that hold on to an edge, on paws that lie on it to both sides.</summary>
    public static void Toes(Model model, int side, Vector3 paw)
    {
        var fur = Figures.Furs.Orange;
        for (var i = -1; i <= 1; i++) model.Add($"hand{side}", Limb(paw + V(side * 3, i * 4.2f - 1.2f, 4), paw + V(side * -4, i * 4.2f - 1.2f, 5), 2.7f, 2.7f), fur);
    }
}
