using System.Numerics;
using Engine;

public sealed class ArrowTests : ShellTest, ITutorialAction
{
    static readonly Vector2 Size = new(120, 60);

    readonly List<Node> targets = [];
    TutorialView view = null!;

    IEnumerable<Node> ITutorialAction.Targets(string name) => targets.Where(target => !target.IsDestroyed);

    static TutorialArrow[] Shown => [.. Scenes.AllOf<TutorialArrow>().Where(arrow => arrow.IsShown)];

    static Rect PictureOf(TutorialArrow arrow) => arrow.Node.Children[0].ScreenRect;

    /// <summary>On which side an arrow stands, and how near its tip comes to the target's edge.</summary>
    [Theory]
    [InlineData(false, "Up", 0, -1, 0)]
    [InlineData(false, "Down", 0, 1, 0)]
    [InlineData(false, "Right", -1, 0, 0)]
    [InlineData(false, "Left", 1, 0, 0)]
    [InlineData(true, "Up", 0, -1, 0)]
    [InlineData(true, "Down", 0, 1, 0)]
    [InlineData(true, "Right", 1, 0, 30)]
    [InlineData(true, "Left", -1, 0, 30)]
    [InlineData(false, "Sideways", 0, -1, 0)]
    public void An_arrow_touches_its_target_and_covers_nothing_of_it(bool isEmphasis, string direction, int x, int y, float nearest)
    {
        Begin(new Vector2(40, 100));
        Point(isEmphasis, direction);
        Driver.Run(seconds: 1);

        var (gap, bytes) = (float.MaxValue, long.MaxValue);
        for (var i = 0; i < 90; i++)
        {
            Driver.Frames(1);
            var arrow = PictureOf(Shown.Single());
            var between = arrow.Center - targets[0].ScreenRect.Center;
            Assert.Equal(new Vector2(x, y), Vector2.Round(Vector2.Normalize(between)));
            gap = Math.Min(gap, x == 0 ? Math.Abs(between.Y) - (arrow.Height + Size.Y) / 2 : Math.Abs(between.X) - (arrow.Width + Size.X) / 2);
            bytes = Math.Min(bytes, Driver.Counts.LastFrameBytes);
        }
        Assert.InRange(gap, nearest - 1, nearest + 1);
        Assert.Equal(0, bytes);
    }

    /// <summary>Cards slide in, buttons breathe, and a rebuilt screen has new ones.</summary>
    [Fact]
    public void An_arrow_waits_for_its_target_and_follows_it()
    {
        Begin(Vector2.Zero);
        targets[0].Visible = false;
        Point(isEmphasis: false, "Up");
        Driver.Run(seconds: 1);
        Assert.Empty(Shown);

        targets[0].Visible = true;
        targets[0].MoveTo(200, 300, 0.5f);
        Driver.Run(seconds: 0.4f);
        Assert.Empty(Shown);
        targets[0].ScaleTo(1.2f, 0.4f).LoopBack();
        Driver.Run(seconds: 0.5f);
        Assert.Equal(200, Assert.Single(Shown).Node.Position.X, 1f);

        targets[0].Destroy();
        Driver.Run(seconds: 0.1f);
        Assert.Empty(Shown);
        targets.Add(Add(new(-200, 0)));
        Driver.Run(seconds: 1);
        Assert.Equal(-200, Assert.Single(Shown).Node.Position.X, 1f);
        Assert.Equal(targets[^1], Assert.Single(TapGuard.Targets));
    }

    [Fact]
    public void Several_places_are_shown_at_once_until_a_tap()
    {
        Begin(new(-240, 0), new(-80, 0), new(80, 0), new(240, 0));
        var read = Point(isEmphasis: true, "Down");
        Driver.Run(seconds: 1);
        Assert.Equal([-240, -80, 80, 240], Shown.Select(arrow => MathF.Round(arrow.Node.Position.X)).Order());

        Driver.Tap(new Vector2(0, -400));
        Driver.Run(seconds: 0.1f);
        Assert.True(read.IsCompletedSuccessfully);
        Assert.Empty(Shown);
    }

    void Begin(params Vector2[] places)
    {
        Open("Template");
        view = Resources.Template<TutorialManager>("Tutorial/Prefabs/TutorialManager")!.Copy(GameManager.Instance.Node).Node.Children[0].Get<TutorialView>()!;
        targets.AddRange(places.Select(Add));
    }

    static Node Add(Vector2 place) => new("target", GameManager.Instance.ParentLayer) { Position = place, Size = Size };

    Task Point(bool isEmphasis, string direction)
    {
        var parameters = new TutorialCommandParameterData { ArrowTarget = "it", ArrowDirection = direction };
        if (isEmphasis) return view.ShowUiEmphasizeArrow(this, parameters);
        view.ShowTapArrow(this, parameters);
        return Task.CompletedTask;
    }
}
