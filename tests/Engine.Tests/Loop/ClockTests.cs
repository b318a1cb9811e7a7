/*
 * Checks how game time, real time and the device's clock drift apart when a frame stalls, the
 * window is minimised or the focus goes. The test driver plays the window's part, and Sleepy
 * records the pause and focus calls that reach a component.
 */
namespace Engine.Tests;

public sealed class Sleepy : Component
{
    public List<bool> Pauses { get; } = [];

    public int FocusLosses { get; private set; }

    protected internal override void OnPause(bool paused) => Pauses.Add(paused);
    protected internal override void OnFocusLost() => FocusLosses++;
}

public sealed class ClockTests
{
    [Fact]
    public void A_stall_costs_game_time_but_no_real_time()
    {
        using var game = new TestGame().Start("<Scene />");
        var (now, realNow) = (Time.Now, Time.RealNow);

        // One frame of 3 s moves game time by 0.1 s only, while real time takes all 3 s.
        game.Driver.Loop.Frame(3);

        Assert.Equal((0.1, 3), (Time.Now - now, Time.RealNow - realNow), (a, b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < 1e-4);
    }

    [Fact]
    public void A_hidden_window_stands_still_while_the_wall_clock_goes_on()
    {
        using var game = new TestGame().Start("""<Scene><Node name="a" component="Sleepy" visible="no" /></Scene>""");
        var a = Scenes.Active.Node.Find<Sleepy>("a")!;
        var (game60, real60) = (a.Wait.Seconds(60), a.Wait.RealSeconds(60));
        var (frames, wall) = (Time.FrameCount, Time.Device.GetUtcNow());

        game.Driver.Minimise(seconds: 60);

        Assert.Equal([true, false], a.Pauses);
        // The whole minute falls into a single counted frame, which is why the wait in real time
        // is over and the one in game time is not.
        Assert.Equal(frames + 1, Time.FrameCount);
        Assert.Equal(60, (Time.Device.GetUtcNow() - wall).TotalSeconds, tolerance: 0.1);
        Assert.True(real60.IsCompleted && !game60.IsCompleted);
    }

    [Fact]
    public void Life_goes_on_behind_another_window()
    {
        using var game = new TestGame().Start("""<Scene><Node name="a" component="Sleepy" /></Scene>""");
        var a = Scenes.Active.Node.Find<Sleepy>("a")!;
        var frames = Time.FrameCount;

        game.Driver.LoseFocus();

        // Losing the focus is no pause: OnPause stays silent and the next frame is counted as
        // usual.
        Assert.Equal((1, 0, frames + 1), (a.FocusLosses, a.Pauses.Count, Time.FrameCount));
    }
}
