/*
 * Checks that still pictures which the renderer has put together for reuse look the same as a
 * frame drawn afresh, also after a change, in other window sizes and after a long time hidden.
 * Window holds two surfaces: Show advances the game and draws into one, and ShowAndCompare then
 * draws the same state into the other and compares the two. The tests let FramesUntilPainted
 * frames pass so that the reuse has begun before they rely on it.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>Two pictures that stand still on a window with a surround, long enough to be put together.</summary>
public sealed class GroundTests : IDisposable
{
    /// <summary>
    /// The comparing loops run as long again, so they cover both the frames right after a change
    /// and the time in which pictures are put together anew.
    /// </summary>
    const int FramesUntilPainted = 70;

    /// <summary>
    /// The entry "nothing" checks the reuse by itself; the others touch the image, the one below it
    /// or the surround.
    /// </summary>
    static readonly Dictionary<string, Action<Image>> Changes = new()
    {
        ["nothing"] = static _ => { },
        ["its alpha"] = static image => image.Node.Alpha = 0.3f,
        ["its picture"] = static image => image.Sprite = Plain("#00FF00"),
        ["its place"] = static image => image.Node.Position = new(70, 30),
        ["it goes"] = static image => image.Node.Destroy(),
        ["one lies below"] = static image => image.Node.Parent!.Find<Image>("lowest")!.Sprite = Plain("#00FF00"),
        ["the surround"] = static _ => Screen.Surround = Plain("#404040"),
    };

    readonly TestGame game = new();
    readonly Image image;

    public GroundTests()
    {
        game.Start("""<Scene><Canvas><Image name="lowest" edges="0" /><Image name="image" size="400" alpha="0.8" /></Canvas></Scene>""");
        image = game.Driver.Find<Image>("image");
        image.Sprite = Plain("#FF0000");
        game.Driver.Find<Image>("lowest").Sprite = Plain("#0000FF");
        Screen.Surround = Plain("#808080");
    }

    public static TheoryData<string> Names => [.. Changes.Keys];

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void What_changes_is_seen_at_once(string change)
    {
        // Wider than the canvas of 750, which leaves 75 on each side for the surround.
        using var window = new Window(game, 900, 1334);
        window.Show(FramesUntilPainted);

        Changes[change](image);

        for (var i = 0; i < FramesUntilPainted; i++) window.ShowAndCompare();
    }

    [Fact]
    public void Fits_each_size_of_the_window()
    {
        foreach (var (width, height) in new[] { (900, 1334), (750, 1400), (400, 400), (900, 1334) })
        {
            using var window = new Window(game, width, height);
            window.ShowAndCompare();
            window.Show(FramesUntilPainted);
            window.ShowAndCompare();
        }
    }

    [Fact]
    public void Does_without_pictures_that_were_given_back_meanwhile()
    {
        using var window = new Window(game, 900, 1334);
        window.Show(FramesUntilPainted);
        image.Node.Visible = false;
        // Ten times the frames needed for putting together, during which the hidden image's
        // picture can be given back.
        window.Show(700);

        image.Node.Visible = true;

        for (var i = 0; i < FramesUntilPainted; i++) window.ShowAndCompare();
    }

    static Sprite Plain(string color) => new(color, Picture.Of(4, 4, [.. Enumerable.Repeat(Color.Parse(color), 16)]));

    sealed class Window(TestGame game, int width, int height) : IDisposable
    {
        readonly SKSurface shown = SKSurface.Create(Picture.Form(width, height)), expected = SKSurface.Create(Picture.Form(width, height));

        public void Show(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                game.Driver.Frames(1);
                Renderer.Show(shown.Canvas, width, height);
            }
        }

        /// <summary>With a frame for which nothing has been put together.</summary>
        public void ShowAndCompare()
        {
            Show(1);
            Renderer.Draw(expected.Canvas, width, height);
            using SKPixmap seen = shown.PeekPixels(), wanted = expected.PeekPixels();
            // Compared byte for byte without tolerance, so a rounding difference in one pixel
            // fails the test too.
            Assert.True(seen.GetPixelSpan().SequenceEqual(wanted.GetPixelSpan()));
        }

        public void Dispose()
        {
            shown.Dispose();
            expected.Dispose();
        }
    }
}
