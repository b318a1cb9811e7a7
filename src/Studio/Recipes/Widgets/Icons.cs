/*
 * Builds the icon recipes from two sources: a table of ready artwork, and a few pictures composed
 * here or by the methods of Signs. Both go through Icon, which gives them one size, one margin and
 * the icon/ prefix, so that they can take each other's place in a layout. Each recipe holds a
 * closure that paints on the canvas it is given.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>The 3D icons of header, menus and lists, all 96 units large: "icon/heart" and its siblings.</summary>
sealed class Icons : IRecipeBook
{
    /// <summary>
    /// The second text is the key handed to canvas.Art as it stands; the first only forms the
    /// recipe's name and has to differ from the names appended in Recipes.
    /// </summary>
    static readonly (string Name, string Art)[] Ready =
    [
        ("heart", "2764-fe0f"), ("crystal", "1f48e"), ("star", "2b50"), ("clock", "23f0"), ("hourglass", "23f3"), ("crown", "1f451"),
        ("gift", "1f381"), ("basket", "1f9fa"), ("cart", "1f6d2"), ("bag", "1f6cd-fe0f"), ("gear", "2699-fe0f"), ("house", "1f3e0"),
        ("map", "1f5fa-fe0f"), ("compass", "1f9ed"), ("letter", "1f48c"), ("envelope", "2709-fe0f"), ("bell", "1f514"), ("trophy", "1f3c6"),
        ("medal", "1f3c5"), ("medal1", "1f947"), ("medal2", "1f948"), ("medal3", "1f949"), ("book", "1f4d6"), ("notebook", "1f4d2"), ("camera", "1f4f7"), ("magnifier", "1f50d"), ("bird", "1f425"),
        ("fire", "1f525"), ("padlock", "1f512"), ("key", "1f511"), ("warning", "26a0-fe0f"), ("question", "2753"), ("exclamation", "2757"),
        ("megaphone", "1f4e2"), ("calendar", "1f4c5"), ("film", "1f3ac"), ("television", "1f4fa"), ("speech", "1f4ac"),
        ("handshake", "1f91d"), ("suitcase", "1f9f3"), ("pencil", "270f-fe0f"), ("note", "1f3b5"), ("speaker", "1f50a"), ("phone", "1f4f1"),
        ("ticket", "1f39f-fe0f"), ("party", "1f389"), ("pot", "1f372"), ("pan", "1f373"), ("cutlery", "1f374"), ("plate", "1f37d-fe0f"),
        ("sparkles", "2728"), ("wand", "1fa84"), ("thumb", "1f44d"), ("blossom", "1f338"), ("maple", "1f341"), ("flag", "1f6a9"),
        ("lightning", "26a1"), ("puzzle", "1f9e9"), ("bulb", "1f4a1"), ("scroll", "1f4dc"), ("bin", "1f5d1-fe0f"), ("clover", "1f340"),
        ("chair", "1fa91"), ("shirt", "1f455"), ("hat", "1f452"), ("moneyBag", "1f4b0"), ("box", "1f4e6"), ("link", "1f517"), ("fox", "1f98a"), ("cookie", "1f36a"),
    ];

    /// <summary>
    /// Artwork of 88 units centred at 48, 47 covers 4 to 92 across and 3 to 91 down, so it stays
    /// inside the 96. The Signs pictures are painted around the origin, so At moves them to the
    /// middle and enlarges them by 1.15.
    /// </summary>
    public IEnumerable<Recipe> Recipes() =>
        Ready.Select(icon => Icon(icon.Name, canvas => canvas.Art(icon.Art, 48, 47, 88, 88)))
            .Append(Icon("people", PaintPeople))
            .Append(Icon("coin", canvas => canvas.At(48, 47, 1.15f, 0, () => Signs.Coin(canvas))))
            .Append(Icon("waiter", canvas => canvas.At(48, 48, 1.15f, 0, () => Signs.Cloche(canvas))))
            .Append(Icon("shuffle", canvas => canvas.At(48, 48, 1.15f, 0, () => Signs.Shuffle(canvas))))
            .Append(Icon("swap", canvas => canvas.At(48, 48, 1.15f, 0, () => Signs.Swap(canvas))))
            .Append(Icon("starBig", canvas => canvas.Sticker("2b50", 48, 46, 80, 0, 3.5f)));

    /// <summary>
    /// The second figure is larger, lower and painted later, so it stands in front where the two
    /// overlap, between 30 and 56 across.
    /// </summary>
    static void PaintPeople(SKCanvas canvas)
    {
        canvas.Art("1f43c", 30, 36, 52, 52);
        canvas.Art("1f98a", 60, 58, 60, 60);
    }

    /// <summary>
    /// The margin is widest at the bottom, 8 against 2 at the top, for shadows that fall beyond the
    /// square.
    /// </summary>
    static Recipe Icon(string name, Action<SKCanvas> paint) => new($"icon/{name}", 96, 96, paint) { Margin = new(2, 4, 8, 4) };
}
