/*
 * Assembles one Model from solids described by distance fields, adding each to a named layer with
 * a glaze or a paint function. The constructor adds the head-sized "ghost" and the tail of the
 * species; the caller then adds body, arms, clothes and hat by calling the public methods and
 * takes the result from Model. Clothes are mostly made by growing the torso a little and keeping
 * only a region of it, so how far each piece grows decides what lies on top. Heights are written
 * for a standing figure, and the shared offset up lifts torso, clothes, legs and hats when it
 * sits. Front and OnChest find the chest's surface for things that must lie on it.
 */
using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

/// <summary>
/// Builds a small round body and the clothes on it. Front is +z, 100 units are the width of the face picture. Each limb lies on a
/// layer of its own, hanging down, so that it can be rendered alone.
/// </summary>
sealed class Tailor
{
    public const float Chin = 47, HalfArm = 12.5f;

    public static readonly Glaze
        Linen = Glaze.Of(0xB9ABDF, 0xEFEBF8, 0xFFFFFF),
        Shoe = Glaze.Of(0x3A2530, 0x6B4638, 0x9C7058, 0.3f),
        Charcoal = Glaze.Of(0x2E2440, 0x4B4560, 0x77708F),
        Gold = Glaze.Of(0xE07A22, 0xFFC94A, 0xFFE68C, 0.4f);

    /// <summary>
    /// Kept without the seat's offset, because Front measures it with standing heights. The field
    /// torso is the lifted copy.
    /// </summary>
    static readonly Form Torso = Join(5, Limb(V(0, 20, 0), V(0, 44, 0), 20.5f, 13), Egg(V(0, 19, 1), V(21.5f, 15, 20.5f)));

    readonly Species who;
    readonly bool seated;
    readonly Vector3 up;
    readonly Form torso;

    public Model Model { get; } = new() { CornerReach = 8, ShadowSharpness = 3, Floor = 0 };

    public Tailor(Species who, bool seated)
    {
        this.who = who;
        this.seated = seated;
        // Must be set before torso and TailOf, which both use it.
        up = V(0, seated ? 13.5f : 0, 0);
        torso = Torso.Move(up);
        // Centred one vertical half-size above Chin, so its lower end lies at 47 + 33 - 33 = 47
        // for a standing figure.
        Model.Add("ghost", Egg(V(0, Chin + 33 + up.Y, 2), V(37, 33, 32)), who.Fur);
        TailOf();
    }

    /// <summary>
    /// Keep retains the places where a field is negative: y - p.Y is negative above y. Below is the
    /// mirror image.
    /// </summary>
    static Field Above(float y) => p => y - p.Y;
    static Field Below(float y) => p => p.Y - y;

    /// <summary>How far the chest stands out at a place.</summary>
    static float Front(float x, float y)
    {
        // Walks from z = 30 back towards the body, each time by the distance that the field
        // reports, until it is within 0.05 of the surface. Where x or y misses the torso, the walk
        // ends at z of 0 or less, or after 40 steps. The height is that of a standing figure.
        float z = 30;
        for (var i = 0; i < 40 && z > 0; i++)
        {
            var distance = Torso.At(V(x, y, z))[0];
            if (distance < 0.05f) break;
            z -= distance;
        }
        return z;
    }

    /// <summary>
    /// The height is measured first and lifted afterwards, so callers pass standing heights even
    /// for seated figures. The lift goes straight forward along z, not along the slope of the
    /// chest.
    /// </summary>
    Vector3 OnChest(float x, float y, float lift) => V(x, y + up.Y, Front(x, y) + lift);

