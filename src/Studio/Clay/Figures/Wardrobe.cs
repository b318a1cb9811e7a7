/*
 * Turns a costume name, a species and a taste into a finished Model. Dress creates a Tailor, picks
 * two colours by taste, runs the calls that belong to the costume and returns the tailor's model.
 * The functions at the end make paints: each returns a function that chooses a glaze from a place
 * on the cloth, and InCell supplies the grid for dots and blossoms. HasHat is a separate list of
 * names, so a new costume without a hat has to be entered there as well as in the switch.
 */
using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

/// <summary>All costumes, by the names that the costume table uses. Any of them fits any body.</summary>
static class Wardrobe
{
    /// <summary>
    /// Has to stay above Favourites: static fields are initialised in the order of the text, and
    /// that array copies these values.
    /// </summary>
    static readonly Glaze
        Red = Glaze.Of(0xE8604C), Mustard = Glaze.Of(0xF0A030), Brown = Glaze.Of(0x7A3F35, 0xB0714C, 0xD9A478), Rose = Glaze.Of(0xC9558E, 0xF58FAE, 0xFFC3CF),
        Teal = Glaze.Of(0x2F7F86, 0x45B3A4, 0x86D8C2), Denim = Glaze.Of(0x33508F, 0x5B8DD9, 0x94BBF0), Green = Glaze.Of(0x2F7A5A, 0x4CA66B, 0x8BCB93),
        Lilac = Glaze.Of(0x6F5BB5, 0x9C8BE0, 0xC7BAF5), Indigo = Glaze.Of(0x2E3C77, 0x4D64A8, 0x8496D2), Petrol = Glaze.Of(0x2B3E52, 0x3F6B7D, 0x6FA1AE),
        Sun = Glaze.Of(0xE8962A, 0xFFD34A, 0xFFEE9A, 0.3f), Cream = Glaze.Of(0xD9A06E, 0xFFF0D4, 0xFFFDF4);

    /// <summary>Colours for clothes that everybody chooses for himself.</summary>
    static readonly Glaze[] Favourites = [Red, Teal, Mustard, Denim, Green, Rose, Lilac];

    /// <summary>Whether the costume has a hat, for which ears give way.</summary>
    public static bool HasHat(string outfit) => outfit is not ("waiter" or "apron" or "vest" or "scarf" or "plain" or "dress");

