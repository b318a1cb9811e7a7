/*
 * Builds the showpieces: a piano, a statue, a lucky cat, a doll, a snow globe and a sack or bale.
 * Solid parts are forms with one glaze, while fine detail such as a face, a flower or a snowy
 * scene is painted by functions that choose a glaze for each point of a plain body. In those
 * functions the first test that fits wins, so their order is the order of layers, topmost first.
 * The pieces go into the carpenter's model; the cat alone is put together in a model of its own
 * and then copied over in its final size.
 */
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

sealed partial class Carpenter
{
    /// <summary>An upright one, with its stool: the dark lacquer tells it from all that is white around it.</summary>
    void Piano()
    {
        var lacquer = Glaze.Of(0x1E1830, 0x3B3454, 0x7D769C, 0.7f);
        // Everything hangs on these three: back is the middle of the case, which is 28 deep, so
        // front lies 1 before its face. The stool alone is placed from deep.
        float half = wide - 4, back = 16 - deep, front = back + 15;
        Add(Box(V(back, 46, 0), V(28, 90, 2 * half), 3), lacquer);
        Add(Box(V(back, 92, 0), V(33, 5, 2 * half + 4), 2), lacquer);
        Add(Box(V(front + 12, 33, 0), V(34, 9, 2 * half), 2.5f), lacquer);
        foreach (var side in (int[])[-1, 1])
        {
            Add(Box(V(front + 12, 39, side * (half - 3)), V(34, 12, 6), 2), lacquer);
            Add(Limb(V(front + 23, 0, side * (half - 6)), V(front + 23, 30, side * (half - 6)), 3, 4), lacquer);
            Add(Limb(V(front, 62, side * (half - 16)), V(front + 8, 62, side * (half - 16)), 1.8f, 1.8f), Gold);
            Add(Drum(V(front + 8, 69, side * (half - 16)), 2.8f, 14, 1), China);
            Add(Egg(V(front + 8, 80, side * (half - 16)), V(2.6f, 4.6f, 2.6f)), Glow);
        }
        const int Keys = 14;
        // Seven units stay free at either end of the row. With wide = 66.25, half is 62.25 and a
        // key takes 110.5 / 14, about 7.9.
        var key = (2 * half - 14) / Keys;
        for (var i = 0; i < Keys; i++)
        {
            var z = (i + 0.5f - Keys / 2f) * key;
            Add(Box(V(front + 14, 39.5f, z), V(23, 5, key - 0.9f), 1), China);
            // A black key sits on the gap after its white one. Skipping 2 and 6 in each seven
            // leaves the groups of two and three found in an octave, ten black keys in all.
            if (i % 7 is not (2 or 6) && i < Keys - 1) Add(Box(V(front + 9, 43, z + key / 2), V(13, 5, key * 0.55f), 1), Charcoal);
        }
        // Stand and sheet turn around the same point by the same angle; change one alone and the
        // paper leaves its rest.
        Add(Box(V(front + 2, 60, 0), V(3, 20, 40), 1).Turn(V(front, 50, 0), 0, 0, 0.18f), Gold);
        Add(Box(V(front + 4, 61, 0), V(2.4f, 17, 30), 0.8f).Turn(V(front, 50, 0), 0, 0, 0.18f), Paper);
        Add(Drum(V(deep - 12, 21, 0), 13, 7, 3), trim.Cloth);
        Add(Join(2, Limb(V(deep - 12, 4, 0), V(deep - 12, 18, 0), 3, 3), Drum(V(deep - 12, 2.5f, 0), 10, 5, 2)), lacquer);
    }

    /// <summary>A lady in a pleated robe who holds up a bowl of fruit.</summary>
    void MarbleStatue()
    {
        var marble = Glaze.Of(0xA9A4C4, 0xF1EEF6, 0xFFFFFF, 0.35f);
        Add(Box(V(0, 4, 0), V(38, 8, 38), 2), marble);
        Add(Box(V(0, 16, 0), V(30, 20, 30), 2), marble);
        Add(Box(V(0, 27, 0), V(35, 5, 35), 2), marble);
        var robe = Join(5, Limb(V(0, 32, 0), V(0, 62, 0), 13, 8), Limb(V(0, 62, 0), V(0, 78, 0), 8, 9.5f));
        var smooth = robe.At;
        // The wave has no y in it, so the folds run straight down, one about every 10 units of z -
        // x. They move the surface by 0.8 at most, and the added 1 in Radius leaves room for that.
        // F8 is named here because its functions are not imported in this place.
        model.Add(robe with { At = p => (smooth(p) - F8.Sin((p.Z - p.X) * 0.62f) * 0.8f) * 0.8f, Radius = robe.Radius + 1 }, (_, _) => marble);
        Add(Ring(V(0, 65, 0), 8.6f, 1.6f), Gold);
        Add(Join(2, Limb(V(0, 80, -9), V(9, 66, -12), 4, 3), Limb(V(9, 66, -12), V(13, 62, -2), 3, 2.8f)), marble);
        Add(Join(2, Limb(V(0, 80, 8), V(2, 90, 19), 4, 3), Limb(V(2, 90, 19), V(4, 107, 20), 3, 2.8f)), marble);
        Add(Join(1.5f, Limb(V(0, 82, 0), V(0, 88, 0), 4, 4), Ball(V(0, 96, 0), 9.5f), Ball(V(-7, 99, -2), 6), Egg(V(9, 95, 0), V(2.4f, 2, 1.8f))), marble);
        Add(Ring(V(-0.5f, 100.5f, 0), 8.4f, 1.6f).Turn(V(0, 100, 0), 0, 0, 0.25f), Gold);
        Add(Drum(V(4, 111, 20), 10, 4, 1.8f), marble);
        // Four fruits lie in a square at 115 and the one at x = 4 rests on them at 120. All are
        // placed around the bowl's middle, (4, 20).
        foreach (var (x, z, fruit) in new[] { (0f, 15f, Red), (8f, 17f, Mustard), (1f, 24f, Green), (9f, 24f, Red), (4f, 20f, Mustard) }) Add(Ball(V(x, x == 4 ? 120 : 115, z), 5), fruit);
    }

