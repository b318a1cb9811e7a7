namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    /// <summary>Each scene has targets under the middle of the screen; the one that is clicked is named.</summary>
    [Theory]
    [InlineData("""<Canvas><Button name="back" /><Button name="front" /></Canvas>""", "front")]
    [InlineData("""<Canvas><Button name="back" /><Button name="front" visible="no" /></Canvas>""", "back")]
    [InlineData("""<Canvas><Button name="back" /><Button name="front" touchable="no" /></Canvas>""", "back")]
    [InlineData("""<Canvas><Button name="back" /><Button name="front" interactable="no" /></Canvas>""", "")]
    [InlineData("""<Canvas><Button name="back" /><Node interactable="no"><Button name="front" /></Node></Canvas>""", "")]
    [InlineData("""<Canvas><Button name="back" /><Image sprite="ui/dialog" /><Text text="x" /></Canvas>""", "back")]
    [InlineData("""<Canvas><Button name="back" /><Panel alpha="0" /></Canvas>""", "")]
    [InlineData("""<Canvas><Button name="back" /><Node blocks="yes" /></Canvas>""", "")]
    [InlineData("""<Canvas><Button name="back" /><Button name="front" scale="0" /></Canvas>""", "back")]
    [InlineData("""<Canvas><Button name="back" /><Node clip="rect" size="10 10" x="99"><Button name="front" size="400 400" /></Node></Canvas>""", "back")]
    [InlineData("""<Canvas order="2"><Button name="front" /></Canvas><Canvas order="1"><Button name="back" /></Canvas>""", "front")]
    [InlineData("""<Canvas><Button name="front" /></Canvas><Canvas enabled="no"><Button name="back" /></Canvas>""", "front")]
    [InlineData("""<Canvas><Canvas order="5"><Button name="front" /></Canvas><Button name="back" /></Canvas>""", "front")]
    public void Clicks_the_frontmost_target(string xml, string expected)
    {
        game.Start($"<Scene>{xml}</Scene>");
        foreach (var button in Scenes.Active!.Node.All<Button>()) button.Clicked.Add(() => heard.Add(button.Node.Name));

        game.Driver.Tap(Vector2.Zero);

        Assert.Equal(expected, string.Join(' ', heard));
    }

    /// <summary>White, which cannot get lighter, included.</summary>
    [Fact]
    public void A_button_shows_that_it_lies_under_the_pointer()
    {
        game.Start("""<Scene><Canvas><Button name="button" size="99 99" /></Canvas></Scene>""");

        game.Driver.Drag(new(200, 200), Vector2.Zero);
        game.Driver.Run(0.2f);

        Assert.InRange(game.Driver.Find<Button>("button").Effect.Apply(Color.White).B, 0.8f, 0.9f);
    }

    [Fact]
    public void A_press_that_is_cut_off_neither_clicks_nor_goes_on()
    {
        game.Start("""<Scene><Canvas><Button name="button" size="99 99" /></Canvas></Scene>""");
        game.Driver.Find<Button>("button").Clicked.Add(() => heard.Add("click"));
        game.Driver.Find("button").Pointer.Drag.Subscribe(_ => heard.Add("drag"));

        foreach (var kind in (InputKind[])[InputKind.Down, InputKind.Cancel]) game.Driver.Loop.Input.Post(new(kind));
        game.Driver.Loop.Input.Post(new(InputKind.Move, new(30, 0)));
        game.Driver.Frames(1);

        Assert.Empty(heard);
        Assert.False(Input.Held);
    }

    [Fact]
    public void Lets_taps_through_a_canvas_to_the_world_unless_they_are_off()
    {
        game.Start("""<Scene><Node name="tile" size="1 1" /><Canvas><Image /></Canvas></Scene>""");
        game.Driver.Find("tile").Pointer.Clicked.Subscribe(_ => heard.Add("tile"));

        game.Driver.Tap(new Vector2(45, 45));
        game.Driver.Tap(new Vector2(55, 45));
        Input.WorldTaps = false;
        game.Driver.Tap(new Vector2(45, 45));

        Assert.Equal(["tile"], heard);
    }

    [Theory]
    [InlineData("yes", "click")]
    [InlineData("no", "")]
    public void Does_not_click_what_is_dragged_in_a_list(string interactable, string expected)
    {
        game.Start($"""
            <Scene><Canvas><Scroll name="scroll" size="300 300"><Column spacing="10"><Button name="buttons" repeat="9" size="300 100" interactable="{interactable}" /></Column></Scroll></Canvas></Scene>
            """);
        var scroll = game.Driver.Find<Scroll>("scroll");
        foreach (var button in scroll.All<Button>()) button.Clicked.Add(() => heard.Add("click"));

        game.Driver.Drag(Vector2.Zero, new(0, 8));
        Assert.Equal(expected, string.Join(' ', heard));

        game.Driver.Drag(Vector2.Zero, new(0, 120));
        Assert.Equal(expected, string.Join(' ', heard));
        Assert.InRange(scroll.Place, 0.1f, 0.95f);
    }

    [Fact]
    public void Glides_on_after_a_drag_and_comes_back_from_beyond_its_end()
    {
        game.Start("""<Scene><Canvas><Scroll name="scroll" size="300 300"><Panel height="2000" /></Scroll></Canvas></Scene>""");
        var scroll = game.Driver.Find<Scroll>("scroll");

        game.Driver.Drag(Vector2.Zero, new(0, 200), seconds: 0.1f);
        var released = scroll.Place;
        game.Driver.Run(seconds: 3);
        Assert.InRange(scroll.Place, 0.1f, released - 0.1f);
        Assert.Equal(default, scroll.Velocity);

        scroll.Place = 1;
        game.Driver.Drag(new(0, 100), new(0, -100), seconds: 0.1f);
        Assert.True(scroll.Place > 1);
        game.Driver.Run(seconds: 1);
        Assert.Equal(1, scroll.Place);
    }

    [Fact]
    public void The_bar_beside_a_list_goes_with_the_pointer()
    {
        game.Start("""<Scene><Canvas><Scroll name="scroll" size="300 300" bar="yes"><Panel height="3000" /></Scroll></Canvas></Scene>""");
        var scroll = game.Driver.Find<Scroll>("scroll");

        // The bar is 60 long, so its way is 240.
        game.Driver.Drag(new(146, 130), new(146, 10));
        game.Driver.Run(seconds: 1);
        Assert.Equal(0.5f, scroll.Place, 0.1f);
    }

    [Fact]
    public void A_web_page_that_glides_can_give_way_to_one_that_has_not_come()
    {
        game.Start("""<Scene><Canvas><PageView name="page" size="300 300" /></Canvas></Scene>""");
        var page = game.Driver.Find<PageView>("page");
        page.Show(string.Concat(Enumerable.Repeat("<p>前のページ</p>", 40)));
        game.Driver.Run(seconds: 0.1f);
        game.Driver.Drag(Vector2.Zero, new(0, 140), seconds: 0.1f);
        page.Open("http://127.0.0.1:9/next.html").Forget();
        game.Driver.Frames(1);

        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Ends_an_edit_before_the_press_reaches_its_target()
    {
        game.Start("""
            <Scene><Canvas><TextField name="field" size="300 80" y="200" limit="4" /><Button name="button" size="100 100" /></Canvas></Scene>
            """);
        var field = game.Driver.Find<TextField>("field");
        field.Accept = (_, _, letter) => letter == 'x' ? '\0' : letter;
        field.EndEdit.Subscribe(text => heard.Add($"end {text}"));
        game.Driver.Find<Button>("button").Clicked.Add(() => heard.Add("click"));

        game.Driver.Type("field", "axかき🍰くけ");
        game.Driver.Key("Backspace");
        game.Driver.Tap("button");

        Assert.Equal(["end aか", "click"], heard);
    }

    [Fact]
    public void Edits_a_selection_and_the_clipboard()
    {
        game.Start("""<Scene><Canvas><TextField name="field" size="300 80" /></Canvas></Scene>""");

        game.Driver.Type("field", "りんご");
        foreach (var key in (string[])["Shift+Left", "Shift+Left", "Ctrl+X", "Home", "Ctrl+V", "Ctrl+V", "Delete"]) game.Driver.Key(key);

        Assert.Equal("んごんご", game.Driver.Find<TextField>("field").Value);
    }

    [Fact]
    public void Keeps_what_is_composed_when_the_player_presses_elsewhere()
    {
        game.Start("""
            <Scene><Canvas><TextField name="field" size="300 80" y="200" /><Button name="button" size="100 100" /></Canvas></Scene>
            """);
        var field = game.Driver.Find<TextField>("field");
        field.Value = "きなこ";
        field.SelectAll();

        game.Driver.Loop.Input.Post(new(InputKind.Composition, Text: "はな"));
        game.Driver.Frames(1);
        Assert.Equal("はな", field.Find<Text>("text")!.Value);
        game.Driver.Tap("button");

        Assert.Equal("はな", field.Value);
    }

    [Fact]
    public void Marks_what_is_being_converted_by_a_thicker_line()
    {
        game.Start("""<Scene><Canvas><TextField name="field" size="500 80" /></Canvas></Scene>""");
        var field = game.Driver.Find<TextField>("field");
        field.Focus();

        var (left, right) = Compose(null);
        Assert.Equal(left, right);
        (left, right) = Compose((2, 4));
        Assert.InRange(right, left * 1.5, left * 2.5);

        (int Left, int Right) Compose((int, int)? chosen)
        {
            game.Driver.Loop.Input.Post(new(InputKind.Composition, Text: "はるかぜ", Chosen: chosen));
            game.Driver.Frames(1);
            var pixels = Renderer.Draw(field.Node, new(500, 80)).Pixels.ToArray();
            int[] places = [.. Enumerable.Range(0, pixels.Length).Where(i => pixels[i].B > pixels[i].R + 0.3f).Select(static i => i % 500)];
            var middle = (places.Min() + places.Max()) / 2;
            return (places.Count(x => x <= middle), places.Count(x => x > middle));
        }
    }

    [Fact]
    public void Walks_over_what_can_be_tapped_by_keys()
    {
        game.Start("""
            <Scene><Canvas>
              <Button name="first" size="100 50" y="200" /><Button name="covered" size="100 50" /><Panel size="200 60" />
              <Button name="off" size="100 50" y="-100" interactable="no" /><Button name="last" size="100 50" y="-200" />
            </Canvas></Scene>
            """);
        foreach (var button in Scenes.Active!.Node.All<Button>()) button.Clicked.Add(() => heard.Add(button.Node.Name));

        foreach (var key in (string[])["Enter", "Tab", "Enter", "Tab", "Space", "Tab", "Enter"]) game.Driver.Key(key);

        Assert.Equal(["first", "last", "first"], heard);
    }
}
