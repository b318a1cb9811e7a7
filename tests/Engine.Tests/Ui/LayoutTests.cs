namespace Engine.Tests;

/// <summary>Places are given as left, top, width and height, seen from the upper left corner of the parent.</summary>
public sealed class LayoutTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("""<Panel name="x" edges="10 20 30 40" />""", 40, 10, 340, 160)]
    [InlineData("""<Panel name="x" left="10" top="5" size="100 50" />""", 10, 5, 100, 50)]
    [InlineData("""<Panel name="x" right="10" bottom="5" size="100 50" />""", 290, 145, 100, 50)]
    [InlineData("""<Panel name="x" right="-25" top="-30" size="100 50" pivot="left" />""", 325, -30, 100, 50)]
    [InlineData("""<Panel name="x" size="100 50" x="10" y="20" />""", 160, 55, 100, 50)]
    [InlineData("""<Panel name="x" height="50" />""", 0, 75, 400, 50)]
    [InlineData("""<Panel name="x" left="30" />""", 30, 0, 370, 200)]
    [InlineData("""<Row><Panel size="30 60" /><Panel name="x" size="50 20" /></Row>""", 190, 90, 50, 20)]
    [InlineData("""<Row edges="0" padding="0 10" spacing="5"><Panel size="30 20" /><Panel name="x" grow="1" height="20" /></Row>""", 45, 90, 345, 20)]
    [InlineData("""<Row edges="0" align="fill"><Panel name="x" width="30" /></Row>""", 185, 0, 30, 200)]
    [InlineData("""<Column top="0" spacing="8" align="start"><Panel size="90 30" /><Panel size="1 1" visible="no" /><Panel name="x" size="50 20" /></Column>""", 155, 38, 50, 20)]
    [InlineData("""<Column top="0" padding="10"><Row name="x" padding="5"><Panel size="90 30" /></Row></Column>""", 150, 10, 100, 40)]
    [InlineData("""<Grid left="0" top="0" columns="3" cell="40 30" spacing="10 20" padding="5"><Panel repeat="4" /><Panel name="x" /></Grid>""", 55, 55, 40, 30)]
    [InlineData("""<Grid left="0" top="0" width="190" cell="40 30" spacing="10"><Panel repeat="4" /><Panel name="x" /></Grid>""", 0, 40, 40, 30)]
    public void Places_nodes(string xml, float left, float top, float width, float height)
    {
        game.Start($"""<Scene><Canvas><Node name="room" size="400 200">{xml}</Node></Canvas></Scene>""");

        AssertPlace(new(left, top, width, height), "x");
    }

    [Fact]
    public void Keeps_what_code_has_moved_when_the_parent_grows()
    {
        game.Start("""<Scene><Canvas><Node name="room" size="400 200"><Panel name="x" left="10" right="10" top="0" height="50" /></Node></Canvas></Scene>""");
        var (room, x) = (game.Driver.Find("room"), game.Driver.Find("x"));

        x.Position += new Vector2(0, -30);
        x.Size += new Vector2(-100, 0);
        room.Size = new(600, 300);
        room.LayoutNow();

        AssertPlace(new(60, 30, 480, 50), "x");
    }

    [Fact]
    public void Grows_a_pill_with_its_text()
    {
        game.Start("""<Scene><Canvas><Row name="pill" left="0" padding="10 20"><Text name="label" text="あ" /></Row></Canvas></Scene>""");
        var before = game.Driver.Find("pill").Size.X;

        game.Driver.Find<Text>("label").Value = "あああ";
        game.Driver.Frames(1);

        Assert.Equal(before + 56, game.Driver.Find("pill").Size.X, 1f);
    }

    [Fact]
    public void Gives_canvases_the_new_shape_of_the_window()
    {
        game.Start("""<Scene><Canvas name="canvas"><Panel name="x" right="10" top="10" size="50 50" /></Canvas></Scene>""");

        Screen.Turn(lying: true);
        game.Driver.Frames(10);

        Assert.Equal(new Vector2(1334, 750), game.Driver.Find("canvas").Size);
        Assert.Equal(new Vector2(1334 / 2f - 35, 750 / 2f - 35), game.Driver.Find("x").ScreenRect.Center);
    }

    void AssertPlace(Rect expected, string name)
    {
        var (x, room) = (game.Driver.Find(name).ScreenRect, game.Driver.Find("room").ScreenRect);
        Assert.Equal(expected, new(MathF.Round(x.X - room.X, 2), MathF.Round(room.Top - x.Top, 2), MathF.Round(x.Width, 2), MathF.Round(x.Height, 2)));
    }
}
