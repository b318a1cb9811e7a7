using static Studio.Clay.Forms;

namespace Studio.Clay.Dishes;

sealed partial class Helping
{
    static readonly Dictionary<string, Action<Helping>> Menu = new()
    {
        ["grilledfish"] = plate =>
        {
            var at = V(-6, 8, 0);
            var fish = Join(5, Egg(at, V(33, 10, 15)), Limb(at + V(28, 0, 0), at + V(41, 0, -9), 4, 5), Limb(at + V(28, 0, 0), at + V(41, 0, 9), 4, 5)).Turn(at, 0, 0.2f, 0);
            plate.Put(fish, (p, n) => MathF.Abs(p.X + 23) < 1.1f || p.X is > -14 and < 24 && MathF.Abs(MathF.Sin((p.X + p.Z * 0.5f) * 0.36f)) < 0.24f ? Dark : n.Y > 0.55f ? Toast : Silver);
            plate.Blob(V(-31, 13, 8), 2.6f, 2.2f, 2.6f, Mozzarella).Blob(V(-31.6f, 14.4f, 9), 1.4f, 1.2f, 1.4f, Dark);
            plate.Blob(V(28, 6, 22), 9, 8, 8, Mozzarella).FruitSlice(V(10, 7, 24), 9, Lemon, Lemon).Leaf(V(-12, 4, 22), 11, 0.3f, Green);
        },
        ["teabowl"] = bowl =>
        {
            bowl.Rice(Mozzarella).Blob(V(-10, 13, 6), 13, 5, 8, Salmon).Blob(V(-6, 15, 12), 8, 4, 6, Salmon);
            for (var i = 0; i < 6; i++) bowl.Cube(V(12 + i * 2.4f, 16 - i, 2 + i % 3 * 5), V(2.2f, 1.6f, 13), Dark, i * 0.7f, 0.2f);
            bowl.Strew(Green, 14, 30, 16, 1.8f).Strew(Gold, 10, 32, 16, 2);
        },
        ["tempurabowl"] = bowl =>
        {
            bowl.Rice(Mozzarella, 12).Put(Egg(V(-22, 14, 10), V(13, 6, 10)), Green);
            foreach (var (x, lean) in new[] { (-6f, -0.22f), (12, -0.05f) })
            {
                var (foot, head) = (V(x, 13, 18), V(x + 6 + lean * 20, 30, -14));
                bowl.Put(Join(2.5f, [Limb(foot, head, 8, 6.4f), .. Enumerable.Range(0, 12).Select(i => Ball(Vector3.Lerp(foot, head, i / 11f) + Around(i * 2.4f, 6.6f, 0), 3))]), Gold);
                foreach (var side in (int[])[-1, 1]) bowl.Put(Limb(head + V(0, 4, 0), head + V(side * 6, 13, -2), 3, 4.4f), Red);
            }
            bowl.Blob(V(27, 14, 8), 10, 6, 9, Mozzarella).Blob(V(27, 18, 9), 5.6f, 4, 5.2f, Yolk);
        },
        ["mushroomrice"] = bowl =>
        {
            bowl.Rice(Toast, 17);
            foreach (var (x, z, turn) in new[] { (-16f, 6f, 0.3f), (4, 12, -0.4f), (18, 2, 0.2f), (-2, -6, 0f) })
            {
                var at = V(x, 20 - MathF.Abs(x) * 0.2f, z);
                bowl.Put(Join(2, Egg(at + V(0, 4, 0), V(9, 5, 4)), Limb(at, at + V(0, -6, 1), 2.6f, 3)).Turn(at, 0.5f, turn, turn), Mushroom);
            }
            bowl.Strew(Orange, 12, 32, 18, 2.8f).Strew(Green, 9, 30, 19, 2);
        },
        ["eggrice"] = bowl => bowl.Rice(Mozzarella).Blob(V(0, 13, 4), 21, 5, 15, Cream).Blob(V(0, 17, 5), 11.5f, 8, 10.5f, Yolk).Strew(Green, 14, 34, 14, 1.8f),
        ["peasrisotto"] = bowl => bowl.Rice(Cheese, 14).Strew(PaleGreen, 30, 33, 15, 3.6f).Leaf(V(0, 18, 4), 9, 0.5f, Green).Leaf(V(6, 18, 8), 8, 2.3f, Green),
        ["gyoza"] = plate =>
        {
            for (var i = 0; i < 5; i++)
            {
                var at = V(-27 + i * 13.5f, 8, i % 2 * 1.5f);
                var fold = Join(2, [Egg(at, V(7.4f, 8.6f, 19)), .. Enumerable.Range(-2, 5).Select(k => Ball(at + V(2.5f, 8.2f - k * k * 0.8f, k * 6), 2.6f))]);
                plate.Put(fold.Turn(at, 0, 0, 0.25f), (_, n) => Glaze.Mix(Cream, Toast, Step(0.5f, 0.85f, n.Y)));
            }
            plate.Leaf(V(30, 4, 25), 9, 0.4f, Green).Leaf(V(22, 4, 27), 8, -0.5f, Green);
        },
        ["gingerpork"] = plate =>
        {
            foreach (var (x, z) in new[] { (-20f, -12f), (-6, -16), (9, -16), (22, -12) }) plate.Blob(V(x, 10, z), 12, 13, 9, PaleGreen);
            plate.Blob(V(33, 8, 4), 8, 8, 8, Tomato);
            for (var i = 0; i < 5; i++)
            {
                var at = V(-24 + i * 12, 10, 6 + i % 2 * 3);
                plate.Put(Box(at, V(15, 5, 27), 2.4f).Turn(at, 0.35f, 0.25f - i * 0.12f, 0.45f), (_, n) => n.Z > 0.75f ? Clam : Brown);
            }
            plate.Strew(Gold, 16, 25, 17, 1.8f, 12);
        },
        ["orangejelly"] = plate =>
        {
            foreach (var (x, z, turn) in new[] { (-20f, 4f, 0.2f), (21, 6, -0.3f), (0, -14, 0f) })
            {
                var at = V(x, 14, z);
                plate.Put(Ball(at, 17).Keep(p => p.Y - at.Y, 0.6f), (p, _) => p.Y > at.Y - 1 && (p - at).Length() < 14.6f ? Syrup : Orange);
                plate.Disc(at + V(0, 0.5f, 0), 14.4f, 2.6f, Glaze.Mix(Syrup, Orange, 0.4f)).Blob(at + V(0, 5, 0), 6.5f, 5, 6.5f, Mozzarella).Blob(at + V(0, 10, 1), 3, 3, 3, Red);
            }
        },
        ["crabpot"] = pot =>
        {
            pot.Disc(V(0, 0, 0), 43, 6, Clam);
            for (var i = 0; i < 4; i++)
                foreach (var side in (int[])[-1, 1])
                    pot.Put(Join(1.5f, Limb(V(side * 8, 12, -4 + i * 3), V(side * (24 + i * 2), 20 - i * 3, -12 + i * 9), 4, 3), Limb(V(side * (24 + i * 2), 20 - i * 3, -12 + i * 9), V(side * 38, 6, -8 + i * 9), 3, 1.4f)), Red);
            pot.Put(Egg(V(0, 13, -2), V(18, 11, 13)), Red).Blob(V(-6, 24, 6), 2.5f, 4, 2.5f, Dark).Blob(V(6, 24, 6), 2.5f, 4, 2.5f, Dark);
            pot.Cube(V(-18, 7, 19), V(12, 9, 9), Mozzarella, 0.3f).Cube(V(19, 7, 18), V(12, 9, 9), Mozzarella, -0.3f).Leaf(V(0, 7, 22), 12, 0.1f, Green).Leaf(V(-32, 6, 6), 10, 1.2f, PaleGreen).Leaf(V(32, 6, 6), 10, 1.9f, PaleGreen);
        },
        ["fishsoup"] = pot => pot.Disc(V(0, 0, 0), 43, 6, Cream).Blob(V(-12, 7, 4), 17, 8, 9, Salmon).Blob(V(14, 7, -2), 15, 8, 9, Salmon).Strew(Mozzarella, 8, 34, 6, 5, 4).Strew(Green, 16, 36, 8, 2.2f, 4),
        ["goldenchestnuts"] = plate =>
        {
            foreach (var (x, z) in new[] { (-19f, 4f), (19, 4), (0, 15), (0, -10) })
                plate.Put(Join(3, Egg(V(x, 8, z), V(17, 10, 13)), Egg(V(x + 5, 12, z), V(9, 7, 9))), Gold).Blob(V(x, 19, z), 9, 8, 8, Brown).Blob(V(x, 14.5f, z + 1), 8.6f, 4, 7.6f, Clam);
        },
        ["caprese"] = plate =>
        {
            for (var i = 0; i < 7; i++) plate.Disc(V(-33 + i * 11, 11, 2), i % 2 == 0 ? 17 : 15.5f, 6, i % 2 == 0 ? Tomato : Mozzarella, -0.75f, 0.3f);
            for (var i = 0; i < 4; i++) plate.Leaf(V(-24 + i * 16, 14, 17), 9, 0.3f + i, Green);
        },
        ["bruschetta"] = plate =>
        {
            foreach (var (x, z, turn) in new[] { (-22f, -2f, 0.2f), (20, -4, -0.2f), (0, 14, 0.05f) })
            {
                var at = V(x, 6, z);
                plate.Put(Egg(at, V(21, 8, 14)).Keep(p => F8.Abs(p.Y - 6) - 4, 1.4f).Turn(at, 0, turn, 0), (p, n) => n.Y > 0.6f ? Cream : Toast);
                for (var i = 0; i < 9; i++) plate.Cube(V(x - 11 + i * 2.8f, 12 + i % 3, z + i * 5 % 11 - 5), V(6, 5, 6), Tomato, i);
                plate.Leaf(V(x, 17, z + 3), 6.5f, turn + 0.4f, Green);
            }
        },
        ["pizza"] = plate =>
        {
            plate.Put(Drum(V(0, 5, 2), 42, 5, 2.2f), Toast).Put(Ring(V(0, 7, 2), 39, 4.4f), (p, _) => Glaze.Mix(Toast, Brown, Step(0.7f, 1, MathF.Sin(p.X * 0.3f) * MathF.Cos(p.Z * 0.4f)))).Disc(V(0, 7.4f, 2), 36, 3, Tomato);
            for (var i = 0; i < 8; i++) plate.Blob(Around(i * 2.4f, 7 + i * 3.2f, 9) + V(0, 0, 2), 8, 2.8f, 7, Mozzarella);
            for (var i = 0; i < 5; i++) plate.Leaf(Around(i * 1.26f + 0.5f, 17, 12) + V(0, 0, 2), 8, i * 1.7f, Green);
        },
        ["lemonpasta"] = plate => plate.Noodles().FruitSlice(V(-13, 22, 4), 13, Lemon, Lemon, 0.4f).FruitSlice(V(11, 23, 0), 13, Lemon, Lemon, -0.4f).Leaf(V(0, 25, 14), 8, 0.3f, Green).Leaf(V(8, 23, 15), 7, 2, Green),
        ["carbonara"] = plate =>
        {
            plate.Noodles();
            for (var i = 0; i < 9; i++) plate.Cube(Around(i * 2.4f, 14 + i * 1.7f, 21 - i * 1.1f), V(9, 4, 6), i % 3 == 0 ? Clam : Bacon, i);
            plate.Blob(V(0, 21, 1), 15, 5, 13, Cream).Blob(V(0, 25.5f, 2), 9.4f, 7, 9, Yolk).Strew(Dark, 14, 28, 25, 0.9f, 10);
        },
        ["vongole"] = plate =>
        {
            plate.Noodles();
            foreach (var (x, z, turn) in new[] { (-23f, 8f, 0.5f), (22, 10, -0.5f), (0, 22, 0f), (10, -6, 0.4f), (-10, -7, -0.3f) })
            {
                var at = V(x, 21 - MathF.Abs(x) * 0.3f - Math.Max(z, 0) * 0.3f, z);
                Form Half(float hollow, float open) => Egg(at, V(11, 6.5f, 9)).Cut(Egg(at + V(0, hollow, 0), V(9.4f, 6, 7.6f)).At, 0.6f).Turn(at + V(0, 0, -8), open, 0, 0).Turn(at, 0, turn, 0);
                plate.Put(Half(2.4f, 0), Shell).Put(Half(-2.4f, -1.1f), Shell).Blob(at + V(0, 2, 1), 6.5f, 4.4f, 5, Clam);
            }
            plate.Strew(Green, 16, 28, 24, 1.6f, 10);
        },
        ["meatsauce"] = plate => plate.Noodles().Blob(V(0, 18, 1), 21, 8, 19, Sauce).Strew(Sauce, 46, 21, 25, 3.2f, 14).Strew(Cheese, 12, 13, 28, 1.6f, 23).Leaf(V(-4, 28, 4), 8, 0.5f, Green).Leaf(V(5, 28, 5), 7, 2.2f, Green),
        ["stuffedpepper"] = plate =>
        {
            foreach (var (x, z) in new[] { (-19f, 0f), (19, 0), (0, 15) })
                plate.Put(Join(5, Egg(V(x - 7, 9, z), V(11, 10, 13)), Egg(V(x + 7, 9, z), V(11, 10, 13))), Green).Blob(V(x, 15, z), 15, 6, 11, Brown).Blob(V(x, 18, z), 14, 4.6f, 10, Cheese).Put(Limb(V(x - 9, 17, z + 7), V(x - 9, 8, z + 12.5f), 3, 2.4f), Cheese).Put(Limb(V(x + 6, 17, z + 8), V(x + 6, 11, z + 13), 3, 2), Cheese);
        },
        ["minestrone"] = bowl =>
        {
            bowl.Disc(V(0, 0, 0), 43, 6, Tomato);
            for (var i = 0; i < 16; i++) bowl.Cube(Around(i * 2.4f, 4 + i * 2.1f, 6), V(8, 8, 8), (i % 4) switch { 0 => Orange, 1 => PaleGreen, 2 => Cream, _ => Green }, i, 0.3f);
        },
        ["tiramisu"] = plate =>
        {
            for (var i = 0; i < 5; i++) plate.Cube(V(0, 5 + i * 6.4f, 0), V(52, 6.8f, 32), i % 2 == 0 ? Brown : Cream, 0.35f);
            plate.Cube(V(0, 36, 0), V(52, 3.4f, 32), Cocoa, 0.35f).Blob(V(-8, 40, 2), 7, 5, 7, Cream).Blob(V(-8, 45, 2), 3.4f, 3.4f, 3.4f, Cocoa).Leaf(V(2, 40, 4), 7, 0.3f, Green);
        },
        ["grapetart"] = plate =>
        {
            plate.Put(Join(1.5f, [Drum(V(0, 6, 2), 37, 12, 2.5f), .. Enumerable.Range(0, 22).Select(i => Ball(Around(i * MathF.Tau / 22, 37, 9) + V(0, 0, 2), 4.6f))]), Toast).Disc(V(0, 12, 2), 33, 3, Cream);
            for (var i = 0; i < 21; i++) plate.Blob(Around(i * 2.4f, 6.6f * MathF.Sqrt(i), 16) + V(0, 0, 2), 6, 6, 6, Grape);
            plate.Leaf(V(0, 23, 4), 9, 0.4f, Green);
        },
        ["melonham"] = plate =>
        {
            for (var i = 0; i < 3; i++)
            {
                var at = V(-21 + i * 21, 14, 2);
                plate.Put(Ring(at, 17, 8).Keep(p => p.X - at.X, 0.6f).Turn(at, 0, 1.57f, 0).Turn(at, 1.2f, 0, 0), (p, _) => (p - at).Length() > 22.5f ? Green : PaleGreen);
                plate.Put(Ring(at + V(0, 1, 0), 11, 4.4f, 1.6f).Turn(at, 0.3f, 0, 0.5f), (p, _) => MathF.Sin(p.Y * 1.1f + p.X * 0.3f) > 0.7f ? Clam : Ham);
            }
        },
        ["fullcourse"] = plate =>
        {
            var at = V(-5, 14, 0);
            plate.Put(Join(3, Limb(at + V(-14, -1, 0), at + V(-38, 14, -3), 3.6f, 3), Ball(at + V(-41, 13, 0), 4.6f), Ball(at + V(-38, 18, -4), 4.6f)), Mozzarella);
            plate.Put(Join(6, Egg(at, V(21, 14, 16)), Egg(at + V(-14, 2, 0), V(10, 8, 9))), (p, n) => MathF.Abs(MathF.Sin((p.X + p.Z * 0.4f) * 0.3f)) < 0.16f ? Cocoa : n.Y > 0.8f ? Syrup : Brown);
            foreach (var (x, z) in new[] { (27f, -6f), (33, 3), (24, 3) }) plate.Put(Join(2, Limb(V(x, 4, z), V(x, 10, z), 3, 3.4f), Ball(V(x - 4, 13, z), 5), Ball(V(x + 4, 13, z), 5), Ball(V(x, 16, z), 5)), Green);
            plate.Put(Limb(V(16, 5, 17), V(34, 6, 14), 5, 3), Orange).Put(Limb(V(10, 5, 24), V(28, 6, 23), 5, 3), Orange).Blob(V(-28, 3, 22), 11, 2, 5, Sauce).Blob(V(-12, 3, 27), 7, 2, 4, Sauce).Leaf(V(-3, 28, 5), 9, 0.5f, Green);
        },
        ["strawberrytartine"] = plate =>
        {
            foreach (var (x, z) in new[] { (-20f, -3f), (20, 5) })
            {
                plate.Put(Egg(V(x, 7, z), V(22, 9, 16)).Keep(p => F8.Abs(p.Y - 6) - 4.6f, 1.4f), (_, n) => n.Y > 0.6f ? Cream : Toast).Blob(V(x, 12, z), 17, 4, 11, Mozzarella);
                for (var i = 0; i < 3; i++) plate.Put(Egg(V(x - 10 + i * 10, 17, z + i % 2 * 3), V(6.4f, 5, 8)), (p, _) => MathF.Sin(p.X * 2.2f) * MathF.Sin(p.Z * 2.2f) > 0.8f ? Gold : Red);
                plate.Leaf(V(x + 4, 19, z - 6), 6, 0.7f, Green);
            }
        },
        ["potaufeu"] = pot =>
        {
            pot.Disc(V(0, 0, 0), 43, 6, Gold);
            pot.Put(Limb(V(-30, 8, 4), V(-6, 11, 14), 6.5f, 4), Orange).Put(Limb(V(8, 11, 14), V(31, 8, 3), 5.6f, 5.6f), Bacon).Blob(V(-14, 12, -8), 13, 11, 10, PaleGreen).Blob(V(12, 12, -9), 12, 11, 10, Cheese).Blob(V(0, 8, 23), 8, 6, 6, Brown).Leaf(V(0, 18, 2), 9, 0.4f, Green);
        },
        ["bonbons"] = plate =>
        {
            plate.Cube(V(-20, 10, 0), V(22, 16, 22), Cocoa, 0.3f).Put(Ring(V(-20, 18.5f, 0), 5, 1.8f), Cream);
            plate.Put(Egg(V(21, 9, 0), V(14, 13, 14)).Keep(p => -p.Y, 1), Brown).Put(Limb(V(13, 20, 3), V(28, 19, 5), 1.5f, 1.5f), Cream);
            plate.Put(Join(2, Egg(V(-4, 10, 19), V(10, 9, 9)), Egg(V(5, 10, 19), V(10, 9, 9)), Egg(V(0.5f, 8, 24), V(7, 7, 7))), Red).Blob(V(1, 9, -15), 12, 11, 12, Cream);
        },
        ["croissantsandwich"] = plate =>
        {
            Form Crescent(float high, float thick) => Join(2.5f, [.. Enumerable.Range(-3, 7).Select(i => Egg(V(i * 9.6f, high - MathF.Abs(i) * 0.9f, 10 - i * i * 1.5f), V(8.6f, thick - MathF.Abs(i) * 1.6f, 14 - MathF.Abs(i) * 2)))]);
            plate.Put(Crescent(8, 9), Toast);
            for (var i = -2; i <= 2; i++) plate.Leaf(V(i * 11, 15, 13 - i * i * 2.4f), 12, 1.4f + i * 0.3f, PaleGreen, 0.1f);
            for (var i = -1; i <= 1; i++) plate.Disc(V(i * 14, 19, 16 - i * i * 3), 9.4f, 4, Mozzarella).Disc(V(i * 14, 20, 17 - i * i * 3), 5.4f, 4.4f, Yolk);
            plate.Put(Crescent(27, 11), (_, n) => Glaze.Mix(Toast, Syrup, Step(0.3f, 0.9f, n.Y) * 0.7f));
        },
        ["applegalette"] = plate =>
        {
            plate.Put(Box(V(0, 4, 2), V(66, 5, 56), 2), Cream).Put(Box(V(0, 8, 2), V(36, 5, 32), 2), Syrup);
            foreach (var side in (int[])[-1, 1])
                plate.Put(Box(V(side * 26, 9, 2), V(20, 3.6f, 54), 1.7f).Turn(V(side * 26, 9, 2), 0, 0, side * 0.3f), Freckled).Put(Box(V(0, 9.6f, 2 + side * 22), V(64, 3.6f, 17), 1.7f).Turn(V(0, 9.6f, 2 + side * 22), -side * 0.3f, 0, 0), Freckled);
            for (var i = 0; i < 5; i++) plate.Put(Egg(V(-12 + i * 6, 14, 2), V(3.6f, 6.4f, 11)).Turn(V(-12 + i * 6, 14, 2), 0, 0, -0.5f), (p, _) => p.Y > 17.5f ? Green : Lemon);
            plate.Blob(V(17, 16, 10), 6, 5, 6, Mozzarella).Leaf(V(14, 19, 4), 7, 0.4f, Green);
        },
        ["berrycrepe"] = plate =>
        {
            foreach (var side in (int[])[-1, 1])
                plate.Put(Limb(V(side * 4 - 30, 10, side * 9), V(side * 4 + 30, 10, side * 9), 9.5f, 9.5f), Freckled);
            plate.Blob(V(0, 20, 0), 13, 6, 11, Mozzarella);
            for (var i = 0; i < 9; i++) plate.Blob(i < 5 ? Around(i * 1.26f, 8, 25) : V(-26 + i % 5 * 16, 4.5f, 24), 4.8f, 4.6f, 4.8f, Berry);
            plate.Leaf(V(0, 29, 2), 7, 0.5f, Green);
        },
        ["pearcompote"] = plate =>
        {
            plate.Put(Drum(V(0, 3, 4), 38, 4, 1.8f), Syrup);
            foreach (var (x, lean) in new[] { (-15f, 0.18f), (15, -0.18f) })
            {
                var at = V(x, 6, 2);
                plate.Put(Join(7, Egg(at + V(0, 10, 0), V(14, 13, 13)), Egg(at + V(0, 26, 0), V(7.5f, 10, 7.5f))).Turn(at, 0, 0, lean), Gold).Put(Limb(at + V(0, 34, 0), at + V(2, 43, 0), 1.4f, 1).Turn(at, 0, 0, lean), Brown);
            }
            plate.Put(Ring(V(0, 7, 24), 5, 1.6f), Brown).Leaf(V(10, 6, 25), 8, -0.3f, Green);
        },
        ["lobstergratin"] = bowl =>
        {
            bowl.Blob(V(0, 0, 0), 42, 13, 34, Cheese).Strew(Toast, 20, 34, 12, 4, 3);
            for (var i = 0; i < 5; i++) bowl.Blob(V(-16 + i * 8, 16 - MathF.Abs(i - 2) * 1.4f, 2), 6, 9 - MathF.Abs(i - 2), 12, Red);
            foreach (var side in (int[])[-1, 1]) bowl.Put(Join(2, Limb(V(side * 16, 14, -2), V(side * 30, 24, -4), 3, 5), Egg(V(side * 33, 30, -4), V(6, 10, 5)), Egg(V(side * 26, 31, -4), V(3.4f, 7, 4))), Red);
            bowl.Strew(Green, 16, 32, 14, 1.7f, 5);
        },
        ["rollcake"] = plate =>
        {
            var at = V(0, 22, 4);
            plate.Put(Drum(at, 22, 26, 3).Turn(at, 1.57f, 0, 0).Turn(at, 0, 0.3f, 0), (p, n) =>
            {
                if (n.Z < 0.7f) return Toast;
                var way = p - at;
                float far = MathF.Sqrt(way.X * way.X * 1.08f + way.Y * way.Y), turn = MathF.Atan2(way.Y, way.X) / MathF.Tau, ring = far / 8.4f - turn;
                return far > 20 ? Toast : ring - MathF.Floor(ring) < 0.3f ? Mozzarella : ring - MathF.Floor(ring) < 0.42f ? Red : Pasta;
            });
            plate.Blob(V(0, 46, 0), 8, 5, 8, Mozzarella).Blob(V(0, 52, 1), 5.4f, 6, 5.4f, Red).Blob(V(27, 6, 20), 6, 6, 6, Red).Leaf(V(20, 4, 26), 8, 0.3f, Green);
        },
        ["brulee"] = plate =>
        {
            plate.Put(Drum(V(0, 10, 2), 36, 20, 3), (p, _) => MathF.Sin(MathF.Atan2(p.X, p.Z) * 26) > 0.3f ? Mozzarella : Cream).Put(Drum(V(0, 19.6f, 2), 32, 3, 1), (p, _) =>
                Glaze.Mix(Syrup, Cocoa, Step(0.35f, 1, MathF.Sin(p.X * 0.21f + 1) * MathF.Sin(p.Z * 0.26f + p.X * 0.08f)) * 0.75f));
            plate.Blob(V(-9, 23, 4), 5, 4.6f, 5, Red).Blob(V(0, 23, 8), 4.6f, 4, 4.6f, Berry).Leaf(V(-2, 24, 0), 8, 0.8f, Green);
        },
        ["lavendersable"] = plate =>
        {
            foreach (var (x, y, z, lean) in new[] { (-20f, 5f, 2f, 0f), (19, 5, 4, 0), (0, 13, -2, 0.1f) })
            {
                var at = V(x, y, z);
                plate.Put(Join(3, [.. Enumerable.Range(0, 10).Select(i => Drum(at + Around(i * 0.628f, 13, 0), 7, 7, 2.4f)), Drum(at, 14, 7, 2.4f)]).Turn(at, 0, 0, lean), Pasta).Disc(at + V(0, 4, 0), 13, 2, Lilac);
                for (var i = 0; i < 5; i++) plate.Blob(at + V(-6 + i * 3, 6, i % 2 * 2), 2.2f, 1.6f, 2.2f, Grape);
            }
            for (var i = 0; i < 7; i++) plate.Blob(V(-14 + i * 4, 5 + i % 2 * 2, 25 - i * 0.4f), 3, 2.6f, 3, Lilac);
        },
        ["dango"] = plate =>
        {
            foreach (var (x, z) in new[] { (2f, -13f), (-2, 14) })
            {
                plate.Put(Limb(V(x - 42, 13, z), V(x, 13, z), 2.2f, 2.2f), Toast);
                for (var i = 0; i < 3; i++)
                {
                    var at = V(x - 15 + i * 21.5f, 13, z);
                    plate.Put(Ball(at, 12.6f), (p, n) => n.Y > 0.2f + 0.25f * MathF.Sin(MathF.Atan2(p.Z - at.Z, p.X - at.X) * 3 + i) ? Mitarashi : Cream);
                }
            }
        },
        ["macarons"] = plate =>
        {
            foreach (var (x, y, z, glaze) in new[] { (-20f, 0f, 0f, Pink), (20, 0, 0, Cream), (0, 0, 14, Red), (0, 17, 2, Pink) })
                plate.Put(Egg(V(x, y + 13, z), V(16, 7.5f, 16)).Keep(p => y + 11.5f - p.Y, 0.8f), glaze).Put(Egg(V(x, y + 6, z), V(16, 7, 16)).Keep(p => p.Y - y - 7, 0.8f), glaze).Disc(V(x, y + 9.3f, z), 14.5f, 5, Mozzarella);
            plate.Leaf(V(26, 4, 22), 7, 0.3f, Pink).Leaf(V(-25, 4, 22), 7, 1.3f, Pink);
        },
        ["chouxtower"] = plate =>
        {
            for (var row = 0; row < 5; row++)
                for (var i = 0; i < 9 - row * 2; i++)
                    plate.Put(Ball(Around(i * MathF.Tau / (9 - row * 2) + row * 0.4f, 26 - row * 6.4f, 9 + row * 12.5f), 8.8f), (p, n) => n.Y > 0.45f ? Syrup : Toast);
            plate.Blob(V(0, 72, 0), 7, 7, 7, Toast).Blob(V(0, 79, 0), 4, 4, 4, Red);
            for (var i = 0; i < 4; i++) plate.Put(Ring(V(0, 16 + i * 14, 0), 35 - i * 7.4f, 0.7f).Turn(V(0, 16 + i * 14, 0), 0.1f, 0, 0.35f * (i % 2 * 2 - 1)), Gold);
        },
        ["weddingcake"] = plate =>
        {
            foreach (var (radius, low) in new[] { (35f, 0f), (25, 19), (15, 38) })
            {
                plate.Put(Drum(V(0, low + 10, 0), radius, 20, 3), Mozzarella);
                for (var i = 0; i < 18; i++) plate.Blob(Around(i * MathF.Tau / 18, radius, low + 3), 3.4f, 3.2f, 3.4f, i % 2 == 0 ? Pink : Cream);
                for (var i = 0; i < 3; i++) plate.Blob(Around(0.7f + i * 0.85f, radius - 4, low + 21), 5, 4.4f, 5, Red).Leaf(Around(0.95f + i * 0.85f, radius - 3, low + 20), 4.6f, i, Green);
            }
            plate.Put(Join(1.5f, Ball(V(-4, 68, 0), 5.4f), Ball(V(4, 68, 0), 5.4f), Limb(V(0, 66, 0), V(0, 59, 0), 5, 1.5f)), Red);
        },
        ["peanutcookies"] = plate =>
        {
            foreach (var (x, y, z) in new[] { (-20f, 5f, 2f), (20, 5, 4), (0, 13, -3), (0, 5, 19) })
            {
                plate.Put(Drum(V(x, y, z), 19, 7, 3), Toast);
                for (var i = 0; i < 5; i++) plate.Put(Join(2, Ball(V(x, y + 4, z) + Around(i * 1.3f + x, 10, 0), 2.8f), Ball(V(x, y + 4, z) + Around(i * 1.3f + x + 0.4f, 10, 0), 2.6f)), Pasta);
            }
        },
        ["avocadotoast"] = plate =>
        {
            foreach (var (x, z) in new[] { (-20f, -4f), (19, 7) })
            {
                plate.Put(Join(2, Box(V(x, 6, z), V(34, 7, 30), 2.6f), Box(V(x, 6, z - 12), V(38, 7, 10), 3)), (_, n) => n.Y > 0.6f ? Cream : Toast);
                for (var i = 0; i < 5; i++) plate.Put(Egg(V(x - 12 + i * 6, 12, z), V(4, 4, 12)).Turn(V(x - 12 + i * 6, 12, z), 0, 0.35f, -0.3f), (p, n) => n.Y < 0.1f ? Green : Avocado);
                plate.Blob(V(x + 2, 16, z + 2), 7, 2.6f, 6.4f, Mozzarella).Blob(V(x + 2, 18.4f, z + 2), 3.6f, 3, 3.6f, Yolk);
            }
        },
        ["chili"] = pot =>
        {
            pot.Blob(V(0, 0, 0), 42, 9, 34, Sauce);
            for (var i = 0; i < 26; i++) pot.Put(Egg(Around(i * 2.4f, 5 + i * 1.2f, 10 - i * 0.2f), V(5.4f, 3.4f, 3.4f)).TurnY(0), i % 4 == 0 ? Cheese : Red);
            pot.Put(Join(1, Limb(V(-12, 17, 3), V(6, 20, 6), 4.4f, 3.6f), Limb(V(6, 20, 6), V(19, 16, 2), 3.6f, 1)), Red).Put(Limb(V(-12, 17, 3), V(-19, 22, 1), 2.2f, 1.2f), Green).Blob(V(6, 12, 18), 9, 4, 6, Mozzarella);
        },
        ["bagelsandwich"] = plate =>
        {
            plate.Put(Ring(V(0, 8, 2), 19, 13, 0.62f), Toast).Disc(V(0, 16, 2), 32, 4, PaleGreen).Put(Drum(V(0, 20, 2), 30, 5, 2), Yolk).Disc(V(0, 23.5f, 2), 31, 3, Tomato);
            plate.Put(Ring(V(0, 30, 2), 19, 13, 0.68f), Toast);
            for (var i = 0; i < 20; i++) plate.Blob(Around(i * 2.4f, 12 + i * 5 % 15, 38.6f - MathF.Abs(i * 5 % 15 - 7) * 0.25f) + V(0, 0, 2), 1.5f, 1, 1.1f, Cream);
        },
        ["fruitpunch"] = bowl =>
        {
            bowl.Disc(V(0, 0, 0), 43, 7, Pink);
            for (var i = 0; i < 17; i++) bowl.Blob(Around(i * 2.4f, 3 + i * 1.9f, 12 - i * 0.35f), 7.4f, 7, 7.4f, (i % 5) switch { 0 => Red, 1 => Gold, 2 => PaleGreen, 3 => Orange, _ => Berry });
            bowl.FruitSlice(V(26, 18, -6), 14, Orange, Orange, -0.3f, 1.1f).Leaf(V(0, 20, 3), 9, 0.4f, Green);
        },
        ["partyplate"] = plate =>
        {
            for (var i = 0; i < 13; i++) plate.Put(Limb(V(-34 + i % 7 * 5, 6, -12 + i / 7 * 6), V(-37 + i % 7 * 6, 33 + i * 5 % 9, -14 + i / 7 * 4), 2.4f, 2.4f), Gold);
            plate.Put(Drum(V(-19, 9, -4), 19, 18, 3), (p, _) => MathF.Sin(MathF.Atan2(p.X + 19, p.Z + 4) * 9) > 0 ? Red : Mozzarella);
            foreach (var (x, z, icing) in new[] { (20f, -10f, Pink), (27, 9, Cocoa) })
            {
                plate.Put(Ring(V(x, 6, z), 10, 6.4f), Toast).Put(Ring(V(x, 9, z), 10, 5.8f, 0.7f), icing);
                for (var i = 0; i < 9; i++) plate.Blob(Around(i * 2.4f, 10, 13) + V(x, 0, z), 1.4f, 1.2f, 1.4f, (i % 3) switch { 0 => Gold, 1 => Berry, _ => Mozzarella });
            }
            plate.Put(Limb(V(-25, 7, 22), V(4, 7, 25), 7, 5.4f), (p, _) => MathF.Sin(p.X * 1.2f) * MathF.Sin(p.Y * 1.3f + p.Z * 0.7f) > -0.55f ? Lemon : Gold).Leaf(V(-31, 6, 20), 10, 0.3f, Green);
            plate.Put(Limb(V(4, 6, -8), V(4, 52, -10), 1, 1), Mozzarella).Put(Box(V(13, 46, -10), V(18, 12, 2), 0.9f), (p, _) => MathF.Sin(p.X * 0.9f) > 0 ? Red : Mozzarella);
        },
        ["mangoshake"] = plate => Drink(plate, Gold, Orange),
        ["kiwismoothie"] = plate => Drink(plate, PaleGreen, Green),
        ["tomatosoup"] = bowl =>
        {
            bowl.Put(Drum(V(0, 0, 0), 43, 6, 1), (p, _) =>
            {
                float far = MathF.Sqrt(p.X * p.X + p.Z * p.Z), ring = far / 12 - MathF.Atan2(p.Z, p.X) / MathF.Tau;
                return far < 26 && ring - MathF.Floor(ring) < 0.24f ? Cream : Tomato;
            }).Leaf(V(-3, 6, 2), 11, 0.4f, Green).Leaf(V(8, 6, 5), 10, 2.3f, Green).Cube(V(-25, 7, 8), V(8, 7, 8), Toast, 0.4f).Cube(V(26, 7, 4), V(8, 7, 8), Toast, 0.9f).Cube(V(-18, 7, -12), V(8, 7, 8), Toast, 0.2f);
        },
        ["onionsoup"] = bowl =>
        {
            bowl.Disc(V(0, 0, 0), 43, 6, Syrup);
            foreach (var (x, z) in new[] { (-14f, -3f), (15, 2) }) bowl.Put(Egg(V(x, 6, z), V(19, 8, 14)).Keep(p => F8.Abs(p.Y - 6) - 4, 1.2f), Toast).Blob(V(x, 11, z), 17, 4, 12, Cheese).Put(Limb(V(x - 6, 9, z + 10), V(x - 7, 3, z + 15), 3.6f, 3), Cheese);
            bowl.Strew(Green, 14, 30, 16, 1.6f, 8).Strew(Cream, 10, 36, 5, 3.4f, 4);
        },
        ["cornsoup"] = bowl => bowl.Disc(V(0, 0, 0), 43, 6, Lemon).Strew(Gold, 26, 24, 9, 3.6f, 4).Strew(Green, 12, 20, 12, 1.8f, 6).Put(Ring(V(0, 2.6f, 0), 31, 1.2f), Cream),
    };

