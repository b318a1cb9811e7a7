/*
 * Checks pooling, singletons, lists, springs, picture scaling, flicks and panel bounds of the
 * framework. xUnit builds a new instance of the class for every test, so each one starts with its
 * own Driver on a fresh TestMachine and disposes it at the end. What needs time to settle is
 * advanced through driver.Frames or driver.Run before it is checked, while the scaling, flick and
 * bounds tests compare plain return values.
 */
using System.Numerics;
using Engine;
using Gallery;

public sealed class FrameworkTests : IDisposable
{
    readonly Driver driver = new(new TestMachine(), typeof(ObjectManager).Assembly);

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_parked_copy_is_used_again_as_its_template_says()
    {
        var (template, other) = (Pooled(10), Pooled(20));
        var holder = ObjectManager.Create("holder");
        var first = ObjectManager.Spawn(template, holder);
        (first.Scale, first.Rotation, first.Position, first.Alpha) = (new(3), 45, new(7, 8), 0.5f);
        // Destroying a pooled copy only parks it: it is hidden and leaves the holder's children,
        // but the object lives on for the next Spawn.
        ObjectManager.Destroy(first);
        Assert.Equal((false, 0), (first.IsShown, holder.Children.Count));

        // A parked copy serves its own template alone, so a Spawn of the other one must not hand
        // it out.
        Assert.NotSame(first, ObjectManager.Spawn(other));
        var second = ObjectManager.Spawn(template, holder);
        Assert.Same(first, second);
        // Reuse has to undo what was changed before parking: scale 3, rotation 45, position (7, 8)
        // and alpha 0.5 are back at the template's values.
        Assert.Equal((Vector2.One, 0, Vector2.Zero, 1, true), (second.Scale, second.Rotation, second.Position, second.Alpha, second.IsShown));
        Assert.NotSame(second, ObjectManager.Spawn(template));
    }

    [Fact]
    public void A_destroyed_copy_takes_no_other_out_of_the_pool()
    {
        var template = Pooled(10);
        Node[] copies = [ObjectManager.Spawn(template), ObjectManager.Spawn(template)];
        foreach (var copy in copies) ObjectManager.Destroy(copy);
        // The first copy is already parked when it is destroyed for good. It has to leave the pool
        // by itself, so that the next Spawn yields the second copy and not a dead one.
        copies[0].DestroyNow();
        Assert.Same(copies[1], ObjectManager.Spawn(template));
    }

    [Fact]
    public void A_second_singleton_removes_itself_and_nothing_else()
    {
        var (first, second) = (new Node("first").Add<Only>(), new Node("second"));
        second.Add<Image>();
        // The first Only still holds Instance, so this one drops out again; its node and the Image
        // beside it have to stay.
        second.Add<Only>();
        Assert.Same(first, Only.Instance);
        Assert.Null(second.Get<Only>());
        Assert.NotNull(second.Get<Image>());

        // The place is freed with its holder, otherwise no later Only could ever become the
        // Instance.
        first.Node.DestroyNow();
        Assert.Null(Only.Instance);
        Assert.Same(second.Add<Only>(), Only.Instance);
    }

    [Fact]
    public void Without_a_template_the_children_are_the_entries()
    {
        var canvas = new Node("canvas");
        canvas.Add<Canvas>();
        var view = new Node("view", canvas) { Size = new(100, 210) };
        var contents = new Node("contents", view);
        for (var i = 0; i < 5; i++) Templates.Use("Widgets/Button", new Dictionary<string, string> { ["text"] = $"{i}", ["size"] = "100 100" }).Copy(contents);
        view.Add<Scroll>();
        var list = view.Add<ListItemAdapter>();
        (list.ItemPadding, list.PagePadding) = (new(10), 10);
        driver.Frames(2);

        Assert.Equal((5, 5), (list.ItemCount, list.PageCount));
        // Entries 100 high with a padding of 10 lie 110 apart, hence 5, -105, -215. Page 3
        // therefore starts at a scroll value of 3 * 110 = 330.
        Assert.Equal([5, -105, -215, -325, -435], list.Objects.Select(static entry => MathF.Round(entry.ScreenRect.Y)));
        list.LookScroll(3, smooth: false);
        Assert.Equal((330, 3), (list.ScrollValue, list.Index));
    }

    [Fact]
    public void A_spring_comes_to_rest_at_its_target()
    {
        var node = new Node("node");
        LerpTween.Begin(node, new(100, 0), 10);
        driver.Frames(1);
        Assert.InRange(node.Position.X, 15, 17);
        // After two seconds the position must equal the target exactly, not nearly, and the tween
        // must have switched itself off while staying on the node.
        driver.Run(seconds: 2);
        Assert.Equal(new(100, 0), node.Position);
        Assert.False(node.Get<LerpTween>()!.Enabled);
    }

    [Theory]
    [InlineData(2, 2, 4, "0 0.25 0.5 0.75")]
    [InlineData(1, 1, 3, "0 0 0")]
    [InlineData(4, 1, 2, "0 0.5")]
    public void Pictures_of_any_size_are_scaled(int width, int height, int newWidth, string row)
    {
        // Red rises from 0 at the left edge to 1 at the right. A width of 1 would divide zero by
        // zero and give NaN, so it uses 0.
        var source = Picture.Of(width, height, [.. Enumerable.Range(0, width * height).Select(i => new Color(width == 1 ? 0 : i % width / (width - 1f), 0, 0))]);
        var scaled = TextureScale.Bilinear(source, newWidth, 2);
        Assert.Equal((newWidth, 2), (scaled.Width, scaled.Height));
        Assert.Equal(row, string.Join(' ', scaled.Pixels[..newWidth].ToArray().Select(static pixel => Math.Round(pixel.R * 4) / 4)));
    }

    /// <summary>
    /// The needed distance depends on the way: 35 to the right is enough, 38 to the left is not, 45
    /// is. An even diagonal gives None, which differs from null.
    /// </summary>
    [Theory]
    [InlineData(35, 10, TouchUtility.FlickDirection.Right)]
    [InlineData(-38, 10, null)]
    [InlineData(-45, 10, TouchUtility.FlickDirection.Left)]
    [InlineData(10, 40, TouchUtility.FlickDirection.Up)]
    [InlineData(10, -35, null)]
    [InlineData(20, 20, TouchUtility.FlickDirection.None)]
    public void A_flick_needs_a_clear_way(float x, float y, TouchUtility.FlickDirection? direction) =>
        Assert.Equal(direction, TouchUtility.DirectionOf(new(x, y)));

    [Fact]
    public void A_panel_keeps_to_the_safe_area_and_its_shape()
    {
        var bounds = new SetCanvasBounds { LimitByMaxAspect = true, ReferenceResolution = new(1080, 1920) };
        var safe = new Rect(-540, -1200, 1080, 2300);
        // At 1080 wide the aspect limit allows a height of 1920. The safe area runs from -1200 to
        // 1100 with its middle at -50, so the panel starts at -50 - 960 = -1010. Without the
        // vertical safe area the middle is 0 and the start -960.
        Assert.Equal(new(-540, -1010, 1080, 1920), bounds.AreaIn(safe, new(1080, 2400)));
        bounds.IgnoreSafeAreaVertical = true;
        Assert.Equal(new(-540, -960, 1080, 1920), bounds.AreaIn(safe, new(1080, 2400)));
    }

    static Template<Node> Pooled(int size) => Templates.Use("Gallery/Section", new Dictionary<string, string> { ["title"] = $"{size}", ["component"] = "ObjectPool" });

    sealed class Only : SingletonComponent<Only>;
}