    void TailOf()
    {
        var fur = who.Fur;
        // Cat and Tuft share one rope; the tuft itself is added at the end of the method. A
        // species with none of these tails gets null and no "tail" layer.
        Form? tail = who.Tail switch
        {
            Tail.Fox => Join(9, Limb(V(3, 17, -19), V(16, 22, -33), 5, 9), Limb(V(16, 22, -33), V(27, 38, -34), 9, 9.5f), Limb(V(27, 38, -34), V(30, 54, -29), 9, 2)),
            Tail.Cat or Tail.Tuft => Rope(16, 4.3f, t => Bend(t, V(0, 17, -19), V(24, 4, -34), V(46, 14, -32), V(35, 46, -27))),
            Tail.Curl => Rope(12, 2.1f, t => V(4.2f * MathF.Sin(t * 9), 20 + 4.2f * (1 - MathF.Cos(t * 9)), -20 - t * 9)),
            Tail.Bird => Join(3, Limb(V(0, 22, -17), V(-4, 31, -28), 6, 3), Limb(V(0, 22, -17), V(4, 31, -28), 6, 3), Limb(V(0, 22, -17), V(0, 33, -30), 6, 3)),
            Tail.Puff => Ball(V(0, 19, -22), 7.5f),
            Tail.Stub => Ball(V(0, 19, -22), 5.5f),
            _ => null,
        };
        if (tail is not { } form) return;
        // The tip takes the belly colour, with a sine to make the border ragged. Without that
        // wobble the end at (30, 54) gives 54 + 9 - 8 = 55, above 43 and so belly, while the bend
        // at (16, 22) gives 18.8 and stays fur. Subtracting up.Y keeps the border at the same
        // place on a seated figure.
        if (who.Tail == Tail.Fox)
            Model.Add("tail", form.Move(up), (p, _) => Glaze.Mix(fur, who.Belly, Step(41, 43, p.Y - up.Y + 0.3f * p.X - 8 + 1.2f * MathF.Sin(p.X * 1.5f + p.Z))));
        else Model.Add("tail", form.Move(up), fur);
        if (who.Tail == Tail.Tuft) Model.Add("tail", Egg(V(34, 48, -27) + up, V(7.5f, 10, 7.5f)), Glaze.Mix(fur, Furs.Dark, 0.7f));
    }

    /// <summary>
    /// Approximates a curve by straight limbs, each starting where the one before ended. With 16
    /// parts, t goes from 0 to 1 in steps of 1/16; the cast to float prevents integer division.
    /// </summary>
    static Form Rope(int parts, float thick, Func<float, Vector3> path) =>
        Join(0, [.. Enumerable.Range(0, parts).Select(i => Limb(path(i / (float)parts), path((i + 1) / (float)parts), thick, thick))]);

    /// <summary>
    /// A cubic Bézier curve: it starts at a for t = 0, ends at d for t = 1, and is only pulled
    /// towards b and c.
    /// </summary>
    static Vector3 Bend(float t, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var i = 1 - t;
        return i * i * i * a + 3 * i * i * t * b + 3 * i * t * t * c + t * t * t * d;
    }

    /// <summary>The body itself, with what covers its lower part.</summary>
    public void Body(Glaze trousers)
    {
        // Birds wear no trousers: the lower body keeps the fur colour, and Leg returns before it
        // uses the glaze.
        var lower = who.IsBird ? who.Fur : trousers;
        // The belly colour fills the front where x is within 11 of the middle and fades out at 13.
        // Below a height of 22 the lower glaze covers everything, with a soft border up to 23.
        Model.Add(who.IsBird ? "body" : "hips", torso, (p, _) => Glaze.Mix(
            Glaze.Mix(who.Fur, who.Belly, Step(13, 11, MathF.Abs(p.X)) * Step(2, 6, p.Z)), lower, Step(23 + up.Y, 22 + up.Y, p.Y)));
        foreach (var side in (int[])[-1, 1]) Leg(side, trousers);
    }