    /// <param name="taste">Which of the favourite colours the wearer prefers.</param>
    public static Model Dress(Species who, string outfit, int taste, bool seated = false)
    {
        var tailor = new Tailor(who, seated);
        // The second colour is three places further round the seven, so it always differs from the
        // first: taste 5 gives Rose and, by 8 % 7 = 1, Teal. Taste must not be negative, as the
        // remainder would then be a negative index.
        Glaze favourite = Favourites[taste % Favourites.Length], second = Favourites[(taste + 3) % Favourites.Length];
        switch (outfit)
        {
            case "cook":
                tailor.Body(Tailor.Charcoal);
                tailor.Jacket(Tailor.Linen, Red);
                tailor.Arms(Tailor.Linen, Tailor.Linen);
                tailor.Kerchief(Red);
                tailor.Toque();
                break;
            case "waiter":
                tailor.Body(Tailor.Charcoal);
                tailor.Shirt(Tailor.Linen, 11, 1);
                tailor.Vest(Petrol);
                tailor.Apron(Cream);
                tailor.BowTie(Red);
                tailor.Arms(Tailor.Linen, Tailor.Linen);
                break;
            case "apron":
                tailor.Body(Brown);
                tailor.Shirt(Stripes(favourite, 0.92f, -0.25f));
                tailor.Apron(Cream);
                tailor.Arms(favourite, Tailor.Linen, 7.6f, 7.8f);
                tailor.Kerchief(second);
                break;
            case "happi":
                tailor.Body(Tailor.Linen);
                // White dashes along the hem, below a height of 18, eleven around the body. Above
                // 16 they are moved by a quarter of their period, so the two rows are offset; the
                // short robe ends at 14.
                tailor.Robe((p, _) => Glaze.Mix(Indigo, Tailor.Linen, Step(18.5f, 18, p.Y) * Step(0, 0.4f, MathF.Sin(MathF.Atan2(p.X, p.Z) * 11 + (p.Y > 16 ? 1.57f : 0)))), Red, Tailor.Linen, Red, shortened: true);
                tailor.Arms(Indigo, Red, 7.6f, 9.4f, 4.5f);
                tailor.HeadBand(Red, knotted: true);
                break;
            case "kimono":
                tailor.Body(Tailor.Linen);
                tailor.Robe(Blossoms(taste % 2 == 0 ? Indigo : Rose, Mustard), Tailor.Linen, Mustard, Red);
                // Repeats the choice of the robe so that the sleeves match it; change both
                // together.
                tailor.Arms(taste % 2 == 0 ? Indigo : Rose, null, 7.6f, 10.4f, 4.5f);
                tailor.StrawHat(Red);
                break;
            case "rain":
                tailor.Body(Denim);
                tailor.Shirt(Sun, 8, 2.6f);
                // The buttons reach 2.8 + 1.7 = 4.5 before the chest and so show through a coat
                // that is 2.6 thick.
                tailor.Buttons(Tailor.Linen);
                tailor.Arms(Sun, Sun, 8.2f, 8.6f);
                tailor.RainHat(Sun);
                break;
            case "stripes":
                tailor.Body(Tailor.Charcoal);
                tailor.Shirt(Stripes(Denim, 1.05f, 0.15f));
                tailor.Arms(Tailor.Linen, Denim, 7.4f, 7.4f);
                tailor.Kerchief(Red);
                tailor.Beret(Red);
                break;
            case "coat":
                tailor.Body(Brown);
                tailor.Quilt(Glaze.Mix(second, Indigo, 0.4f), Mustard);
                tailor.Arms(Glaze.Mix(second, Indigo, 0.4f), Mustard, 8.4f, 8.8f);
                tailor.Scarf(Cream);
                // Wearers with a tufted tail get the crest in place of the beret.
                if (who.Tail == Tail.Tuft) tailor.Crest(Tailor.Gold);
                else tailor.Beret(second);
                break;
            case "jeans":
                tailor.Body(Denim);
                // Grown by 1.2 only, so that the overalls, grown by 2.4, lie over it.
                tailor.Shirt(Red, 12, 1.2f);
                tailor.Arms(Red, Red, 7.4f, 7.4f);
                tailor.Overalls(Denim);
                tailor.PeakedCap(Denim, Red);
                break;
            case "vest":
                tailor.Body(Brown);
                tailor.Shirt(Cream, 11, 1);
                tailor.Vest(Green);
                tailor.Arms(Cream, Green);
                tailor.BowTie(Mustard);
                break;
            case "pajamas":
                tailor.Body(Lilac);
                tailor.Shirt(Dots(Lilac, Cream), 9, 2);
                tailor.Buttons(Cream);
                tailor.Arms(Lilac, Cream, 7.8f, 8.4f);
                tailor.WoolCap(Lilac, night: true);
                break;
            case "party":
                tailor.Body(Tailor.Charcoal);
                tailor.Shirt(Dots(Rose, Tailor.Gold));
                tailor.Arms(Rose, Tailor.Gold, 7.6f, 7.6f);
                tailor.BowTie(Tailor.Gold);
                tailor.PartyHat(Teal, Cream);
                break;
            case "sailor":
                tailor.Body(Denim);
                // A sailor collar: in front its edge rises from 34 at the middle to 39 at x = 10,
                // which makes a V. Behind, the edge runs level at about 30.
                tailor.Shirt((p, _) => Glaze.Mix(Tailor.Linen, Denim, Step(33.5f, 34, p.Y - (p.Z < 0 ? -4 : MathF.Abs(p.X) * 0.5f))));
                tailor.Arms(Tailor.Linen, Denim, 7.6f, 7.8f);
                tailor.Kerchief(Red);
                tailor.SailorCap(Denim);
                break;
            case "school":
                tailor.Body(second);
                tailor.Shirt(Checks(Tailor.Linen, favourite));
                tailor.Arms(Tailor.Linen, favourite, 7.4f, 7.4f);
                tailor.Overalls(second);
                tailor.StrawHat(favourite);
                break;
            case "scarf":
                tailor.Body(Brown);
                // One cream band around the body, full within 2.8 of height 25 and gone at 3.4.
                tailor.Shirt((p, _) => Glaze.Mix(favourite, Cream, Step(0.8f, 0.2f, MathF.Abs(p.Y - 25) - 2.6f)), 10, 1.8f);
                tailor.Hem(favourite);
                tailor.Arms(favourite, favourite, 7.6f, 7.8f);
                tailor.Scarf(second);
                break;
            case "sport":
                tailor.Body(Tailor.Linen);
                // The double absolute value gives two upright stripes, centred at x = 9 and x = -9
                // and about 4 wide.
                tailor.Shirt((p, _) => Glaze.Mix(Red, Tailor.Linen, Step(2.4f, 2, MathF.Abs(MathF.Abs(p.X) - 9))));
                tailor.Arms(Red, Tailor.Linen, 7.4f, 7.4f);
                tailor.HeadBand(Red, knotted: false);
                break;
            case "dress":
                tailor.Body(Tailor.Linen);
                tailor.Shirt(Dots(favourite, Tailor.Linen), 14);
                // The same paint as the shirt. Both are handed standing heights, so the dots run
                // on without a break where skirt and shirt overlap.
                tailor.Skirt(Dots(favourite, Tailor.Linen));
                tailor.Arms(favourite, Tailor.Linen, 8, 7);
                tailor.BowTie(second);
                // The bow goes to the "hat" layer, though HasHat does not count the dress as a
                // costume with a hat.
                tailor.HairBow(second);
                break;
            // Serves "plain", which has no case of its own, and any name that is not listed.
            default:
                tailor.Body(Brown);
                tailor.Shirt(Stripes(favourite, 0.7f, 0.1f));
                tailor.Arms(favourite, Tailor.Linen, 7.4f, 7.4f);
                tailor.Kerchief(second);
                break;
        }
        return tailor.Model;
    }

