/*
 * Checks how a large image that grows slowly is drawn in a window: it may be repainted on just
 * some of the frames, but a change must show at once. Show advances the scene: it enlarges the
 * node, runs a frame, draws into the lasting window and returns a snapshot. The constructor shows
 * ten such frames, so that tests start in the middle of the growth. Screen.Capture gives the
 * picture to compare with.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>A large picture that grows by a fifth of a pixel on each frame.</summary>
public sealed class GrowingPictureTests : IDisposable
{
    const int Width = 750, Height = 1334, Side = 400;

    static readonly Dictionary<string, Action<Image>> Changes = new()
    {
        ["nothing"] = static _ => { },
        ["its colour"] = static image => image.Color = Color.Parse("#808080"),
        ["its alpha"] = static image => image.Color = Color.White.WithAlpha(0.5f),
        ["that of its node"] = static image => image.Node.Alpha = 0.3f,
        ["its picture"] = static image => image.Sprite = Lower(SKColors.Blue),
        ["upside down"] = static image => image.Node.Scale *= new Vector2(1, -1),
        ["its place"] = static image => image.Node.Position = new(70, 30),
    };

    readonly TestGame game = new();
    readonly SKSurface window = SKSurface.Create(Picture.Form(Width, Height));
    readonly Image image;

    public GrowingPictureTests()
    {
        game.Start($"""<Scene><Canvas><Panel edges="0" color="#FFFFFF" /><Image name="image" size="{Side}" /></Canvas></Scene>""");
        image = game.Driver.Find<Image>("image");
        image.Sprite = Lower(SKColors.Red);
        for (var i = 0; i < 10; i++) Show();
    }

    public static TheoryData<string> Names => [.. Changes.Keys];

    public void Dispose()
    {
        game.Dispose();
        window.Dispose();
    }

    /// <summary>In a window only its edges lag behind, by less than a pixel.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void What_changes_is_seen_at_once(string change)
    {
        Changes[change](image);
        for (var i = 0; i < 10; i++)
        {
            var (seen, expected) = (Show().Pixels.ToArray(), Screen.Capture().Pixels.ToArray());
            var different = seen.Zip(expected).Count(static pair => Math.Abs(pair.First.G - pair.Second.G) + Math.Abs(pair.First.B - pair.Second.B) > 0.02f);
            // Room for five lines of 400 pixels, as many as the four edges and the line between
            // the two colours take at one pixel wide.
            Assert.InRange(different, 0, Side * 5);
        }
    }

    [Fact]
    public void It_is_painted_on_few_frames()
    {
        var (painted, before) = (0, Show().Pixels.ToArray());
        for (var i = 0; i < 20; i++)
        {
            var now = Show().Pixels.ToArray();
            if (!now.SequenceEqual(before)) painted++;
            before = now;
        }
        // In 20 frames an edge moves 20 times 0.2, so 4 pixels. Painting on each frame would give
        // 20 changes, and fewer than 4 would mean steps of more than a pixel.
        Assert.InRange(painted, 4, 10);
    }

    /// <summary>As the next of many frames.</summary>
    Picture Show()
    {
        // Adds 0.001 to the scale, which is 0.4 of a width of 400, or 0.2 at each edge. After the
        // change "upside down" y is negative, so there the height shrinks instead.
        image.Node.Scale += new Vector2(0.4f / Side);
        game.Driver.Frames(1);
        Renderer.Show(window.Canvas, Width, Height);
        return new(window.Snapshot());
    }

    /// <summary>Yellow above.</summary>
    static Sprite Lower(SKColor color)
    {
        using var surface = SKSurface.Create(Picture.Form(Side, Side));
        using var upper = new SKPaint { Color = SKColors.Yellow };
        surface.Canvas.Clear(color);
        // With one colour throughout, a picture turned upside down would look the same.
        surface.Canvas.DrawRect(0, 0, Side, Side / 2, upper);
        return new("picture", new(surface.Snapshot()));
    }
}
