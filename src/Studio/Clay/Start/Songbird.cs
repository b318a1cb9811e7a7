/*
 * Builds the whole bird as a new model on each call of Build, from the wing tips, the roll and the
 * two switches of the record. Build adds body, tail, legs and scarf itself, calls Wing once per
 * side and Head once, and Pencil only if Writes is set. The front faces +z. The wings stretch from
 * fixed shoulders to the given tips, and the pencil is placed from LeftWing, so moving that tip
 * moves both.
 */
using static Studio.Clay.Forms;

namespace Studio.Clay.Start;

/// <summary>Pellowind all of clay, so that it can fly and be drawn at any size. Same measures as the other figures.</summary>
/// <param name="LeftWing">Where the wing's tip is.</param>
/// <param name="Tucked">The feet are drawn up, as in flight.</param>
/// <param name="Writes">He holds a pencil.</param>
sealed record Songbird(Vector3 LeftWing, Vector3 RightWing, float Roll = 0, bool Tucked = false, bool Writes = false)
{
    static readonly Glaze
        Fur = Glaze.Of(0xF98A45, 0xFFC62E, 0xFFE758, 0.06f), Belly = Glaze.Of(0xF7A45A, 0xFFE08A, 0xFFF6C4), Orange = Glaze.Of(0xE8442E, 0xFF7A35, 0xFFA25C, 0.2f),
        Eye = Glaze.Of(0x1C1318, 0x35282E, 0x6D5C62, 0.6f), Denim = Glaze.Of(0x33508F, 0x5B8DD9, 0x94BBF0);

    public Model Build()
    {
        var model = new Model { CornerReach = 7, ShadowSharpness = 3.5f, Fine = 0.25f };
        // The belly is an ellipse around y = 22 with half axes of about 13.8 and 15.5, the roots
        // of 190 and 240; the step over z keeps it off the back.
        model.Add(Join(6, Limb(V(0, 21, 0), V(0, 44, 0), 21.5f, 14), Egg(V(0, 20, 1), V(23, 16, 21.5f))), (p, _) =>
            Glaze.Mix(Fur, Belly, Step(1.08f, 0.86f, MathF.Sqrt(p.X * p.X / 190 + (p.Y - 22) * (p.Y - 22) / 240)) * Step(2, 8, p.Z)));
        model.Add(Join(3, Limb(V(0, 23, -18), V(-5, 33, -30), 6, 3), Limb(V(0, 23, -18), V(5, 33, -30), 6, 3), Limb(V(0, 23, -18), V(0, 36, -32), 6, 3)), Fur);
        foreach (var side in (int[])[-1, 1])
        {
            Vector3 foot = Tucked ? V(side * 10, 3, 9) : V(side * 10, 4, 3), toes = Tucked ? V(0, -5, 3) : V(0, -2, 7);
            model.Add(Limb(V(side * 9.5f, 13, 2), foot, 3.2f, 2.7f), Orange);
            foreach (var x in (float[])[-5, 0, 5]) model.Add(Limb(foot + V(0, -1.6f, -1), foot + V(x, 0, x == 0 ? 1.5f : 0) + toes, 2.5f, 2.3f), Orange);
            Wing(model, side);
        }
        model.Add(Ring(V(0, 45.5f, 0.5f), 15, 3.8f, 1.1f).Turn(V(0, 45, 0), 0.16f, 0, 0), Denim);
        var knot = V(0, 41, 18.5f);
        model.Add(Join(1.5f, Limb(knot, knot + V(-7.5f, -7.5f, 2), 2.4f, 3.6f), Limb(knot, knot + V(7, -8, 2), 2.4f, 3.6f)), Denim);
        model.Add(Egg(knot + V(0, 0.4f, 1.4f), V(4, 3.5f, 3.1f)), Denim);
        Head(model);
        if (Writes) Pencil(model);
        return model;
    }

    void Pencil(Model model)
    {
        Glaze coral = Glaze.Of(0xA93A44, 0xF2684A, 0xFF9A7C, 0.2f), gold = Glaze.Of(0xC9782A, 0xFFC94A, 0xFFEE9A, 0.5f), wood = Glaze.Of(0xD9A06E, 0xFFF0D4, 0xFFFDF4);
        Vector3 tip = LeftWing + V(-4, -24, 10), end = LeftWing + V(0, 28, 5), way = Vector3.Normalize(end - tip);
        model.Add(Limb(tip + way * 13, end - way * 7, 5.4f, 5.4f), (p, _) => Vector3.Dot(p - tip, way) < 12 ? wood : Vector3.Dot(end - p, way) < 8 ? gold : coral);
        model.Add(Limb(tip, tip + way * 11, 1, 5), (p, _) => Vector3.Dot(p - tip, way) < 3 ? Eye : wood);
        model.Add(Limb(end - way * 5, end, 5.2f, 5), Glaze.Of(0xD9688E, 0xFF9AB4, 0xFFD0DC));
    }

