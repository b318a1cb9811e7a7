/*
 * Composes the pictures for the title, splash and loading screens and the app icon from rendered
 * clay models and flat drawing. The static fields build the models once and wrap them as firings,
 * whose rendering waits until somebody asks for it; Firings hands these out, and Recipes pairs
 * names and sizes with paint callbacks. The callbacks fetch finished renderings through Lay, while
 * Picture turns a single firing into a recipe. Kitchen, counter, awning and trees share one camera
 * and one size, so they fit when laid on the same rectangle, and only their order decides what
 * covers what. TitleBack must therefore come first, then the host, then TitleFront.
 */
using SkiaSharp;
using Studio.Clay;
using Studio.Clay.Figures;
using Studio.Clay.Start;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Recipes.Start;

/// <summary>Splash, title and loading screens: the restaurant's front in the morning, with its two hosts.</summary>
sealed class StartBook : IClayBook, IRecipeBook
{
    /// <summary>
    /// Fine is used twice, as the scenes' rendering scale and as the pixels per unit of the title
    /// pictures. As both are the same, a scene of 1125 × 2001 pixels lands on 750 × 1334 units
    /// without being resampled.
    /// </summary>
    const float PlateSize = 604, Fine = 1.5f, FoxScale = 3.05f, BirdScale = 2;

    /// <summary>
    /// Models are built here, when the class is first initialised, since they are passed as
    /// finished arguments. Only fingerprints and renderings are put off.
    /// </summary>
    static readonly Firing
        Kitchen = Scene("kitchen", Storefront.Kitchen()), Counter = Scene("counter", Storefront.Counter()),
        Awning = Scene("awning", Storefront.Awning()), Trees = Scene("trees", Storefront.Trees()),
        Name = Fire("logo", Logo.Build(), new(0, -0.28f, 5, default, 750, 320), 1500, 640),
        Egg = Fire("egg", Storefront.FriedEgg(), new(0.5f, 0.95f, 7, default, 220, 220), 440, 440),
        Steam = Fire("steam", Storefront.Steam(), new(0, 0, 10, default, 260, 470), 520, 500),
        Cloud = Fire("cloud", Storefront.Cloud(Glaze.Of(0xF2CFC4, 0xFFF6EA, 0xFFFFFF, 0), 0), new(0, 0.1f, 6, default, 250, 160), 560, 250),
        Cloud2 = Fire("cloud2", Storefront.Cloud(Glaze.Of(0xBFD3EE, 0xF4F8FF, 0xFFFFFF, 0), 1), new(0, 0.1f, 6, default, 290, 160), 500, 250),
        Tovrik = Host(),
        Pellowind = Bird("pellowind", new(V(-52, 62, 4), V(52, 62, 4), 0.08f), BirdScale * 2),
        WingsUp = Bird("bird-up", new(V(-50, 70, -4), V(50, 70, -4), 0.06f, Tucked: true), 1.3f),
        WingsDown = Bird("bird-down", new(V(-50, 18, 2), V(50, 18, 2), 0.02f, Tucked: true), 1.3f);

    public IEnumerable<Firing> Firings() => [Kitchen, Counter, Awning, Trees, Name, Egg, Steam, Cloud, Cloud2, Tovrik, Pellowind, WingsUp, WingsDown];

