/*
 * Checks the camera over the restaurant floor by driving the wheel and the pointer. One test
 * pushes zoom and position to their limits, upright and lying, and compares the visible rectangle
 * with the background's edges. The other follows one point of the floor through zoom, drag and
 * release.
 */
using System.Numerics;
using Engine;

public sealed class FloorTests : HomeTest
{
    static readonly Vector2 Middle = new(0, -100);

    /// <summary>However far it is dragged and zoomed, the camera never sees beyond the background.</summary>
    [Theory]
    [InlineData(false, -30, 4)]
    [InlineData(false, 30, 9.8f)]
    [InlineData(true, -30, 4)]
    [InlineData(true, 30, 9.8f)]
    public void The_view_ends_at_the_background(bool lying, int notches, float halfWidthOrHeight)
    {
        Open("Home");
        Driver.Run(seconds: 1);
        if (lying)
        {
            Engine.Screen.Turn(true);
            Driver.Until(() => Engine.Screen.Lying);
            Driver.Run(seconds: 1);
        }
        var camera = Driver.Find("floorManager").Scene.Camera;
        // A negative turn zooms out. Thirty notches are enough to run into either limit, 4 or 9.8.
        Driver.Wheel(Middle, -notches);
        // The limit holds for half the height upright and half the width lying. Were the lying
        // screen twice as wide as high, 9.8 would mean a half height of 4.9.
        var ratio = lying ? Engine.Screen.Width / Engine.Screen.Height : 1;
        Assert.Equal(halfWidthOrHeight / ratio, camera.HalfHeight, 0.01f);

        foreach (var way in (Vector2[])[new(300, 300), new(300, -300), new(-300, -300), new(-300, 300)])
        {
            // Eight drags of 200 units along each axis push the view into one corner after the
            // other.
            for (var i = 0; i < 8; i++) Driver.Drag(Middle - way / 3, Middle + way / 3);
            var half = new Vector2(Engine.Screen.Width, Engine.Screen.Height) / Engine.Screen.Height * camera.HalfHeight;
            var (from, to) = (camera.Position - half, camera.Position + half);
            Assert.True(from is { X: > -11.69f, Y: > -6.06f } && to is { X: < 11.69f, Y: < 13.64f }, $"The view goes from {from} to {to}.");
        }
    }

    /// <summary>What the pointer holds stays under it, zoomed too, and glides on only when it is let go in motion.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_floor_stays_under_the_pointer(int notches)
    {
        Open("Home");
        Driver.Run(seconds: 1);
        var camera = Driver.Find("floorManager").Scene.Camera;
        Vector2 from = new(-60, -160), to = new(10, -250);
        var floor = camera.ToWorld(from);
        Driver.Wheel(from, notches);
        Assert.InRange(Vector2.Distance(camera.ToScreen(floor), from), 0, 0.5f);

        // Resting before the release takes the motion out of the drag, so the floor must not
        // glide.
        Driver.Drag(from, to, rest: 0.5f);
        Driver.Run(seconds: 1);
        Assert.InRange(Vector2.Distance(camera.ToScreen(floor), to), 0, 0.5f);

        // Let go in motion, the floor must glide on by at least 10 but at most 100.
        Driver.Drag(to, from);
        Driver.Run(seconds: 1);
        Assert.InRange(Vector2.Distance(camera.ToScreen(floor), from), 10, 100);
    }
}
