using Studio.Clay.Rooms;
using static Studio.Clay.F8;
using static Studio.Clay.Forms;
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Maps;

/// <summary>A restaurant from outside, as it stands on the map: it grows with every level.</summary>
sealed class Building
{
    readonly Model model = new() { CornerReach = 14, ShadowReach = 120, Floor = 0, Fine = 0.2f };
    readonly int country, level;

    Building(int country, int level) => (this.country, this.level) = (country, level);

    public static Model Build(int country, int level)
    {
        var building = new Building(country, level);
        building.Garden();
        switch (country)
        {
            case 3: building.Villa(); break;
            case 4: building.Palais(); break;
            case 5: building.Diner(); break;
            default: building.Castle(); break;
        }
        return building.model;
    }

    int Storeys => 1 + (level + 1) / 3;
    float Wide => 78 + level * 5;

    void Garden()
    {
        var half = Wide / 2 + 26;
        var ground = country switch { 3 => Terracotta, 4 => Marble, 5 => Stone, _ => Stone };
        model.Add(Box(V(0, 3, 0), V(2 * half, 6, 2 * half), 2.5f), (p, _) => Glaze.Mix(Glaze.Mix(ground, Stone, 0.4f), ground, Step(0.4f, 1.4f, Joint(p.X, p.Z, 12))));
        for (var i = 0; i < 3 + level; i++)
        {
            var along = -half + 10 + i * (2 * half - 20) / (2 + level);
            var at = i % 2 == 0 ? V(along, 6, half - 7) : V(half - 7, 6, along);
            if (MathF.Abs(along) < 14) continue;
            if (country == 5 || i % 3 != 1) model.Add(Join(3, Ball(at + V(0, 6, 0), 7.5f), Ball(at + V(5, 5, 2), 5.5f)), Gardener.Summer[i % 3]);
            else Gardener.Tree(model, at, 0.15f + 0.01f * level, country == 2 ? Gardener.Autumn[i % 3] : Gardener.Spring[i % 3], i);
        }
    }

    /// <summary>A storey with a door or windows, lit from inside.</summary>
    void Storey(float low, float high, float wide, Glaze wall, Glaze frame, bool door)
    {
        model.Add(Box(V(0, (low + high) / 2, 0), V(wide, high - low, wide), 1.5f), (p, n) =>
        {
            float along = MathF.Abs(n.X) > 0.5f ? p.Z : p.X, up = p.Y - low, half = wide / 2;
            if (door && MathF.Abs(along) < 8 && up < 26) return MathF.Abs(along) < 6.4f && up < 24 ? Glow : frame;
            if (half - MathF.Abs(along) < 3 || up < 2.5f || high - p.Y < 2.5f) return frame;
            var window = MathF.Abs(along / 17 - MathF.Round(along / 17)) * 17;
            if (up > 8 && up < high - low - 6 && window < 5.6f) return window < 4.4f && up > 9.4f ? Glow : frame;
            return wall;
        });
    }

    void SwungRoof(float y, float half, float high, Glaze tiles) => model.Add(Roof.Over(y, half, half, high, 6), Roof.Tiles(tiles));

    void Castle()
    {
        float low = 6;
        var wall = Glaze.Of(0xD9A98C, 0xFFF0D6, 0xFFFBEF, 0);
        for (var storey = 0; storey < Storeys; storey++)
        {
            float wide = Wide - storey * 14, high = storey == 0 ? 34 : 27;
            Storey(low, low + high, wide, wall, storey % 2 == 0 ? Walnut : Red, storey == 0);
            SwungRoof(low + high - 2, wide / 2 + 17, storey == Storeys - 1 ? 30 : 17, RoofTile);
            foreach (var side in (int[])[-1, 1])
                foreach (var at in (Vector3[])[V(side * (wide / 2 + 3), low + high - 9, wide / 2 + 5), V(wide / 2 + 5, low + high - 9, side * (wide / 2 + 3))])
                    model.Add(Egg(at, V(4.4f, 5.4f, 4.4f)), Glaze.Of(0xE2483E, 0xFF7A55, 0xFFB98A, 0.1f));
            low += high + 9;
        }
        model.Add(Limb(V(0, low + 10, 0), V(0, low + 34, 0), 2.6f, 1.4f), Gold);
        model.Add(Ball(V(0, low + 36, 0), 4), Gold);
    }

