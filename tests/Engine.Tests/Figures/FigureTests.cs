/*
 * Checks a figure made of bones, slots and animations: where its bones stand, how it blends,
 * splits, fades and is drawn, and how broken input is reported. Create builds the FigureData from
 * a JSON description, a text that places regions on a sheet, and a sheet painted in red and blue.
 * Tests ask bones for their world position or read pixels, and Show and CountChanges follow a
 * window over many frames. The constructor makes the one figure that the tests then change.
 */
using System.Text;
using SkiaSharp;

namespace Engine.Tests;

public sealed class FigureTests : LoopTest
{
    /// <summary>
    /// Positions are in hundredths of a world unit. The arm stands 10 from the root and is turned
    /// by 90 degrees, so the 5 of the hand points upwards: it lies at (10, 5), or (0.1, 0.05) from
    /// the figure.
    /// </summary>
    const string Description = """
        {
          "bones": [{ "name": "root" }, { "name": "arm", "parent": "root", "x": 10, "turn": 90 }, { "name": "hand", "parent": "arm", "x": 5 }],
          "slots": [{ "name": "far", "bone": "arm", "region": "red" }, { "name": "SE_body", "bone": "root" }, { "name": "near", "bone": "hand", "region": "blue" }],
          "animations": {
            "wave": { "length": 1, "bones": { "arm": { "turn": [[0, 0], [1, 90, "Linear"]] } } },
            "show": { "length": 1, "bones": { "arm": { "move": [100, 0] } }, "slots": { "near": { "region": [[0, ""], [0.5, "blue"]] } } }
          }
        }
        """;

    /// <summary>
    /// The entry "another costume" swaps the places of the two regions on the sheet, so red shows
    /// blue and the other way round.
    /// </summary>
    static readonly Dictionary<string, Action<Figure>> Changes = new()
    {
        ["mirrored"] = static figure => figure.Flip = true,
        ["another costume"] = static figure => figure.Data = Create(Description, "1\nred 8 0 4 4 2 2\nblue 0 0 4 4 2 2\n"),
        ["another colour"] = static figure => figure.Color = Color.Parse("#808080"),
        ["larger"] = static figure => figure.Node.Scale = new(12),
        ["fading"] = static figure => figure.Node.Alpha = 0.5f,
        ["somewhere else"] = static figure => figure.Node.Position = new(-3, 2),
        ["partly outside"] = static figure => figure.Node.Position = new(3.7f, 0),
        ["without pictures"] = static figure => figure.Data = Create(Description, "1\n"),
        ["gone"] = static figure => figure.Node.DestroyNow(),
    };

    readonly Figure figure;

    public FigureTests()
    {
        figure = new Node("figure") { Position = new(1, 0) }.Add<Figure>();
        figure.Data = Create(Description, "1\nred 0 0 4 4 2 2\nblue 8 0 4 4 2 2\n");
    }

    [Fact]
    public void Bones_move_with_their_parents_and_mirror_with_the_figure()
    {
        var hand = figure.Bone("hand")!;
        Assert.Equal(new(1.1f, 0.05f), Round(hand.WorldPosition));
        Assert.Null(figure.Bone("tail"));
        figure.Play("wave", loop: false);
        Run(1);
        // The animation's 90 degrees add to the 90 the arm has, so the hand points back to the
        // root: 10 - 5 = 5, which is 0.05 beyond the figure at 1. Mirrored, it becomes 1 - 0.05.
        Assert.Equal(new(1.05f, 0), Round(hand.WorldPosition));
        figure.Flip = true;
        Assert.Equal(new(0.95f, 0), Round(hand.WorldPosition));
    }

    [Fact]
    public void An_unknown_name_changes_nothing()
    {
        figure.Play("wave", loop: false);
        Assert.False(figure.Play("fly"));
        Assert.Equal(("wave", false), (figure.Animation, figure.IsFinished));
        Run(1.1f);
        Assert.True(figure.IsFinished);
        figure.Node.Visible = false;
        // The animation has a length of 1 and is over after 1.1, but a hidden figure does not
        // count as finished.
        Assert.False(figure.IsFinished);
    }

    [Fact]
    public void A_change_of_animation_blends_what_has_been_seen()
    {
        Screen.Capture();
        figure.Play("show");
        Loop.Frame(0.05f);
        // The arm goes from 1.1 to 2.1, as "show" moves it by 100. After 0.05 seconds it is half
        // way and after 0.1 there, so the blend lasts a tenth of a second.
        Assert.Equal(1.6f, figure.Bone("arm")!.WorldPosition.X, 0.01f);
        Loop.Frame(0.05f);
        Assert.Equal(2.1f, figure.Bone("arm")!.WorldPosition.X, 0.01f);
    }

    [Fact]
    public void A_plate_lies_between_the_slices_of_a_split_figure()
    {
        figure.Node.Position = default;
        figure.Node.Scale = new(10);
        // SE_body has no region and divides the slots: far, before it, goes into the first slice
        // and near, after it, into the second.
        figure.Split("SE");
        Assert.Equal(2, figure.Slices.Count);
        var plate = new Node("plate") { Order = 2, Size = new(10) }.Add<WorldImage>();
        plate.Sprite = new("plate", Plain(SKColors.Lime));
        (figure.Slices[0].Order, figure.Slices[1].Order) = (1, 3);
        // At scale 10 the arm lies 100 pixels right of the middle and the hand 50 above that. The
        // plate with order 2 hides the red slice of order 1, while the blue one of order 3 lies
        // over it.
        Assert.Equal((Color.Parse("#00FF00"), Color.Parse("#0000FF")), (At(100, 0), At(100, 50)));
        figure.Slices[0].Order = 3;
        Assert.Equal(Color.Parse("#FF0000"), At(100, 0));
    }