    void Leg(int side, Glaze trousers)
    {
        // The side becomes part of the name, giving "leg-1" and "leg1", where -1 is the side of
        // negative x. Arms names its layers in the same way.
        var layer = $"leg{side}";
        // A seated figure stretches its feet forward to z = 24; a standing one has them almost
        // under the hips.
        var foot = (seated ? V(side * 11, 10, 24) : V(side * 10, 4, 2)) + up;
        var hip = V(side * 9.5f, 15, 0) + up;
        if (who.IsBird)
        {
            var orange = Glaze.Of(0xE8442E, 0xFF8136, 0xFFA862);
            var heel = foot + V(0, -2, -2);
            Model.Add(layer, Limb(hip, foot, 3, 2.6f), orange);
            Model.Add(layer, Join(3, Limb(heel, foot + V(-5, -2, 7), 2.4f, 2.2f), Limb(heel, foot + V(0, -2, 9), 2.4f, 2.2f), Limb(heel, foot + V(5, -2, 7), 2.4f, 2.2f)), orange);
            return;
        }
        var ankle = foot + V(0, 3, -1.5f);
        // The knee is the middle between hip and ankle, pushed up and forward when seated so that
        // the leg looks bent.
        var knee = (hip + ankle) / 2 + (seated ? V(0, 3, 2) : default);
        Model.Add(layer, Join(3, Limb(hip, knee, 9.5f, 8.6f), Limb(knee, ankle, 8.6f, 7.6f)), trousers);
        // The standing shoe is centred at height 4 with a half-height of 5.6, so it would reach
        // 1.6 below the floor; Keep cuts it to a flat sole at 0. The seated shoe is taller and
        // needs no cut.
        if (seated) Model.Add(layer, Egg(foot + V(0, 1.25f, 2.5f), V(7.6f, 8.5f, 8)), Shoe);
        else Model.Add(layer, Egg(foot + V(side * 0.5f, 0, 2.5f), V(7.8f, 5.6f, 10)).Keep(Above(0), 1.5f), Shoe);
    }

    /// <summary>
    /// Shoulder and wrist are the sleeve's radii at its two ends; bare is how far above the paw's
    /// centre the sleeve stops. Without a cuff no rim is added.
    /// </summary>
    public void Arms(Glaze sleeve, Glaze? cuff = null, float shoulder = 7.2f, float wrist = 7, float bare = 3.2f)
    {
        foreach (var side in (int[])[-1, 1])
        {
            string arm = $"arm{side}", hand = $"hand{side}";
            // The arm hangs straight down in two equal halves: shoulder at 41, elbow at 28.5, paw
            // at 16.
            Vector3 top = V(side * 15.5f, 41, 0), elbow = top - V(0, HalfArm, 0), paw = elbow - V(0, HalfArm, 0);
            // Both halves take the mean radius at the elbow, so the sleeve has no step where the
            // two layers meet. By default the sleeve ends at 16 + 3.2 = 19.2.
            float end = paw.Y + bare, middle = (shoulder + wrist) / 2;
            Model.Add(arm, Limb(top, elbow, shoulder, middle), sleeve);
            Model.Add(hand, Limb(elbow, paw, middle, wrist).Keep(Above(end), 1.4f), sleeve);
            // The rim is cut from a slightly wider limb: it covers 2.2 to either side of end +
            // 1.6, by default 18.6 to 23, and so overlaps the sleeve's edge.
            if (cuff is { } rim) Model.Add(hand, Limb(V(paw.X, end + 9, 0), V(paw.X, end - 3, 0), wrist + 0.8f, wrist + 0.9f).Keep(p => F8.Abs(p.Y - (end + 1.6f)) - 2.2f, 1.2f), rim);
            if (who.IsBird) Model.Add(hand, Limb(paw + V(0, 4, 0), paw - V(0, 5, 0), 5.6f, 3.4f), who.Fur);
            else Model.Add(hand, Egg(paw - V(0, 1.2f, 0), V(6, 6, 6)), who.Fur);
        }
    }

    /// <summary>A shirt down to a height.</summary>
    public void Shirt(Paint cloth, float low = 11, float thick = 1.5f) => Model.Add("body", torso.Grow(thick).Keep(Above(low + up.Y), 2.4f), (p, n) => cloth(p - up, n));

    /// <summary>
    /// Wraps the glaze as a paint that ignores its place. The other overload subtracts up before it
    /// calls the paint, so patterns keep their standing heights when the figure sits.
    /// </summary>
    public void Shirt(Glaze cloth, float low = 11, float thick = 1.5f) => Shirt((_, _) => cloth, low, thick);

    /// <summary>The hem of a knitted piece.</summary>
    public void Hem(Glaze cloth) => Model.Add("body", torso.Cloth(2.2f, 2.2f).Keep(Above(10 + up.Y), 1.4f).Keep(Below(14.5f + up.Y), 1.4f), cloth);

