namespace Engine.Tests;

public sealed class Witness : Component
{
    public static readonly List<string> Seen = [];

    public Action<string>? Also { get; set; }

    protected internal override void OnCreate() => See("create");
    protected internal override void OnShow() => See("show");
    protected internal override void OnStart() => See("start");
    protected internal override void OnUpdate(float dt) => See("update");
    protected internal override void OnLateUpdate(float dt) => See("late");
    protected internal override void OnHide() => See("hide");
    protected internal override void OnDestroy() => See("destroy");

    void See(string what)
    {
        Seen.Add($"{Node.Name} {what}");
        Also?.Invoke(what);
    }
}

public sealed class NoticeTests : IDisposable
{
    readonly TestGame game = new();

    public NoticeTests() => Witness.Seen.Clear();

    public void Dispose() => game.Dispose();

    /// <summary>What "a" does in one of its notices, and what everybody hears in that frame and the next.</summary>
    [Theory]
    [InlineData("start", "hide b", "a start; b hide; a update; a late | a update; a late")]
    [InlineData("update", "hide b", "a start; b start; a update; b hide; a late | a update; a late")]
    [InlineData("update", "destroy b", "a start; b start; a update; a late; b hide; b destroy | a update; a late")]
    [InlineData("update", "destroy a", "a start; b start; a update; b update; b late; a hide; a destroy | b update; b late")]
    [InlineData("start", "add c", "a start; c create; c show; b start; a update; b update; a late; b late | c start; a update; b update; c update; a late; b late; c late")]
    [InlineData("update", "add c", "a start; b start; a update; c create; c show; b update; a late; b late | c start; a update; b update; c update; a late; b late; c late")]
    [InlineData("late", "off b", "a start; b start; a update; b update; a late; b hide | a update; a late")]
    public void Notices_come_in_order_whatever_happens_inside_them(string notice, string deed, string expected)
    {
        game.Start("""<Scene><Node name="a" component="Witness" /><Node name="b" component="Witness" /></Scene>""");
        var root = Scenes.Active.Node;
        root.DestroyChildren();
        game.Driver.Frames(1);
        var (a, b) = (new Node("a", root).Add<Witness>(), new Node("b", root).Add<Witness>());
        var done = false;
        a.Also = what =>
        {
            if (what != notice || done) return;
            done = true;
            switch (deed)
            {
                case "hide b": b.Node.Visible = false; break;
                case "off b": b.Enabled = false; break;
                case "destroy b": b.Node.Destroy(); break;
                case "destroy a": a.Node.Destroy(); break;
                case "add c": new Node("c", root).Add<Witness>(); break;
            }
        };

        Witness.Seen.Clear();
        game.Driver.Frames(1);
        var first = string.Join("; ", Witness.Seen);
        Witness.Seen.Clear();
        game.Driver.Frames(1);

        Assert.Equal(expected, $"{first} | {string.Join("; ", Witness.Seen)}");
    }

    [Fact]
    public void A_copy_is_created_whole_before_it_is_shown_and_dies_parents_first()
    {
        game.With("Pair", """<Node name="a" component="Witness"><Node name="b" component="Witness" /><Node name="c" component="Witness" visible="no" /></Node>""");

        var a = game.Copy("Pair");
        a.DestroyNow();

        Assert.Equal("a create; b create; c create; a show; b show; a hide; b hide; a destroy; b destroy; c destroy", string.Join("; ", Witness.Seen));
        Assert.False(a.Find("b").Exists());
    }

    [Fact]
    public void A_failing_notice_is_logged_with_its_place_and_the_frame_goes_on()
    {
        game.Start("""<Scene><Node name="a" component="Witness" /><Node name="b" component="Witness" /></Scene>""");
        Scenes.Active.Node.Find<Witness>("a")!.Also = what => throw new InvalidOperationException(what);
        Witness.Seen.Clear();

        game.Driver.Frames(1);

        Assert.Contains("b update", Witness.Seen);
        Assert.Contains(game.Complaints, line => line.StartsWith("Test/a (Witness)") && line.Contains("update"));
    }

    [Fact]
    public void A_new_scene_is_created_after_the_old_one_is_gone()
    {
        game.With("Scenes/Title", """<Scene component="Witness" />""");
        game.Driver.Start("Title");
        var old = Scenes.Active;
        Witness.Seen.Clear();

        var load = Scenes.Load("Title", single: true);
        Assert.Same(old, Scenes.Active);
        game.Driver.Finish(load);

        Assert.Equal(["Title hide", "Title destroy", "Title create", "Title show"], Witness.Seen.SkipWhile(line => line.Contains("update") || line.Contains("late") || line.Contains("start")).Take(4));
        Assert.False(old.IsLoaded);
        Assert.Same(load.Result, Scenes.Active);
    }

    [Fact]
    public void A_kept_node_survives_its_scene()
    {
        game.With("Scenes/Title", "<Scene />").Start("""<Scene><Node name="a" component="Witness" /></Scene>""");
        var a = Scenes.Active.Node.Find("a")!;
        Scenes.Keep(a);

        game.Driver.Finish(Scenes.Load("Title", single: true));

        Assert.True(a.Exists() && a.IsShown);
        Assert.DoesNotContain("a hide", Witness.Seen);
    }
}