    /// <summary>No piece shines through another.</summary>
    [Fact]
    public void A_figure_fades_as_one()
    {
        figure.Data = Create(
            """{ "bones": [{ "name": "root" }], "slots": [{ "name": "under", "bone": "root", "region": "red" }, { "name": "over", "bone": "root", "region": "blue" }], "animations": {} }""",
            "1\nred 0 0 4 4 2 2\nblue 8 0 4 4 2 2\n");
        (figure.Node.Position, figure.Node.Scale, figure.Node.Alpha) = (default, new(10), 0.5f);
        var (behind, seen) = (At(300, 300), At(0, 0));
        // The figure as a whole covers half of what is behind, and its upper piece is blue. Were
        // the pieces faded one by one, red would be a quarter of what is behind plus 0.25.
        Assert.Equal((behind.B + 1) / 2, seen.B, 0.01f);
        Assert.Equal(behind.R / 2, seen.R, 0.01f);
    }

    public static TheoryData<string> Names => [.. Changes.Keys];

    /// <summary>In a window too, where its last picture is used again.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void A_figure_changes_at_once(string change)
    {
        using var window = SKSurface.Create(Picture.Form(750, 1334));
        (figure.Node.Position, figure.Node.Scale) = (default, new(10));
        for (var i = 0; i < 5; i++) Show(window);
        Changes[change](figure);
        for (var i = 0; i < 4; i++)
        {
            var seen = Show(window);
            var expected = Screen.Capture().Pixels;
            for (var at = 0; at < expected.Length; at++)
                if (Difference(seen[at], expected[at]) > 0.01f) Assert.Fail($"Frame {i}, pixel {at % 750}, {at / 750}: {seen[at]} in place of {expected[at]}.");
        }
    }

    [Fact]
    public void In_a_window_limbs_move_on_every_second_frame_and_the_figure_on_each()
    {
        using var window = SKSurface.Create(Picture.Form(750, 1334));
        (figure.Node.Position, figure.Node.Scale) = (default, new(10));
        figure.Play("wave");
        for (var i = 0; i < 5; i++) Show(window);
        Assert.Equal(5, CountChanges(window, static () => { }));
        // The step of 0.01 is one pixel, so each of the ten frames differs, while the turning arm
        // alone changes five.
        Assert.Equal(10, CountChanges(window, () => figure.Node.Position += new Vector2(0.01f, 0)));
    }

    /// <summary>
    /// The cases are an unknown parent, JSON that ends too early and a region with too few numbers;
    /// the message must name which of the two texts is at fault.
    /// </summary>
    [Theory]
    [InlineData("{ \"bones\": [{ \"name\": \"a\", \"parent\": \"b\" }] }", "1", "figure.json", "\"b\"")]
    [InlineData("{ \"bones\": [", "1", "figure.json", "LineNumber")]
    [InlineData(Description, "1\nred 0 0 4", "skin.txt", "line 2")]
    public void A_broken_file_is_named_with_its_mistake(string description, string skin, string file, string mistake)
    {
        var error = Assert.Throws<InvalidDataException>(() => Create(description, skin));
        Assert.Contains(file, error.Message);
        Assert.Contains(mistake, error.Message);
    }

    static int CountChanges(SKSurface window, Action move)
    {
        var (count, before) = (0, Show(window).ToArray());
        for (var i = 0; i < 10; i++)
        {
            move();
            var now = Show(window).ToArray();
            if (!now.AsSpan().SequenceEqual(before)) count++;
            before = now;
        }
        return count;
    }

    /// <summary>As the next of many frames.</summary>
    static ReadOnlySpan<Color> Show(SKSurface window)
    {
        Loop.Current.Frame(1 / 60f);
        Renderer.Show(window.Canvas, 750, 1334);
        return new Picture(window.Snapshot()).Pixels;
    }

    static float Difference(Color a, Color b) => Math.Max(Math.Abs(a.R - b.R), Math.Max(Math.Abs(a.G - b.G), Math.Abs(a.B - b.B)));

    static FigureData Create(string description, string skin)
    {
        using var sheet = new SKBitmap(16, 8);
        using var canvas = new SKCanvas(sheet);
        canvas.DrawRect(0, 0, 6, 8, new SKPaint { Color = SKColors.Red });
        // Red and blue meet at 6, while the regions span 0 to 4 and 8 to 12, so each keeps two
        // pixels of its own colour towards the other.
        canvas.DrawRect(6, 0, 10, 8, new SKPaint { Color = SKColors.Blue });
        return FigureData.Create(new("figure.json", Encoding.UTF8.GetBytes(description)), new("skin.txt", Encoding.UTF8.GetBytes(skin)), Encode(sheet));
    }

    static Picture Plain(SKColor color)
    {
        using var bitmap = new SKBitmap(8, 8);
        bitmap.Erase(color);
        return Encode(bitmap);
    }

    static Picture Encode(SKBitmap bitmap) => Picture.Decode(bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());

    static Vector2 Round(Vector2 place) => new(MathF.Round(place.X, 4), MathF.Round(place.Y, 4));

    static Color At(int x, int y)
    {
        var picture = Screen.Capture();
        // Both x and y count from the middle, y upwards: At(100, 50) reads row 617 and column 475
        // of 750 by 1334.
        return picture.Pixels[(picture.Height / 2 - y) * picture.Width + picture.Width / 2 + x];
    }
}