    /// <summary>It beckons guests with one paw and holds its gold coin with the other.</summary>
    void LuckyCat(float size)
    {
        // A separate model lets all parts be laid out at size 1 and scaled together in the last
        // loop. Added to the shared model directly, they would miss that step.
        var cat = new Model();
        cat.Add(Join(3, Egg(V(0, 17, 0), V(15, 17, 16)), Ball(V(1, 41, 0), 15)), China);
        foreach (var side in (int[])[-1, 1])
        {
            cat.Add(Limb(V(0, 50, side * 8), V(0, 60, side * 11), 5.5f, 1.4f), China);
            cat.Add(Limb(V(2.6f, 51, side * 8.4f), V(1.6f, 57, side * 10.4f), 3.4f, 1), Red);
            cat.Add(Egg(V(14.6f, 43, side * 6), V(1.6f, 2.8f, 1.8f)), Charcoal);
            cat.Add(Egg(V(11, 3.5f, side * 9), V(8, 4, 5)), China);
        }
        cat.Add(Egg(V(16, 38.5f, 0), V(1.6f, 1.5f, 2)), Rose);
        cat.Add(Ring(V(0, 28, 0), 11.4f, 2.6f), Red);
        cat.Add(Ball(V(12.6f, 26.5f, 0), 3), Gold);
        cat.Add(Join(2, Limb(V(3, 26, 12), V(7, 36, 20), 4.6f, 4.6f), Limb(V(7, 36, 20), V(8, 49, 20), 4.6f, 5.4f)), China);
        cat.Add(Egg(V(15, 15, -2), V(2.6f, 9, 6)), Gold);
        cat.Add(Limb(V(6, 23, -12), V(16, 17, -7), 4.4f, 4.6f), China);
        foreach (var part in cat.Parts) Add(part.Form.Scale(size), part.Glaze);
    }

    /// <summary>Turned from wood, with a painted kimono.</summary>
    void Doll()
    {
        var skin = Glaze.Of(0xD9976A, 0xFFE0B8, 0xFFF4DE, 0.2f);
        model.Add(Limb(V(0, 4, 0), V(0, 22, 0), 11, 9).Keep(p => 1 - p.Y, 1), (p, _) =>
        {
            // The flower faces the corner between x and z. Since z is a difference of two axes,
            // its square is halved to get true distance. The petals' edge swings between 3 and 6.2
            // five times around, which makes five petals.
            float z = p.Z - p.X, y = p.Y - 12, far = MathF.Sqrt(z * z * 0.5f + y * y), petals = 4.6f + 1.6f * MathF.Cos(MathF.Atan2(y, z) * 5);
            return far < 1.8f ? Mustard : far < petals ? China : MathF.Abs(p.Y - 25) < 2 ? Mustard : trim.Cloth;
        });
        model.Add(Ball(V(0, 38, 0), 13), (p, _) =>
        {
            // seen from the corner between front and side, as all furniture is
            float along = (p.X + p.Z) * 0.707f, aside = (p.Z - p.X) * 0.707f, up = p.Y - 38;
            // Hair comes first and covers the back, the crown and the sides, so the tests below
            // need only look at the face. The fringe dips slightly towards the temples.
            if (along < 2 || up > 6.4f - MathF.Abs(aside) * 0.1f || MathF.Abs(aside) > 10.4f) return Charcoal;
            if (MathF.Abs(MathF.Abs(aside) - 4.4f) < 1.2f && MathF.Abs(up - 1) < 1.8f) return Charcoal;
            if (MathF.Abs(aside) < 1.4f && MathF.Abs(up + 4.6f) < 0.9f) return Red;
            // The cheeks are centred 7 to either side and 3 below the middle. The limits of Step
            // are given in falling order, so the blush is full within 1.6 and gone beyond 2.6.
            return Glaze.Mix(skin, Rose, 0.7f * Step(2.6f, 1.6f, MathF.Sqrt((MathF.Abs(aside) - 7) * (MathF.Abs(aside) - 7) + (up + 3) * (up + 3))));
        });
        Add(Ball(V(0, 51, 0), 5), Charcoal);
        Add(Ring(V(0, 48.6f, 0), 4.4f, 1.3f), trim.Cloth);
    }