    void Villa()
    {
        Glaze[] washes = [Glaze.Of(0xD99A5A, 0xFFDDA0, 0xFFF0CC, 0), Glaze.Of(0xD98A68, 0xFFC8A0, 0xFFE6CC, 0), Glaze.Of(0xCBA86A, 0xFFE6B4, 0xFFF6DC, 0)];
        float top = 6 + Storeys * 30;
        for (var storey = 0; storey < Storeys; storey++) Storey(6 + storey * 30, 36 + storey * 30, Wide - storey * 4, washes[storey % 3], Plaster, storey == 0);
        SwungRoof(top - 1, Wide / 2 + 7, 22, Glaze.Mix(Terracotta, Red, 0.25f));
        Awnings(Green);
        if (level < 4) return;
        var tower = top + 12 + level * 3;
        model.Add(Box(V(-Wide * 0.3f, tower / 2, -Wide * 0.3f), V(27, tower, 27), 1.5f), (p, _) => p.Y > tower - 20 && p.Y < tower - 6 ? Charcoal : washes[1]);
        model.Add(Limb(V(-Wide * 0.3f, tower, -Wide * 0.3f), V(-Wide * 0.3f, tower + 27, -Wide * 0.3f), 19, 1.5f).Keep(p => tower - p.Y, 1), Glaze.Mix(Terracotta, Red, 0.25f));
    }

    void Palais()
    {
        var wall = Glaze.Of(0xB4B0C8, 0xF4EEF2, 0xFFFFFF, 0.05f);
        for (var storey = 0; storey < Storeys; storey++)
        {
            Storey(6 + storey * 31, 37 + storey * 31, Wide, wall, storey == 0 ? Gold : Slate, storey == 0);
            model.Add(Box(V(0, 37 + storey * 31, 0), V(Wide + 6, 3.4f, Wide + 6), 1.4f), Marble);
        }
        float top = 37 + (Storeys - 1) * 31, half = Wide / 2 + 3;
        model.Add(new Form(p => Max(Max(Max(Abs(p.X), Abs(p.Z)) - half + Max(p.Y - top, 0) * 0.36f, p.Y - top - 27), top - p.Y) * 0.9f - 1, V(0, top + 13, 0), half * 1.5f), (p, _) => Glaze.Mix(Slate, Charcoal, 0.3f * Step(0.5f, 0.9f, MathF.Sin(p.Y * 1.6f))));
        Awnings(Glaze.Of(0x4A7AB0, 0x86B8E4, 0xC4E2F8));
        if (level < 4) return;
        model.Add(Egg(V(0, top + 28, 0), V(17 + level, 22 + level, 17 + level)).Keep(p => top + 27 - p.Y, 1), Mint);
        model.Add(Limb(V(0, top + 46 + level, 0), V(0, top + 66 + level, 0), 2, 1.2f), Gold);
    }

    void Diner()
    {
        Glaze[] paints = [Red, Glaze.Of(0x2F8F9A, 0x66CCC8, 0xB8F0E8, 0.3f), Mustard, Rose, Indigo];
        var paint = paints[(level - 1) / 2];
        for (var storey = 0; storey < Storeys; storey++)
        {
            float low = 6 + storey * 32, wide = Wide - storey * 9;
            Storey(low, low + 30, wide, China, Steel, storey == 0);
            model.Add(Box(V(0, low + 30, 0), V(wide + 9, 9, wide + 9), 4), paint);
            model.Add(Box(V(0, low + 35, 0), V(wide + 10, 2.4f, wide + 10), 1), Steel);
        }
        float top = 6 + Storeys * 32;
        model.Add(Limb(V(0, top, 0), V(0, top + 22, 0), 2.4f, 2.4f), Steel);
        model.Add(Drum(default, 19 + level, 6, 2.4f).Turn(default, MathF.PI / 2, 0, 0).TurnY(MathF.PI / 4).Move(0, top + 32 + level, 0), paint);
        // the sign: a burger of light
        Form Slice(float y, float high, float wide) => Box(V(0, top + 32 + level + y, 0), V(wide, high, 8), high / 2.2f).Turn(V(0, top + 32 + level + y, 0), 0, MathF.PI / 4, 0);
        model.Add(Slice(7, 9, 26), Mustard);
        model.Add(Slice(0, 4, 29), Leaf);
        model.Add(Slice(-5, 5, 26), Walnut);
        model.Add(Slice(-11, 5, 26), Mustard);
        Awnings(paint);
    }

    /// <summary>Striped awnings over both shop fronts.</summary>
    void Awnings(Glaze color)
    {
        foreach (var right in (bool[])[false, true])
        {
            var cloth = Box(V(0, 31, Wide / 2 + 6), V(Wide * 0.82f, 2.4f, 16), 1).Turn(V(0, 33, Wide / 2), 0.5f, 0, 0);
            model.Add(right ? cloth.TurnY(MathF.PI / 2) : cloth, (p, _) => MathF.Sin((right ? p.Z : p.X) * 0.55f) > 0 ? color : Paper);
        }
    }
}