    /// <summary>
    /// The sequence is lazy and so are the paint callbacks: a rendering is fetched only when a
    /// recipe paints. Picture, however, reads the size of its firing at once, which needs no
    /// rendering.
    /// </summary>
    public IEnumerable<Recipe> Recipes()
    {
        yield return new("start/titleBack", 750, 1334, TitleBack) { PixelsPerUnit = Fine };
        yield return new("start/titleFront", 750, 1334, TitleFront) { PixelsPerUnit = Fine };
        yield return new("start/logo", 750, 320, PaintLogo) { PixelsPerUnit = 2 };
        yield return new("start/logoRibbon", 470, 62, Motto) { Margin = new(6, 60, 30, 60) };
        yield return Picture("start/tovrik", Tovrik, 1.5f);
        yield return Picture("start/pellowind", Pellowind, 2);
        yield return Picture("start/egg", Egg, 2);
        yield return Picture("start/steam", Steam, 4);
        yield return Picture("start/cloud", Cloud, 2);
        yield return Picture("start/cloudBlue", Cloud2, 2);
        yield return new("start/pancakes", 120, 110, canvas => canvas.Standing("1f95e", 60, 54, 110, 100));
        yield return new("start/pair", 190, 140, Pair) { Margin = new(6, 6, 16, 6) };
        yield return new("start/plate", PlateSize, PlateSize, Plate) { PixelsPerUnit = 1.5f, Margin = new(10, 30, 40, 24) };
        // Shares PlateSize and the centre with the plate. The two lines run at radius 278 and 266,
        // so they stay on the rim, outside the hollow, whose radius is 240.
        yield return new("start/plateRing", PlateSize, PlateSize, canvas =>
        {
            canvas.Line(Shape.Circle(PlateSize / 2, PlateSize / 2, PlateSize / 2 - 24), 8, Ink.White.Fade(0.8f));
            canvas.Line(Shape.Circle(PlateSize / 2, PlateSize / 2, PlateSize / 2 - 36), 3, Ink.White.Fade(0.6f));
        }) { PixelsPerUnit = 1.5f };
        yield return new("start/splash", 750, 1334, Splash) { PixelsPerUnit = 1 };
        yield return new("app/icon", 256, 256, AppIcon) { PixelsPerUnit = 1 };
        // Both wing positions use the same scale, 1.3, and Bird derives the picture size from
        // scale alone. The two frames are therefore equally large and can be exchanged without a
        // jump.
        yield return Picture("loading/bird1", WingsUp, 2);
        yield return Picture("loading/bird2", WingsDown, 2);
        yield return new("loading/restaurant", 750, 1334, canvas =>
        {
            // The host goes between the two halves of the title, from y 440 to 1071. The counter
            // is laid after him and hides whatever it overlaps; drawn in another order he would
            // stand in front of it.
            TitleBack(canvas);
            Lay(canvas, Tovrik, SKRect.Create(375 - 280, 440, 560, 631));
            TitleFront(canvas);
        }) { PixelsPerUnit = 1 };
    }

    /// <summary>
    /// The fingerprint is made from model and camera and can be had without rendering. Size is set
    /// apart from the rendering for the same reason: Picture and Flight need it before or without a
    /// finished image.
    /// </summary>
    static Firing Fire(string name, Model model, Viewpoint camera, int width, int height) =>
        new($"start/{name}", () => new Fingerprint().Add(model).Add(camera), () => (Kiln.Fire(model, camera, width, height), null)) { Size = new(width, height) };

    /// <summary>
    /// One viewpoint and one size for all scenes is what keeps them in register. A scene with a
    /// camera of its own would no longer meet the others' edges.
    /// </summary>
    static Firing Scene(string name, Model model) => Fire(name, model, Storefront.View(Fine), (int)(750 * Fine), (int)(1334 * Fine));

    /// <summary>
    /// View and pixels grow together with the scale, so a larger scale gives more pixels and not
    /// another framing: 4 gives 640 × 740.
    /// </summary>
    internal static Firing Bird(string name, Songbird bird, float scale) =>
        Fire(name, bird.Build(), new(0.3f, 0.2f, scale, default, 80 * scale, 165 * scale), (int)(160 * scale), (int)(185 * scale));

    /// <summary>Tovrik with a pan in one paw and a spatula in the other.</summary>
    static Firing Host()
    {
        var portrait = new Portrait(Species.Of("1f98a"), "cook", 2)
        {
            Scale = FoxScale * 1.5f, LeftArm = 84, RightArm = 118, Mouth = Mood.MouthLaugh, Shadow = false, Held = Tools,
        };
        // The size comes from the portrait's scale, 3.05 × 1.5 = 4.575, and not from fixed
        // numbers. FoxScale can thus be changed without touching the size here.
        return new("start/tovrik", portrait.Fingerprint, () => (portrait.Render(), null)) { Size = Portrait.SizeAt(portrait.Scale) };
    }