    /// <summary>A little house under snow, as one sees it through the glass.</summary>
    void SnowGlobe()
    {
        Add(Join(1, Drum(V(0, 4, 0), 17, 8, 3), Drum(V(0, 10, 0), 13.5f, 6, 2)), trim.Body == Marble ? Walnut : trim.Body);
        Add(Ring(V(0, 13, 0), 12, 1.6f), Gold);
        var middle = V(0, 31, 0);
        var view = FloorView.View(1, 0, 0);
        model.Add(Ball(middle, 21), (p, _) =>
        {
            // The point is measured along the camera's own right and up, so x and y are places in
            // a flat picture that faces the viewer. The house is centred on x = -3.
            float x = Vector3.Dot(p - middle, view.Right), y = Vector3.Dot(p - middle, view.Up), aside = MathF.Abs(x + 3);
            if (y < -8 + 1.4f * MathF.Sin(x * 0.3f)) return Snow;
            if (aside < 6 && y < 0) return MathF.Abs(x + 1) < 1.8f && y < -2 ? Glow : Red;
            // The roof narrows by 1.1 for each unit up. At y = 2 it is 6.8 to each side, of which
            // the part beyond 5 is snow.
            if (aside < 9 - (y - 0) * 1.1f && y is >= 0 and < 8) return y > 4 || aside > 7 - y ? Snow : Walnut;
            if (MathF.Abs(x - 10) < (3 - y) * 0.4f && y < 3) return Leaf;
            // The sky is split into squares of 5 with one flake in each. Random is fed the
            // square's numbers, so all its points agree on the flake. For values from 0 to 1 the
            // middle lies between 0.3 and 0.7 of the square, and with a radius of about 0.22 the
            // flake is not cut at the border.
            float a = MathF.Floor(x / 5), b = MathF.Floor(y / 5), dotX = x / 5 - a - 0.3f - 0.4f * Random(a, b), dotY = y / 5 - b - 0.3f - 0.4f * Random(b, a);
            return dotX * dotX + dotY * dotY < 0.05f ? Snow : Sky;
        });
    }

    static readonly Glaze Snow = Glaze.Of(0xC8CCEC, 0xFFFFFF, 0xFFFFFF, 0.7f), Sky = Glaze.Of(0x5A8CC8, 0x8CC0EC, 0xC8E8FF, 0.8f);

    /// <summary>Rice comes in a bale of straw, flour in a sack.</summary>
    void Sack()
    {
        Glaze straw = Glaze.Of(0xB07A3A, 0xE8C27C, 0xFFEBB4, 0), rope = Glaze.Of(0x8A5424, 0xB8803E, 0xDDAE6A, 0);
        if (isRustic)
        {
            var linen = Glaze.Of(0xC09A78, 0xF4E4CC, 0xFFFAEE, 0);
            model.Add(Join(7, Box(V(0, 15, 0), V(28, 30, 32), 9), Limb(V(0, 28, 0), V(0, 34, 0), 8, 6)), (p, _) =>
            {
                // Adding the distance from the middle line to the height bends the stripes into a
                // V, which reads as an ear of grain. It is painted on the front only, where p.X is
                // over 8.
                float y = p.Y - 15, leaf = MathF.Abs(MathF.Sin((y + MathF.Abs(p.Z)) * 0.75f));
                return p.X > 8 && MathF.Abs(y) < 9 && (MathF.Abs(p.Z) < 0.8f || MathF.Abs(p.Z) < 5 - MathF.Abs(y) * 0.3f && leaf > 0.55f) ? Mustard : linen;
            });
            Add(Limb(V(0, 36, 0), V(0, 43, 0), 5, 10).Keep(p => p.Y - 44, 1), linen);
            Add(Ring(V(0, 36, 0), 6.4f, 1.8f), rope);
            return;
        }
        // The drum is turned around the origin to lie along z and lifted only then; the other way
        // round it would swing off its place. The glaze sees the finished position, hence the 15
        // taken off p.Y before the angle is measured.
        model.Add(Drum(default, 15.5f, 36, 5).Turn(default, MathF.PI / 2, 0, 0).Move(0, 15, 0), (p, _) => Glaze.Mix(straw, rope, 0.4f * Step(0.3f, 0.9f, MathF.Sin(MathF.Atan2(p.X, p.Y - 15) * 26))));
        foreach (var z in (float[])[-11, 0, 11]) Add(Ring(default, 15.4f, 1.2f).Turn(default, MathF.PI / 2, 0, 0).Move(0, 15, z), rope);
        // Two units longer than the bale, so that only a disc shows at either end.
        Add(Drum(default, 9, 38, 2).Turn(default, MathF.PI / 2, 0, 0).Move(0, 15, 0), rope);
    }
}