    /// <summary>The quilted rings of a winter coat.</summary>
    public void Quilt(Glaze cloth, Glaze zip)
    {
        var thick = torso.Grow(2.2f);
        var at = thick.At;
        // Taking up to 1.1 off the distance pushes the surface outwards, and the absolute sine
        // makes a ring about every pi / 0.46 = 6.8 units of height. Radius grows by 2 so that the
        // bulges stay inside the form's bound.
        Model.Add("body", (thick with { At = p => at(p) - F8.Abs(F8.Sin((p.Y - up.Y) * 0.46f)) * 1.1f, Radius = thick.Radius + 2 }).Keep(Above(9 + up.Y), 3), cloth);
        Model.Add("body", Limb(OnChest(0, 14, 3.2f), OnChest(0, 36, 3), 1.2f, 1.2f), zip);
    }

    /// <summary>The cook's jacket: a second layer before the chest, with two rows of buttons.</summary>
    public void Jacket(Glaze cloth, Glaze buttons)
    {
        Shirt(cloth, 10.5f, 1.4f);
        // The panel is off centre, with x from -13.5 to 9.5, and -p.Z limits it to the front half.
        Model.Add("body", torso.Cloth(2, 1.3f).Keep(p => F8.Max(F8.Abs(p.X + 2) - 11.5f, -p.Z), 1).Keep(Above(11.5f + up.Y), 1).Keep(Below(41 + up.Y), 1), cloth);
        // Each row has buttons at heights 34.5, 27 and 19.5, the same as in Buttons.
        foreach (var x in (float[])[-8, 4.5f])
            for (var i = 0; i < 3; i++) Model.Add("body", Egg(OnChest(x, 34.5f - i * 7.5f, 2.6f), V(2.1f, 2.1f, 1.6f)), buttons);
    }

    public void Buttons(Glaze color)
    {
        for (var i = 0; i < 3; i++) Model.Add("body", Egg(OnChest(0, 34.5f - i * 7.5f, 2.8f), V(2.2f, 2.2f, 1.7f)), color);
    }

    /// <summary>
    /// The neckline is a V that is only cut in front; behind, the constant 50 lies far outside the
    /// cut. It begins at height 27 and is 6.2 wide to each side at 37, since 10 * 0.62 = 6.2.
    /// </summary>
    public void Vest(Glaze cloth) => Model.Add("body", torso.Cloth(1.8f, 1.6f).Keep(Above(15 + up.Y), 1)
        .Cut(p => F8.Choose(p.Z < 0, 50, F8.Max(F8.Abs(p.X) - (p.Y - (up.Y + 27)) * 0.62f, -p.Z)), 1), cloth);

    public void Overalls(Glaze cloth)
    {
        // Min unites two regions: everything below 24, all round, and a bib in front that is 10.5
        // wide to each side and reaches up to 37.
        Model.Add("body", torso.Grow(2.4f).Keep(Above(8 + up.Y), 2)
            .Keep(p => F8.Min(p.Y - (up.Y + 24), F8.Max(F8.Abs(p.X) - 10.5f, F8.Max(p.Y - (up.Y + 37), -p.Z))), 1.4f), cloth);
        foreach (var side in (int[])[-1, 1])
        {
            // Straps run straight at x = 9 in front. Behind they draw together, from 9 at height
            // 46 to 2.1 at height 23, where the trousers take over.
            Model.Add("body", torso.Cloth(2, 1.6f).Keep(p => F8.Max(F8.Abs(p.X - F8.Choose(p.Z < 0, 9 - (46 + up.Y - p.Y) * 0.3f, 9) * side) - 1.9f, up.Y + 23 - p.Y), 0.8f), cloth);
            Model.Add("body", Ball(OnChest(side * 8, 34.5f, 3), 1.7f), Gold);
        }
    }