    /// <summary>
    /// Builds what one paw holds, in coordinates relative to that paw. A positive side gets the
    /// spatula and returns early; the other gets the pan. The part names end in the side, "hand1"
    /// or "hand-1", and must keep to it.
    /// </summary>
    static void Tools(Model model, int side, Vector3 paw)
    {
        Glaze wood = Glaze.Of(0x9C5A34, 0xD9965A, 0xF7C78A, 0.15f), steel = Glaze.Of(0x3A3348, 0x5C5870, 0x9A98AE, 0.3f), dark = Glaze.Of(0x2A2438, 0x4A465E, 0x7D7A92, 0.1f);
        if (side > 0)
        {
            model.Add("hand1", Limb(paw + V(0, 8, 5), paw + V(0, -22, 5), 2, 1.9f), wood);
            model.Add("hand1", Box(paw + V(0, -31, 5), V(15, 22, 3.6f), 1.7f), wood);
            return;
        }
        // the arm hangs while it is built: what points down here points out of the picture's left later
        var pan = paw + V(0, -30, 6);
        // The turns come before the move: drum and ring are tilted together near the origin and
        // only then carried to their place 30 below the paw. Moved first, they would swing away
        // from it.
        Form Lying(Form form) => form.Turn(default, 0, 0, MathF.PI / 2).Turn(default, 0, 0.55f, 0).Move(pan);
        model.Add("hand-1", Lying(Drum(default, 17, 3, 1.2f)), dark);
        model.Add("hand-1", Lying(Ring(V(0, 2.5f, 0), 17.5f, 1.9f, 1.6f)), steel);
        model.Add("hand-1", Limb(paw + V(0, -14, 6), paw + V(0, 6, 4), 2, 3), wood);
    }

    /// <summary>
    /// Dividing the pixels by the density gives the size in units, so the firing is shown pixel for
    /// pixel. The egg, 440 pixels at 2 per unit, becomes 220 units wide.
    /// </summary>
    internal static Recipe Picture(string name, Firing firing, float pixelsPerUnit)
    {
        float width = firing.Size.Width / pixelsPerUnit, height = firing.Size.Height / pixelsPerUnit;
        return new(name, width, height, canvas => Lay(canvas, firing, SKRect.Create(width, height))) { PixelsPerUnit = pixelsPerUnit };
    }

    /// <summary>Pellowind on the wing, his middle at the origin.</summary>
    internal static void Flight(SKCanvas canvas)
    {
        // The longer side is brought to 205 units and the shorter follows in proportion. Starting
        // at minus half of both sides puts the middle at the origin, so callers can place and turn
        // the bird with the canvas alone.
        var size = WingsUp.Size;
        var scale = 205f / Math.Max(size.Width, size.Height);
        Lay(canvas, WingsUp, SKRect.Create(-size.Width * scale / 2, -size.Height * scale / 2, size.Width * scale, size.Height * scale));
    }

    static void Lay(SKCanvas canvas, Firing firing, SKRect place, SKPaint? paint = null)
    {
        // The image belongs to this call and is disposed once it is drawn, so callers pass the
        // firing and never hold the image.
        using var picture = firing.Picture;
        canvas.Put(picture, place, paint);
    }

    /// <summary>
    /// The story pages lay these two scenes behind grounds of their own, enlarging, moving and
    /// blurring them through the canvas.
    /// </summary>
    internal static void LayKitchen(SKCanvas canvas) => Whole(canvas, Kitchen);
    internal static void LayTrees(SKCanvas canvas) => Whole(canvas, Trees);

    static void Whole(SKCanvas canvas, Firing scene) => Lay(canvas, scene, SKRect.Create(750, 1334));

