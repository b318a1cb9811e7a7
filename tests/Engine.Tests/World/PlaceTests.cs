namespace Engine.Tests;

public sealed class PlaceTests
{
    [Fact]
    public void Canvases_and_the_world_share_their_places_until_the_camera_moves()
    {
        using var game = new TestGame().Start("""
            <Scene>
              <Canvas name="canvas"><Node name="box" x="100" y="-200" size="50 50" scale="2"><Node name="inner" x="10" size="10 10" /></Node></Canvas>
              <Node name="thing" x="1.2" y="-2" />
            </Scene>
            """);
        Node Find(string name) => Scenes.Active.Node.Find(name)!;

        AssertNear(new(1.2f, -2), Find("inner").WorldPosition);
        AssertNear(new(120, -200), Find("inner").ScreenRect.Center);
        AssertNear(new(20, 20), Find("inner").ScreenRect.Size);
        AssertNear(new(120, -200), Find("thing").ScreenRect.Center);
        AssertNear(new(5, 0), Find("inner").ToLocal(new(130, -200)));

        var camera = Scenes.Active.Camera;
        camera.HalfHeight *= 2;
        camera.Position = new(1.2f, 0);

        AssertNear(new(0, -100), Find("thing").ScreenRect.Center);
        AssertNear(new(0, -100), camera.ToScreen(new(1.2f, -2)));
        AssertNear(new(1.2f, -2), camera.ToWorld(new(0, -100)));
        AssertNear(new(120, -200), Find("inner").ScreenRect.Center);
    }

    [Fact]
    public void A_node_keeps_its_place_in_the_world_under_another_parent()
    {
        using var game = new TestGame().Start("<Scene />");
        var left = new Node("left") { Position = new(3, 1), Rotation = 90, Scale = new(2) };
        var right = new Node("right") { Position = new(-5, 0), Rotation = -30 };
        var child = new Node("child", left) { Position = new(1, 0), Rotation = 10 };
        var shrunk = new Node("shrunk", left) { Scale = Vector2.Zero };

        child.SetParent(right, keepWorldPlace: true);
        shrunk.SetParent(right, keepWorldPlace: true);

        AssertNear(new(3, 3), child.WorldPosition);
        Assert.Equal(130, child.Rotation, tolerance: 0.001f);
        AssertNear(new(2, 2), child.Scale);
        Assert.Equal(Vector2.Zero, shrunk.Scale);
        Assert.Throws<InvalidOperationException>(() => right.SetParent(child));
    }

    static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True((expected - actual).Length() < 0.01f, $"{actual} in place of {expected}");
}