    /// <summary>An apron that lies on the body and hangs straight below it, tied behind.</summary>
    public void Apron(Glaze cloth)
    {
        // Heights below 19 are read as 19, so the body's outline at that height is repeated
        // downwards and the cloth hangs straight instead of following the body inwards. The
        // absolute value turns the solid into a shell 1.4 thick, 3.5 outside the torso.
        Form skirt = new(p => F8.Abs(Torso.At(new(p.X, F8.Max(p.Y - up.Y, 19), p.Z)) - 3.5f) - 0.7f, V(0, 16 + up.Y, 8), 36);
        // The second Keep leaves the skirt open behind: cloth remains only where z is more than
        // 0.62 times the distance from the middle.
        Model.Add("body", skirt.Keep(p => F8.Max(8.5f + up.Y - p.Y, p.Y - (up.Y + 27)), 1).Keep(p => F8.Abs(p.X) * 0.62f - p.Z, 2), cloth);
        Form band = new(p => F8.Max(F8.Abs(torso.At(p) - 3.4f) - 1.1f, F8.Abs(p.Y - (up.Y + 26.6f)) - 2.2f) - 0.4f, V(0, 26.6f + up.Y, 0), 26);
        Model.Add("body", band, cloth);
        Bow("body", V(0, 26 + up.Y, -26.5f), cloth, 1.25f);
        foreach (var side in (int[])[-1, 1]) Model.Add("body", Limb(V(0, 25 + up.Y, -26.5f), V(side * 5, 13 + up.Y, -26), 1.4f, 2.2f), cloth);
    }

    /// <summary>A kimono with lapels and a sash; short ones are worn over trousers.</summary>
    public void Robe(Paint cloth, Glaze lapel, Glaze sash, Glaze cord, bool shortened = false)
    {
        float low = shortened ? 14 : 7;
        var robe = Join(5, Torso.Grow(1.8f), Limb(V(0, 24, 0), V(0, 12, 0), 20.5f, shortened ? 21 : 22)).Move(up).Keep(Above(low + up.Y), 1.6f);
        Model.Add("body", robe, (p, n) => cloth(p - up, n));
        // The second lapel is grown further than the first, 1.2 against 0.5, so it lies over it
        // where they cross near height 27. Higher up they part: at 39 their middles are about 6 to
        // either side.
        foreach (var side in (int[])[1, -1])
            Model.Add("body", robe.Grow(side > 0 ? 0.5f : 1.2f).Keep(p =>
                F8.Choose(p.Z < -2, 20, F8.Max(F8.Abs(p.X * side + (p.Y - (up.Y + 27)) * 0.55f - 0.5f) - 2.2f, up.Y + 26 - p.Y)), 0.8f), lapel);
        // Sash and cord grow by 1.8 and 2.6, more than the lapels, so they lie on top of them and
        // hide their lower ends.
        Model.Add("body", robe.Grow(1.8f).Keep(p => F8.Abs(p.Y - (up.Y + 23.5f)) - (shortened ? 2.4f : 4.6f), 1.6f), sash);
        Model.Add("body", robe.Grow(2.6f).Keep(p => F8.Abs(p.Y - (up.Y + 23.5f)) - 0.9f, 0.6f), cord);
        // Only the long robe has the bow behind.
        if (shortened) return;
        foreach (var side in (int[])[-1, 1]) Model.Add("body", Limb(V(0, 25 + up.Y, -25.5f), V(side * 9.5f, 27 + up.Y, -25.5f), 2, 6), sash);
        Model.Add("body", Egg(V(0, 25 + up.Y, -27), V(4, 4.6f, 3.4f)), cord);
    }

    /// <summary>A skirt that widens downwards.</summary>
    public void Skirt(Paint cloth) => Model.Add("body", Join(3, Limb(V(0, 27, 0), V(0, 13, 0), 19, 24)).Move(up).Keep(Above(9 + up.Y), 1.5f).Keep(Below(29 + up.Y), 2), (p, n) => cloth(p - up, n));

    public void Kerchief(Glaze cloth)
    {
        var knot = OnChest(0, 40, 3.5f);
        Model.Add("neck", Ring(V(0, 44.5f + up.Y, 0.5f), 13.6f, 3.4f, 1.1f).Turn(V(0, 44.5f + up.Y, 0), 0.16f, 0, 0), cloth);
        Model.Add("neck", Join(1.5f, Limb(knot, knot + V(-6.5f, -6.5f, 0.6f), 2.2f, 3.1f), Limb(knot, knot + V(6, -7, 0.6f), 2.2f, 3.1f)), cloth);
        Model.Add("neck", Egg(knot + V(0, 0.4f, 1), V(3.7f, 3.1f, 2.8f)), cloth);
        Model.Add("neck", Limb(V(0, 41 + up.Y, -15.5f), V(0, 35 + up.Y, -18.6f), 5.5f, 1.6f), cloth); // the corner that hangs down behind
    }

