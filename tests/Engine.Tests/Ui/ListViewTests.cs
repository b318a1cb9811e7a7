namespace Engine.Tests;

public sealed class ListViewTests : IDisposable, IListSource
{
    const string Scene = """
        <Scene component="Rows">
          <Canvas><ListView name="list" size="300 400" spacing="10" loop="{0}"><Template name="row"><Panel component="ListRow"><Text name="label" /></Panel></Template></ListView></Canvas>
        </Scene>
        """;

    readonly TestGame game = new();
    int count = 100_000;
    int filled;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Keeps_few_rows_alive_and_uses_them_again()
    {
        var list = Start();
        Assert.Equal([0, 1, 2, 3], list.Shown.Select(row => row.Index));
        var nodes = game.Driver.Counts.Nodes;

        list.JumpTo(99_000);
        game.Driver.Frames(1);

        Assert.Equal("99000", Front(list));
        Assert.InRange(game.Driver.Counts.Nodes, nodes, nodes + 4);
        Assert.Equal(list.Shown.Select(row => $"{row.Index}"), list.Shown.Select(row => row.Find<Text>("label")!.Value));
    }

    [Fact]
    public void Stops_at_its_last_row()
    {
        count = 20;
        var list = Start();

        list.JumpTo(19);

        Assert.Equal(0, list.Place);
        Assert.Equal(19, list.Shown[^1].Index);
        var (row, view) = (list.Shown[^1].Node.ScreenRect, list.Node.ScreenRect);
        Assert.Equal(view.Y, row.Y, 0.01f);
    }

    [Fact]
    public void Goes_the_nearer_way_round_in_a_loop()
    {
        count = 10;
        var list = Start(loop: true);

        var jump = list.JumpTo(9, 0.5f);
        game.Driver.Run(seconds: 0.25f);
        Assert.True(list.Offset < 0);
        game.Driver.Finish(list.Wait.For(jump));

        Assert.Equal("9", Front(list));
        Assert.Equal([9, 0, 1, 2], list.Shown.SkipWhile(row => row.Index != 9).Select(row => row.Index).Take(4));
    }

    [Fact]
    public void A_jump_ends_with_its_list()
    {
        var list = Start();
        list.JumpTo(60, 1);
        game.Driver.Frames(3);

        list.Node.Destroy();
        filled = 0;
        game.Driver.Run(seconds: 1);

        Assert.Equal(0, filled);
    }

    [Fact]
    public void Shows_new_data_after_a_reload()
    {
        var list = Start();
        list.Place = 0.5f;

        count = 2;
        list.Reload();
        game.Driver.Frames(1);

        Assert.Equal([0, 1], list.Shown.Select(row => row.Index));
        Assert.Equal("0", Front(list));
    }

    int IListSource.Count(ListView list) => count;
    float IListSource.RowSize(ListView list, int index) => 110;

    ListRow IListSource.Row(ListView list, int index, int shownIndex)
    {
        filled++;
        var row = list.Take(Scenes.Active.Node.Get<Rows>()!.row);
        row.Find<Text>("label")!.Value = $"{index}";
        return row;
    }

    ListView Start(bool loop = false)
    {
        game.Start(Scene.Replace("{0}", loop ? "yes" : "no"));
        var list = game.Driver.Find<ListView>("list");
        list.Source = this;
        return list;
    }

    /// <summary>What stands at the upper edge of the view.</summary>
    static string Front(ListView list)
    {
        var top = list.Node.ScreenRect.Top;
        return list.Shown.Single(row => Math.Abs(row.Node.ScreenRect.Top - top) < 0.5f).Find<Text>("label")!.Value;
    }

    public sealed class Rows : Component
    {
        [Wired] public Template<ListRow> row = null!;
    }
}
