/*
 * Draws small scenes and checks pixels for order, effects, stretching, scaling, recovery after a
 * failure and the surround, and nodes for their pivots. A test starts a scene from XML, puts
 * sprites on its nodes where needed and reads the result of Screen.Capture or the Renderer. Pixels
 * lie row by row, so the place of one is row times width plus column. Frame supplies a bordered
 * sprite, and AssertColor compares with a tolerance.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>All lie over each other in the middle; the colour seen is that of the last one drawn.</summary>
    [Theory]
    [InlineData("""<Canvas><Panel color="#FF0000" /><Panel color="#00FF00" /></Canvas>""", "#00FF00")]
    [InlineData("""<Canvas order="1"><Panel color="#FF0000" /></Canvas><Canvas><Panel color="#00FF00" /></Canvas>""", "#FF0000")]
    [InlineData("""<Canvas layer="Front" order="-1"><Panel color="#FF0000" /></Canvas><Canvas layer="Back" order="9"><Panel color="#00FF00" /></Canvas>""", "#FF0000")]
    [InlineData("""<Canvas><Canvas layer="Front"><Panel color="#FF0000" /></Canvas><Panel color="#00FF00" /></Canvas>""", "#FF0000")]
    [InlineData("""<Canvas><Panel color="#FF0000" /><Node alpha="0"><Panel color="#00FF00" /></Node></Canvas>""", "#FF0000")]
    [InlineData("""<Canvas><Panel color="#FF0000" /><Node clip="rect" size="9 9" x="99"><Panel color="#00FF00" size="900 900" /></Node></Canvas>""", "#FF0000")]
    [InlineData("""<Canvas><Panel color="#000000" /><Node alpha="0.5"><Panel color="#FFFFFF" alpha="0.5" /></Node></Canvas>""", "#404040")]
    [InlineData("""<Canvas><Panel color="#808080" tint="#FF8000" /></Canvas>""", "#804000")]
    [InlineData("""<Canvas><Panel color="#404040" brightness="0.5" /></Canvas>""", "#C0C0C0")]
    [InlineData("""<Canvas><Panel color="#FF0000" mask="#0000FF" maskAmount="0.5" /></Canvas>""", "#800080")]
    public void Draws_in_order_and_with_effects(string xml, string expected)
    {
        // Set before the scene starts, because the cases name these layers. The later layer lies
        // on top: Front with order -1 covers Back with order 9.
        game.Driver.Loop.Screen.Layers = ["Back", "Front"];
        game.Start($"<Scene>{xml}</Scene>");

        // Row 667 and column 375 are the middle of the 750 by 1334 canvas. Two of the expected
        // values: white at alpha 0.5 inside alpha 0.5 covers a quarter, and a quarter of 255 is
        // 64, hex 40; brightness 0.5 is added, so hex 40 becomes hex C0.
        AssertColor(Color.Parse(expected), Screen.Capture().Pixels[1334 / 2 * 750 + 375]);
    }

    [Fact]
    public void Stretches_a_frame_inside_its_border_without_a_seam()
    {
        game.Start("""<Scene><Canvas><Image name="frame" size="301.5 77.3" rotation="7" /></Canvas></Scene>""");
        game.Driver.Find<Image>("frame").Sprite = Frame();

        // The loop below follows the turned middle line through (150, 55): 0.1228 is the tangent
        // of 7 degrees, so at x = 30 it reads row 69. It keeps 30 pixels away from both ends,
        // where the red border lies.
        var picture = Renderer.Draw(game.Driver.Find("frame"), new(300, 110));

        // Along the middle line nothing but the inside shows, whatever lies between the cells.
        for (var x = 30; x < 270; x++) AssertColor(Color.Parse("#00FF00"), picture.Pixels[(int)(55 - (x - 150) * 0.1228f) * 300 + x]);
    }

    /// <summary>What has been made ready for copying must look like what it stands for.</summary>
    [Fact]
    public void Looks_the_same_in_a_steady_frame_as_in_the_first()
    {
        game.Start("""
            <Scene>
              <Canvas>
                <Panel color="#FFF4DF" />
                <Image name="frame" size="300 80" tint="#80C0FF" alpha="0.8" />
                <Image name="squeezed" size="150 160" scale="2 0.5" y="200" tint="#80C0FF" alpha="0.8" />
              </Canvas>
            </Scene>
            """);
        // Both nodes show at 300 by 80, but squeezed gets there through its uneven scale of 2 and
        // 0.5.
        game.Driver.Find<Image>("squeezed").Sprite = game.Driver.Find<Image>("frame").Sprite = Frame();
        using var surface = SKSurface.Create(new SKImageInfo(1125, 2001));

        var first = Draw();
        for (var i = 0; i < 5; i++) Draw();
        var steady = Draw();

        var different = 0;
        for (var i = 0; i < first.Length; i++)
            if (Math.Abs(first[i].R - steady[i].R) > 0.1f || Math.Abs(first[i].B - steady[i].B) > 0.1f) different++;
        // About 2.25 million pixels are compared, so 4000 allows a difference in fewer than 0.2
        // percent of them.
        Assert.InRange(different, 0, 4000);

        Color[] Draw()
        {
            // Large pictures are made ready between two frames.
            game.Driver.Frames(1);
            Renderer.Draw(surface.Canvas, 1125, 2001);
            return new Picture(surface.Snapshot()).Pixels.ToArray();
        }
    }

    [Fact]
    public void Shows_all_of_a_thin_picture_that_is_drawn_small()
    {
        game.Start("""<Scene><Canvas><Panel color="#FFFFFF" /><Image name="line" size="2 200" scale="0.5" /></Canvas></Scene>""");
        // The first 200 values make the upper 100 rows black, the rest the lower 100 blue. At
        // scale 0.5 the picture is 100 high, so the checks 40 above and 40 below the middle lie
        // near its ends.
        game.Driver.Find<Image>("line").Sprite = new("line", Picture.Of(2, 200, [.. Enumerable.Range(0, 400).Select(static i => i < 200 ? Color.Black : new Color(0, 0, 1))]));

        var pixels = Screen.Capture().Pixels;

        AssertColor(Color.Black, pixels[(667 - 40) * 750 + 375]);
        AssertColor(new(0, 0, 1), pixels[(667 + 40) * 750 + 375]);
    }

    [Fact]
    public void A_frame_that_fails_half_way_does_not_spoil_the_next()
    {
        game.Start("""<Scene><Canvas><Panel name="all" color="#FF0000" /><Node clip="rect" size="9 9"><Failing name="failing" /></Node></Canvas></Scene>""");
        using var window = SKSurface.Create(Picture.Form(75, 133));
        // The exception leaves Draw while the clip of 9 by 9 is in force. If that clip stayed on
        // the canvas, the next frame could not reach the pixel at (20, 20), and it would not turn
        // blue.
        Assert.Throws<InvalidOperationException>(() => Renderer.Show(window.Canvas, 75, 133));

        game.Driver.Find("failing").Visible = false;
        game.Driver.Find<Panel>("all").Color = new(0, 0, 1);
        Renderer.Show(window.Canvas, 75, 133);

        AssertColor(new(0, 0, 1), new Picture(window.Snapshot()).Pixels[20 * 75 + 20]);
    }

    [Fact]
    public void A_window_of_another_shape_shows_the_surround_beside_the_canvas()
    {
        game.Start("""<Scene><Canvas><Panel color="#0000FF" /></Canvas></Scene>""");
        // The surround has red and green but no blue and the canvas is plain blue, so the blue
        // channel alone tells which of the two a corner shows.
        Screen.Surround = Frame();
        foreach (var (width, height) in new[] { (900, 400), (300, 900), (900, 400) })
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            Renderer.Draw(surface.Canvas, width, height);
            var pixels = new Picture(surface.Snapshot()).Pixels;

            AssertColor(Color.Parse("#0000FF"), pixels[height / 2 * width + width / 2]);
            Assert.Equal(0, pixels[0].B, 0.02f);
            Assert.Equal(0, pixels[^1].B, 0.02f);
        }
    }

    [Fact]
    public void A_world_picture_stands_on_the_pivot_of_each_new_sprite_unless_it_has_its_own()
    {
        game.Start("""<Scene><WorldImage name="free" /><WorldImage name="fixed" pivot="0 0" /></Scene>""");
        foreach (var pivot in new Vector2[] { new(1, 0.25f), new(0.5f), new(0, 0.75f) })
        {
            var (free, own) = (game.Driver.Find<WorldImage>("free"), game.Driver.Find<WorldImage>("fixed"));
            // The same new sprite goes to both nodes: free must take over its pivot, while fixed
            // keeps the 0 0 from its attribute.
            free.Sprite = own.Sprite = new("floor", Frame().Picture) { Pivot = pivot };
            Assert.Equal((pivot, Vector2.Zero), (free.Node.Pivot, own.Node.Pivot));
        }
    }

    public sealed class Failing : Graphic
    {
        internal override void Draw(Painter painter) => throw new InvalidOperationException("It cannot be drawn.");
    }

    /// <summary>Green inside, with a red border 10 wide.</summary>
    static Sprite Frame()
    {
        using var surface = SKSurface.Create(new SKImageInfo(60, 60));
        using var inside = new SKPaint { Color = new(0, 255, 0) };
        surface.Canvas.Clear(new(255, 0, 0));
        surface.Canvas.DrawRect(20, 20, 20, 20, inside);
        // The red is 20 pixels wide, which makes 10 at two pixels per unit, and the border of 12
        // reaches past it into the green, so the stretched middle holds no red.
        return new("frame", new(surface.Snapshot())) { PixelsPerUnit = 2, Border = new(12, 12, 12, 12) };
    }

    static void AssertColor(Color expected, Color actual)
    {
        // A tolerance of 0.02 is about 5 steps of 255; alpha is not compared.
        Assert.Equal(expected.R, actual.R, 0.02f);
        Assert.Equal(expected.G, actual.G, 0.02f);
        Assert.Equal(expected.B, actual.B, 0.02f);
    }
}