    /// <summary>
    /// Dense sets how close the stripes lie: 0.92 gives one about every 6.8 units of height. Wide
    /// is the threshold for the sine, so a lower value makes the coloured stripes broader.
    /// </summary>
    static Paint Stripes(Glaze color, float dense, float wide) => (p, _) => Glaze.Mix(Tailor.Linen, color, Step(wide, wide + 0.4f, MathF.Sin(p.Y * dense)));

    /// <summary>
    /// Two sets of stripes are added: one alone tints by 0.45, and where they cross the tint is
    /// 0.9. The 18 around the body is a whole number, so they close behind.
    /// </summary>
    static Paint Checks(Glaze ground, Glaze color) => (p, _) =>
        Glaze.Mix(ground, color, 0.45f * (Step(0.1f, 0.4f, MathF.Sin(p.Y * 0.9f)) + Step(0.1f, 0.4f, MathF.Sin(MathF.Atan2(p.X, p.Z) * 18))));

    /// <summary>
    /// The radius is measured in cells: 0.2 of a cell of 7 makes a dot of about 1.4.
    /// </summary>
    static Paint Dots(Glaze ground, Glaze dot) => (p, _) => Glaze.Mix(ground, dot, Step(0.24f, 0.2f, InCell(p, 7, out var _)));

    static Paint Blossoms(Glaze ground, Glaze heart) => (p, _) =>
    {
        // The edge swings between 0.13 and 0.27 of a cell five times round, which makes five
        // petals. The heart is mixed in last so that it covers their middle.
        float far = InCell(p, 9.5f, out var angle), petal = 0.2f + 0.07f * MathF.Cos(angle * 5);
        var color = Glaze.Mix(ground, Furs.White, Step(petal + 0.04f, petal - 0.04f, far));
        return Glaze.Mix(color, heart, Step(0.09f, 0.05f, far));
    };

    /// <summary>How far a place on the cloth lies from the middle of its cell; every second row is shifted.</summary>
    static float InCell(Vector3 p, float size, out float angle)
    {
        // The angle round the body times 21 is roughly a length on the cloth, so cells come out
        // about as wide as high.
        float along = MathF.Atan2(p.X, p.Z) * 21 / size, high = p.Y / size, row = MathF.Floor(high);
        // Testing for "not 0" also catches odd rows below zero, where the remainder is -1.
        if (row % 2 != 0) along += 0.5f;
        // Both offsets lie between -0.5 and 0.5. With size 7 a height of 10 gives 1.43, so row 1,
        // shifted sideways, and y = -0.07, almost at the middle of the cell.
        float x = along - MathF.Floor(along) - 0.5f, y = high - row - 0.5f;
        angle = MathF.Atan2(y, x);
        return MathF.Sqrt(x * x + y * y);
    }
}