    /// <summary>Flat, with three feathers.</summary>
    void Wing(Model model, int side)
    {
        var shoulder = V(side * 17, 39, 0);
        var tip = side < 0 ? LeftWing : RightWing;
        var way = Vector3.Normalize(tip - shoulder);
        // The cross product alone would point down for one spread wing and up for the other; times
        // side it points down for both. The tip must not lie on the shoulder or straight along z
        // from it, which would leave a zero vector to normalize.
        var down = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ)) * side;
        var length = (tip - shoulder).Length();
        var middle = shoulder + way * length * 0.52f;
        var thick = Join(5, Limb(shoulder, middle, 8.5f, 11), Limb(middle, tip, 10, 4.6f),
            Limb(middle + down * 2, tip + down * 7.5f - way * 5, 8, 4.2f), Limb(middle + down * 4, tip + down * 14 - way * 12, 7, 4));
        var at = thick.At;
        // Squeezes the wing along z: a point 10 from its middle is measured as if 15.5 away, so
        // the wing gets 1.55 times thinner. That makes the field steeper too, and dividing by 1.5
        // brings it back to nearly a true distance.
        model.Add(thick with { At = p => at(new(p.X, p.Y, (p.Z - middle.Z) * 1.55f + middle.Z)) / 1.5f },
            (p, _) => Glaze.Mix(Fur, Glaze.Of(0xF2702E, 0xFFA62A, 0xFFD24A), Step(length * 0.7f, length * 1.05f, Vector3.Dot(p - shoulder, way))));
    }

    void Head(Model model)
    {
        var center = V(0, 86.6f, 0);
        // Head shapes are given around the head's middle; turning after the move, about a point at
        // y = 52, tilts the head on the neck instead of spinning it in place.
        void Add(Form form, Paint paint) => model.Add(form.Move(center).Turn(V(0, 52, 0), 0, 0, Roll), paint);
        void Plain(Form form, Glaze glaze) => Add(form, (_, _) => glaze);
        Plain(Join(14, Egg(V(0, 0, 0), V(42, 38, 38)), Egg(V(0, -12, 0), V(44, 28, 36))), Fur);
        Plain(Join(5, Limb(V(0, 33, 0), V(2, 48, 0), 6.4f, 3.6f), Limb(V(-3, 33, 0), V(-12, 44, 0), 5.4f, 3.2f), Limb(V(4, 33, 0), V(14, 43, 0), 5.4f, 3.2f)), Fur);
        // Keeps what lies above y = -1.2, and the lower beak what lies below -7; the dark egg
        // after them fills the open mouth between.
        Plain(Egg(V(0, 0.5f, 36), V(12.5f, 8, 13)).Keep(p => -p.Y - 1.2f, 2), Orange);
        Plain(Egg(V(0, -8.5f, 33), V(10.4f, 9, 10.5f)).Keep(p => p.Y + 7, 1.6f), Orange);
        Plain(Egg(V(0, -4.5f, 33), V(10.6f, 7, 9.2f)), Glaze.Of(0x7A1730, 0xA5283F, 0xC9485A, 0));
        Plain(Egg(V(0, -8.2f, 35), V(6, 3.4f, 7.4f)), Glaze.Of(0xF26A86, 0xFF98A8, 0xFFC0C8, 0.2f));
        foreach (var side in (int[])[-1, 1])
        {
            Plain(Egg(V(side * 28, -7, 27), V(9, 5, 4)), Glaze.Of(0xF2685A, 0xFF9866, 0xFFB878));
            Plain(Limb(V(side * 18.5f, 4, 33.2f), V(side * 18.5f, 9.5f, 32.2f), 4.1f, 4.1f), Eye);
            // The shift of -1.2 is not multiplied by side, so both glints sit on the same side of
            // their eyes.
            Plain(Ball(V(side * 18.5f - 1.2f, 10.2f, 35.4f), 1.55f), Glaze.Of(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0));
        }
    }
}