    /// <summary>Sky, trees, and the kitchen: a little out of focus, lit by its window and by warm lamps.</summary>
    static void TitleBack(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(0, 0, 750, 1334), Light.Down(0, 420, Ink.Hex("86CDEE"), Ink.Hex("B6E3F2"), Ink.Hex("FFF1CC")));
        canvas.Glow(110, 40, 460, Ink.White, 0.85f);
        canvas.Glow(110, 30, 190, Ink.Hex("FFF3BE"), 0.9f);
        Lay(canvas, Cloud, SKRect.Create(-20, 26, 250, 112));
        Lay(canvas, Cloud, SKRect.Create(520, -6, 230, 102));
        Whole(canvas, Trees);
        canvas.Save();
        // Everything up to Restore stays between y 400 and 1000, so neither the kitchen nor the
        // light laid on it touches the sky above.
        canvas.ClipRect(new(0, 400, 750, 1000));
        canvas.Blurred(1.5f, () => Whole(canvas, Kitchen));
        canvas.Layer(() => canvas.Fill(Shape.Box(0, 400, 750, 600), Light.Down(470, 760, Ink.Hex("D9925E"), Ink.Hex("F2C08E"), Ink.Hex("FFF6EA"))), mode: SKBlendMode.Multiply);
        canvas.Layer(() => canvas.Glow(400, 660, 330, Ink.Hex("FFD98A"), 0.65f, 0.76f), mode: SKBlendMode.SoftLight);
        // The awning serves as its own shadow: SrcIn keeps its outline but replaces its colours
        // with one brown, and the offset, blur and Multiply lay it softly on the wall. The awning
        // proper follows in TitleFront.
        canvas.Layer(() =>
        {
            canvas.Translate(10, 26);
            Whole(canvas, Awning);
        }, SKImageFilter.CreateBlur(12, 12), 0.55f, SKColorFilter.CreateBlendMode(Ink.Hex("C9825A"), SKBlendMode.SrcIn), SKBlendMode.Multiply);
        // The window part of the kitchen is laid a second time, over the tints and the shadow, so
        // that it gets back most of its own brightness. Its blur is a little weaker than that of
        // the room.
        canvas.Layer(() =>
        {
            canvas.ClipRect(new(56, 500, 234, 728));
            Whole(canvas, Kitchen);
        }, SKImageFilter.CreateBlur(1.2f, 1.2f), 0.92f);
        // The beam starts 168 wide at the window and is 290 wide at its foot. Screen can only
        // brighten, so the kitchen stays visible through it.
        canvas.Layer(() =>
        {
            canvas.Fill(Shape.Svg($"M64 500 L232 500 L620 1010 L330 1010 Z"), Light.Across(150, 520, 450, 980, Ink.Hex("FFEBA8", 0.4f), Ink.Hex("FFEBA8", 0)));
            canvas.Glow(140, 600, 190, Ink.Hex("FFF3C4"), 0.5f);
        }, SKImageFilter.CreateBlur(9, 9), mode: SKBlendMode.Screen);
        canvas.Restore();
    }

    /// <summary>The counter, before which nobody stands, and the awning above everybody.</summary>
    static void TitleFront(SKCanvas canvas)
    {
        Whole(canvas, Counter);
        // This band, from y 346 to 474, lies under the awning and shows only where the awning
        // leaves it free. It has to be painted before the awning.
        canvas.Fill(Shape.Box(0, 346, 750, 128), Light.Down(346, 474, Ink.Hex("D98E6C"), Ink.Hex("B86A4C")));
        Whole(canvas, Awning);
    }

    static void PaintLogo(SKCanvas canvas)
    {
        // The shadow is a filter on the paint that lays the logo, so it follows the outline of the
        // rendered letters and needs no shape of its own.
        using var shadow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(5, 14, 10, 10, Ink.Hex("5A2414", 0.42f)) };
        Lay(canvas, Name, SKRect.Create(750, 320), shadow);
        foreach (var (x, y, radius) in new[] { (53f, 92f, 17f), (395, 74, 15), (701, 96, 18), (255, 204, 11) }) canvas.Spark(x, y, radius);
    }

    static void Motto(SKCanvas canvas)
    {
        canvas.Ribbon(235, 0, 470, 62, Tone.Green, 46, 12);
        canvas.Write("Pelo-Pelo Restaurant", 235, 31, new(36) { Outline = Ink.Hex("23795F"), OutlineWidth = 3.4f });
    }

    static void Pair(SKCanvas canvas)
    {
        foreach (var (x, turn) in new[] { (58, -8), (132, 6) })
            canvas.At(x, 70, 0.9f, turn, () =>
            {
                canvas.Shadow(Shape.Box(-37, -60, 75, 125, 14), 8, 6, Ink.Hex("7A3E14", 0.4f));
                // Goes back by half of 75 × 125, the size of the shadow's box, so that tile and
                // shadow turn around their common middle and not around a corner.
                canvas.Translate(-37.5f, -62.5f);
                Food.TileArt.Paint(canvas, "1f353");
            });
    }

    /// <summary>Tovrik's head on a golden tile, so simple that it is read at 32 pixels.</summary>
    static void AppIcon(SKCanvas canvas)
    {
        var tile = Shape.Box(8, 6, 240, 240, 58);
        canvas.Shadow(tile, 4, 4, Ink.Shade.Fade(0.35f));
        canvas.Fill(tile, Light.Around(90, 60, 250, Ink.Hex("FFF1B8"), Ink.Hex("FFCB5A"), Ink.Hex("F59A3C")));
        canvas.Inner(tile, 0, 5, 3, Ink.White.Fade(0.7f));
        canvas.Inner(tile, 0, -6, 5, Ink.Hex("C9601A", 0.5f));
        canvas.Sticker("1f98a", 128, 127, 196, 0, 8);
    }

    /// <summary>A white plate seen from above; its two rings are a picture of their own, for tinting.</summary>
    static void Plate(SKCanvas canvas)
    {
        const float Radius = PlateSize / 2;
        var plate = Shape.Circle(Radius, Radius, Radius);
        canvas.Shadow(plate, 14, 12, Ink.Hex("1E2A4A", 0.3f), 5);
        canvas.Fill(plate, Light.Across(0, 0, PlateSize, PlateSize, Ink.White, Ink.Hex("FFFBF0"), Ink.Hex("EADCC8")));
        canvas.Inner(plate, 5, 6, 5, Ink.White);
        canvas.Inner(plate, -5, -7, 8, Ink.Hex("A98A9A", 0.45f));
        // The hollow has radius 302 − 62 = 240. Its light runs from dark at the upper left to
        // white at the lower right, against that of the rim, and this reversal makes it look
        // sunken.
        var hollow = Shape.Circle(Radius, Radius, Radius - 62);
        canvas.Fill(hollow, Light.Across(0, 0, PlateSize, PlateSize, Ink.Hex("E9DFD6"), Ink.Hex("FFFDF8"), Ink.White));
        canvas.Inner(hollow, 6, 8, 8, Ink.Hex("9A86A0", 0.34f));
        canvas.Fill(hollow, Light.Around(Radius, Radius, Radius - 62, Ink.Hex("FFF3B8", 0.85f), Ink.Hex("FFF6D0", 0)));
    }

    /// <summary>Morning rays, from where the emblem stands in the upper half.</summary>
    static void Splash(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(0, 0, 750, 1334), Light.Down(0, 1334, Ink.Hex("FFF9EA"), Ink.Page, Ink.PageDark));
        // Sixteen rays at steps of 22.5 degrees close the circle. Each is 172 wide at a distance
        // of 880, about 11 degrees, so rays and gaps are equally broad; changing the count alone
        // would upset that.
        for (var i = 0; i < 16; i++)
            canvas.At(375, 420, 1, i * 22.5f + 6, () => canvas.Fill(Shape.Polygon(new(0, 0), new(-86, -880), new(86, -880)),
                Light.Around(0, 0, 880, Ink.Hex("FFE9B0", 0.9f), Ink.Hex("FFDFA0", 0.25f))));
        // Comes last to cover the point where all the rays meet.
        canvas.Glow(375, 400, 330, Ink.Hex("FFFBEA"), 0.95f);
    }
}
