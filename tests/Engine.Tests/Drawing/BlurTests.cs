/*
 * Checks that a blur whose result is reused between frames still shows the right thing after a
 * change. Show advances the game by one frame and draws into the lasting window, while Draw
 * renders the scene into a fresh surface; both return a hash of the pixels, so the strings stand
 * for the pictures. The constructor starts the scene and shows ten frames, so that tests begin
 * with steady blurs.
 */
using System.Security.Cryptography;
using SkiaSharp;

namespace Engine.Tests;

/// <summary>A red screen behind two blurs, and a dialog before them.</summary>
public sealed class BlurTests : IDisposable
{
    /// <summary>
    /// A key becomes a test case through Names and is looked up again in the test, so a new entry
    /// here is tested without further code.
    /// </summary>
    static readonly Dictionary<string, Action<Driver>> Changes = new()
    {
        ["another strength"] = driver => driver.Find<Blur>("front").Factor = 3,
        ["no strength"] = driver => driver.Find<Blur>("front").Factor = 0,
        ["hidden"] = driver => driver.Find("front").Visible = false,
        ["transparent"] = driver => driver.Find("holder").Alpha = 0,
        ["its canvas off"] = driver => driver.Find<Canvas>("dialogs").Enabled = false,
        ["gone"] = driver => driver.Find("front").DestroyNow(),
        ["clipped"] = driver => driver.Find("holder").Clip = Clipping.Rect,
        ["clipped to nothing"] = driver => (driver.Find("holder").Clip, driver.Find("holder").Size) = (Clipping.Rect, default),
        ["the canvas turned"] = driver =>
        {
            Screen.Turn(lying: true);
            // These frames advance the game without drawing into the window, so the next Show is
            // the first that the window sees of the turned canvas.
            driver.Frames(5);
        },
    };

    readonly TestGame game = new();
    SKSurface window = SKSurface.Create(Picture.Form(188, 334));

    public BlurTests()
    {
        game.Start("""
            <Scene>
              <Canvas><Panel name="far" edges="0" color="#FF0000" /><Panel size="200 900" x="-200" color="#FFFFFF" /></Canvas>
              <Canvas order="1"><Blur name="back" factor="4" /><Panel size="300 100" y="400" color="#000000" /></Canvas>
              <Canvas name="dialogs" order="2"><Node name="holder" size="300 300"><Blur name="front" factor="5" /></Node><Panel size="200 200" color="#00FF00" /></Canvas>
            </Scene>
            """);
        for (var i = 0; i < 10; i++) Show();
    }

    public static TheoryData<string> Names => [.. Changes.Keys];

    public void Dispose()
    {
        game.Dispose();
        window.Dispose();
    }

    [Fact]
    public void What_lives_behind_a_steady_blur_moves_now_and_then()
    {
        var seen = 0;
        for (var i = 0; i < 60; i++)
        {
            // The colour behind differs on each of the 60 frames, so Show equals Draw just where
            // the blur was made anew.
            game.Driver.Find<Panel>("far").Color = new(0, i / 60f, 1);
            if (Show() == Draw()) seen++;
        }

        // At least one match proves that the blur follows, and at most ten in 60 that it is not
        // made anew on each frame.
        Assert.InRange(seen, 1, 10);
    }

    /// <summary>The very next frame shows what is there.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_is_kept_of_a_blur_that_has_changed(string change)
    {
        game.Driver.Find<Panel>("far").Color = Color.Parse("#0000FF");
        Changes[change](game.Driver);

        Assert.Equal(Draw(), Show());
    }

    [Fact]
    public void A_window_of_another_size_shows_nothing_of_the_old_one()
    {
        window.Dispose();
        window = SKSurface.Create(Picture.Form(334, 188));

        Assert.Equal(Draw(), Show());
    }

    /// <summary>As the next of many frames.</summary>
    string Show()
    {
        game.Driver.Frames(1);
        Renderer.Show(window.Canvas, Width, Height);
        return Seen(window);
    }

    /// <summary>By itself.</summary>
    string Draw()
    {
        using var alone = SKSurface.Create(Picture.Form(Width, Height));
        Renderer.Draw(alone.Canvas, Width, Height);
        return Seen(alone);
    }

    /// <summary>
    /// Read from the current surface, so both drawing methods follow when a test replaces the
    /// window.
    /// </summary>
    int Width => window.Canvas.DeviceClipBounds.Width;
    int Height => window.Canvas.DeviceClipBounds.Height;

    static string Seen(SKSurface surface) => Convert.ToHexString(SHA256.HashData(surface.PeekPixels().GetPixelSpan()));
}