    public void Scarf(Glaze cloth)
    {
        Model.Add("neck", Ring(V(0, 44 + up.Y, 1), 13.5f, 4.6f).Turn(V(0, 44 + up.Y, 0), 0.18f, 0, 0), cloth);
        // The hanging end takes its starting depth from a lower place, where the chest stands out
        // further, so that the straight limb does not sink into it. Stripes appear only below 28,
        // towards the cut at 22.5.
        Model.Add("neck", Limb(OnChest(7, 40, 3) with { Z = Front(8, 34) + 3 }, OnChest(9, 25, 3.4f), 4, 4.4f).Keep(Above(22.5f + up.Y), 1),
            (p, _) => Glaze.Mix(cloth, Glaze.Mix(cloth, Linen, 0.75f), Step(0.2f, 0.5f, MathF.Sin((p.Y - up.Y) * 1.1f)) * Step(28 + up.Y, 27 + up.Y, p.Y)));
    }

    public void BowTie(Glaze cloth) => Bow("body", OnChest(0, 40.5f, 3.5f), cloth, 1);

    /// <summary>
    /// Size scales offsets and radii alike, so the bow keeps its shape. Each wing would reach 6.8 +
    /// 4.3 = 11.1 from the middle, but is cut flat at 8.6. The layer decides with which part of the
    /// figure the bow is rendered.
    /// </summary>
    void Bow(string layer, Vector3 at, Glaze cloth, float size)
    {
        foreach (var side in (int[])[-1, 1])
            Model.Add(layer, Limb(at, at + V(side * 6.8f, 0, 0) * size, 1.5f * size, 4.3f * size).Keep(p => F8.Abs(p.X - at.X) - 8.6f * size, 1.5f), cloth);
        Model.Add(layer, Egg(at + V(0, 0, 1.4f) * size, V(2.7f, 3, 2.6f) * size), cloth);
    }

    // ---- hats

    Vector3 Crown => V(0, Chin + 93.5f - who.Top * 100 + up.Y, -2);

    void Hat(Form form, Glaze glaze) => Model.Add("hat", form, glaze);

    public void Toque()
    {
        var size = who.HatSize;
        var at = Crown;
        // Nine puffs, 40 degrees apart, stand in a circle; they are joined with a flat egg that
        // fills the middle.
        var puffs = Enumerable.Range(0, 9).Select(i => MathF.SinCos(i * MathF.Tau / 9 + 0.3f)).Select(a => Egg(at + V(a.Sin * 13.5f, 21.5f, a.Cos * 13.5f) * size, V(9, 10, 9) * size));
        Hat(Drum(at + V(0, 5, 0) * size, 16.5f * size, 19 * size, 3 * size), Linen);
        Hat(Join(2.2f * size, [.. puffs, Egg(at + V(0, 26, 0) * size, V(16, 9, 16) * size)]), Linen);
    }

    public void StrawHat(Glaze band)
    {
        var radius = 22 * who.HatSize;
        var at = Crown + V(0, -1, 0);
        var straw = Glaze.Of(0xC98A4A, 0xF2CF8A, 0xFFE9B8);
        // On the sides the height makes the woven rings. On flat parts the height hardly changes,
        // so where the normal points up the distance from the axis is added to carry the rings on.
        Model.Add("hat", Join(2, Drum(at + V(0, 1, 0), radius + 6, 2.6f, 1.2f), Egg(at + V(0, 3, 0), V(radius - 6, 15, radius - 6)).Keep(Above(at.Y), 1)),
            (p, n) => Glaze.Mix(straw, Glaze.Of(0xD9A050), 0.35f * Step(0.2f, 0.9f, MathF.Sin(p.Y * 2.4f + (n.Y > 0.8f ? MathF.Sqrt(p.X * p.X + p.Z * p.Z) * 2 : 0)))));
        Hat(Drum(at + V(0, 5, 0), radius - 5.2f, 4, 1), band);
    }

    public void Beret(Glaze cloth)
    {
        var at = Crown + V(3, 2.5f, 0);
        Hat(Egg(at, V(23, 8.5f, 21)).Turn(at, 0, 0, -0.2f), cloth);
        // The band sits on Crown itself and not on at, so it stays centred on the head while the
        // cloth is shifted and tilted.
        Hat(Drum(Crown + V(0, -2.5f, 0), 17.5f, 5, 2), cloth);
        Hat(Limb(at + V(0, 7, 0), at + V(1.5f, 11.5f, 0), 1.6f, 1.2f), cloth);
    }

