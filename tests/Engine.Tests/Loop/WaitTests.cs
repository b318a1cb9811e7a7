/*
 * Checks what a component can await, and what becomes of a wait when its time comes, its component
 * is destroyed or its task fails. The driver turns the frames, and continuations run within them,
 * so each result can be counted in frames. Sleeper notes the steps of an awaiting method,
 * including its finally block. The gate and the observable streams are held to the same rules:
 * order, game time, and an end with their owner.
 */
namespace Engine.Tests;

public sealed class Sleeper : Component
{
    public List<string> Steps { get; } = [];

    /// <summary>
    /// Takes a function rather than a task, so that "begins" is noted before the wait is even
    /// created.
    /// </summary>
    public async Task Sleep(Func<Task> wait)
    {
        Steps.Add("begins");
        try
        {
            await wait();
            Steps.Add($"awake {Time.FrameCount}");
        }
        finally
        {
            // Runs after a cancelled or failed wait as well, where "awake" is left out. That is
            // how the tests tell an ended wait from one still pending.
            Steps.Add("finally");
        }
    }
}

public sealed class WaitTests : IDisposable
{
    readonly TestGame game = new TestGame().Start("""<Scene><Node name="a" component="Sleeper" /></Scene>""");
    readonly Sleeper sleeper = Scenes.Active.Node.Find<Sleeper>("a")!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_wait_goes_on_in_the_frame_in_which_it_is_over()
    {
        var now = Time.FrameCount;
        var isReady = false;
        var stream = new Subject<int>();
        var work = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        (string Name, Func<Task> Wait, long Frames)[] table =
        [
            ("nothing", () => sleeper.Wait.Seconds(0), 0),
            ("already true", () => sleeper.Wait.Until(() => true), 0),
            ("a frame", () => sleeper.Wait.Frame(), 1),
            ("half a second", () => sleeper.Wait.Seconds(0.5f), 30),
            ("real time", () => sleeper.Wait.RealSeconds(0.5f), 30),
            ("a condition", () => sleeper.Wait.Until(() => isReady), 10),
            ("an event", () => sleeper.Wait.For(stream), 10),
            ("another thread", () => sleeper.Wait.For(work.Task), 11),
            ("the device's clock", () => Task.Delay(TimeSpan.FromSeconds(0.25), Time.Device), 15),
            ("three in a row", async () => { await sleeper.Wait.Frame(); await sleeper.Wait.Seconds(0.1f); await sleeper.Wait.Seconds(0); }, 7),
        ];
        var over = new Dictionary<string, long>();
        // All waits run side by side in the same frames. Those that are over at once write their 0
        // before the first frame is turned.
        foreach (var (name, wait, _) in table) Measure(name, wait).Forget();

        for (var i = 0; i < 40; i++)
        {
            // Set before the tenth frame, so the condition is found true within it and the wait
            // counts 10.
            if (i == 9) isReady = true;
            game.Driver.Frames(1);
            if (i != 9) continue;
            // Comes after the tenth frame while the count still stands at 10, and the waiter goes
            // on at once. The task completed next runs its continuations asynchronously, so its
            // waiter is only reached in frame 11.
            stream.OnNext(1);
            work.SetResult();
        }

        Assert.Equal(table.Select(row => $"{row.Name}: {row.Frames}"), table.Select(row => $"{row.Name}: {over[row.Name]}"));

        async Task Measure(string name, Func<Task> wait)
        {
            await wait();
            over[name] = Time.FrameCount - now;
        }
    }

    [Fact]
    public void Waits_end_silently_with_their_component_and_run_their_finally_blocks()
    {
        sleeper.Sleep(() => sleeper.Wait.Seconds(1)).Forget();
        sleeper.Sleep(() => sleeper.Wait.For(new Subject<int>())).Forget();
        sleeper.Sleep(() => sleeper.Wait.For(new TaskCompletionSource().Task)).Forget();
        sleeper.Node.Visible = false;
        game.Driver.Frames(2);
        // Two frames hidden end none of the waits: no finally block has run yet.
        Assert.Equal(["begins", "begins", "begins"], sleeper.Steps);

        sleeper.Node.Destroy();
        game.Driver.Frames(1);

        Assert.Equal(["finally", "finally", "finally"], sleeper.Steps.Skip(3));
        // A wait begun after the destruction is handed back already cancelled.
        Assert.True(sleeper.Wait.Frame().IsCanceled);
        Assert.Empty(game.Complaints);
    }

    /// <summary>
    /// Derives from the cancellation exception, so a handler that swallows that whole family would
    /// lose this failure too.
    /// </summary>
    sealed class Refused : OperationCanceledException;

    [Fact]
    public void A_forgotten_failure_is_logged_even_if_it_is_a_kind_of_cancellation()
    {
        sleeper.Sleep(() => Task.FromException(new Refused())).Forget();
        sleeper.Sleep(() => Task.FromCanceled(new(true))).Forget();
        game.Driver.Frames(1);

        // Exactly one complaint: the task that was merely cancelled is not logged.
        Assert.Contains(nameof(Refused), Assert.Single(game.Complaints));
    }

    [Fact]
    public void A_gate_lets_callers_in_one_after_the_other_and_fails_them_when_it_closes()
    {
        var gate = new Gate();
        var order = new List<int>();
        // Result does not block here, because nobody holds the gate yet and the first caller
        // enters at once.
        var first = gate.Enter().Result;
        var given = new CancellationTokenSource();
        var tasks = new[] { Pass(1, default), Pass(2, given.Token), Pass(3, default), Pass(4, default) };
        given.Cancel();
        first.Dispose();
        // Releasing twice must count once, or a second caller would be let in beside the one
        // already inside.
        first.Dispose();
        game.Driver.Frames(3);
        // Caller 2 gave up while queueing and is passed over without holding up 3 and 4.
        Assert.Equal([1, 3, 4], order);

        // Holds the gate without ever releasing it, so that the next caller is still waiting when
        // the gate is disposed.
        _ = gate.Enter();
        var late = gate.Enter();
        gate.Dispose();
        game.Driver.Frames(1);
        Assert.IsType<ObjectDisposedException>(late.Exception?.InnerException);
        Assert.True(tasks[1].IsCanceled);

        async Task Pass(int who, CancellationToken gone)
        {
            using (await gate.Enter(gone)) order.Add(who);
        }
    }

    [Fact]
    public void Streams_run_in_game_time_and_end_with_their_component()
    {
        int updates = 0, ticks = 0;
        Observable.EveryUpdate().Subscribe(_ => updates++).AddTo(sleeper);
        Observable.Interval(TimeSpan.FromSeconds(0.1)).Subscribe(_ => ticks++).AddTo(sleeper);
        game.Driver.Run(seconds: 1);
        Time.Scale = 0;
        game.Driver.Run(seconds: 1);
        // At scale 0 the updates go on with the frames, 60 + 60, while the interval stands still
        // at the 10 ticks of the first second.
        Assert.Equal((120, 10), (updates, ticks));

        Time.Scale = 1;
        sleeper.Node.DestroyNow();
        game.Driver.Run(seconds: 1);
        Assert.Equal((120, 10), (updates, ticks));
    }
}