    /// <summary>Batter with the spots that a hot pan leaves.</summary>
    static Glaze Freckled(Vector3 p, Vector3 normal) => Glaze.Mix(Pasta, Toast, Step(0.3f, 1, MathF.Sin(p.X * 0.4f + 1) * MathF.Sin(p.Z * 0.5f + p.X * 0.12f)));

    /// <summary>A tall glass with a straw, cream and a piece of its fruit.</summary>
    static void Drink(Helping plate, Glaze drink, Glaze peel)
    {
        plate.Put(Join(0, Limb(V(0, 14, 0), V(0, 58, 0), 14, 20)).Keep(p => p.Y - 60, 1.5f).Keep(p => 4 - p.Y, 1.5f), (p, _) => p.Y < 8 || p.Y > 57 ? Mozzarella : MathF.Abs(p.X + 9) < 1.6f ? Cream : drink);
        plate.Disc(V(0, 2.5f, 0), 17, 5, Mozzarella).Blob(V(0, 63, 0), 16, 8, 14, Mozzarella).Blob(V(-3, 71, 0), 9, 6, 9, Mozzarella).Put(Limb(V(6, 60, -3), V(17, 92, -6), 2.4f, 2.4f), (p, _) => MathF.Sin(p.Y * 0.9f) > 0 ? Red : Mozzarella);
        plate.FruitSlice(V(-16, 62, 8), 12, peel, drink, 0, 1.25f).Blob(V(2, 78, 2), 4, 4, 4, Red);
    }
}