    /// <summary>A knitted cap; a long one hangs over as a night cap.</summary>
    public void WoolCap(Glaze cloth, bool night = false)
    {
        var at = Crown;
        Model.Add("hat", Egg(at + V(0, -2, 0), V(20, 17, 20)).Keep(Above(at.Y), 1), (p, _) => Glaze.Mix(cloth, Linen, Step(0.3f, 0.7f, MathF.Sin((p.Y - at.Y) * 0.8f - 2))));
        Hat(Drum(at, 21, 7, 3), Linen);
        if (night) Hat(Join(4, Limb(at + V(0, 12, 0), at + V(15, 17, 0), 9, 6), Limb(at + V(15, 17, 0), at + V(25, 6, 2), 6, 3)), cloth);
        // The bobble follows the cap: at the end of the hanging tip for the night cap, otherwise
        // on top.
        Hat(Ball(night ? at + V(26, 2, 2) : at + V(0, 18, 0), 6), Linen);
    }

    public void PeakedCap(Glaze cloth, Glaze brim)
    {
        var at = Crown + V(0, -4, 0);
        Hat(Egg(at, V(22, 17, 22)).Keep(Above(at.Y + 1), 1), cloth);
        Hat(Egg(at + V(0, 1, 21), V(16, 2.4f, 15)).Turn(at + V(0, 1, 18), 0.16f, 0, 0), brim);
        Hat(Ball(at + V(0, 17, 0), 2.2f), brim);
    }

    public void SailorCap(Glaze band)
    {
        var at = Crown;
        Hat(Drum(at + V(0, 8, 0), 20, 7, 3.4f), Linen);
        Hat(Drum(at + V(0, 1.5f, 0), 16.5f, 8, 1.5f), band);
    }

    public void RainHat(Glaze cloth)
    {
        var at = Crown + V(0, -3, 0);
        Hat(Join(4, Egg(at, V(20, 17, 20)).Keep(Above(at.Y), 1), Drum(at + V(0, 1, 0), 28, 3.4f, 1.6f)), cloth);
    }

    public void PartyHat(Glaze cloth, Glaze dots)
    {
        var at = Crown + V(0, -2, 0);
        // Height plus angle gives a spiral that climbs once in about 12.6 units. The jump of a
        // full turn in Atan2 behind the head does not show, because the sine repeats there.
        Model.Add("hat", Limb(at, at + V(0, 31, 0), 14, 1.6f).Keep(Above(at.Y), 1), (p, _) => Glaze.Mix(cloth, dots, Step(0.1f, 0.3f, MathF.Sin((p.Y - at.Y) * 0.5f + MathF.Atan2(p.X, p.Z)))));
        Hat(Ball(at + V(0, 33, 0), 5), Gold);
    }

    public void Crest(Glaze gold)
    {
        var at = Crown + V(0, 1, 0);
        Hat(Drum(at + V(0, 2, 0), 17, 8, 2), gold);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
            Hat(Limb(at + V(sin * 15.5f, 5, cos * 15.5f), at + V(sin * 17.5f, 15, cos * 17.5f), 4, 1.5f), gold);
        }
    }

    /// <summary>A twisted towel around the head.</summary>
    public void HeadBand(Glaze cloth, bool knotted)
    {
        var at = Crown + V(0, -7, 0);
        // Twelve stripes, a whole number, so the pattern closes behind the head; the small share
        // of the height slants them like a twist.
        Model.Add("hat", Ring(at, 26 * who.HatSize, 3.6f), (p, _) => Glaze.Mix(Linen, cloth, Step(0.2f, 0.6f, MathF.Sin(MathF.Atan2(p.X, p.Z) * 12 + p.Y * 0.5f))));
        if (knotted) Hat(Join(1, Limb(at + V(15, 3, 21), at + V(23, 11, 23), 2.5f, 4), Limb(at + V(15, 3, 21), at + V(10, 12, 25), 2.5f, 4)), Linen);
    }

    public void HairBow(Glaze cloth) => Bow("hat", Crown + V(12, 4, 10), cloth, 1.7f);
}
