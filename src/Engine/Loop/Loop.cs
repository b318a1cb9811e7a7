using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using SkiaSharp;

namespace Engine;

/// <summary>The one running program: turns the frames and owns all that lives in them.</summary>
public sealed class Loop : IDisposable
{
    const float LongestFrame = 0.1f;

    /// <summary>A second: whether a minimised window is wanted again.</summary>
    const int LooksWhilePaused = 10;

    /// <summary>After the last scene has gone: by then the next screen has made all it needs.</summary>
    static readonly TimeSpan TimeUntilTidy = TimeSpan.FromSeconds(3);

    /// <summary>On one screen dialogs come and go, too.</summary>
    static readonly TimeSpan TimeBetweenTidying = TimeSpan.FromSeconds(20);

    const long RoomForHidden = 64_000_000;

    readonly LoopContext context = new();
    readonly FrameStreams streams = new();
    readonly SynchronizationContext? outerContext = SynchronizationContext.Current;
    readonly Action<SKCanvas, int, int> draw = Renderer.Show;
    IDisposable? tidying;
    bool isPaused;
    int works;

    public Loop(Machine machine, Assembly game)
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        SpareMemory.ReturnLargePieces();
        Machine = machine;
        Game = game;
        Current = this;
        Began?.Invoke();
        GameClock = new(() => DateTimeOffset.UnixEpoch.AddSeconds(GameClock!.Now));
        DeviceClock = new(() => machine.UtcNow);
        SynchronizationContext.SetSynchronizationContext(context);
        ObservableSystem.DefaultFrameProvider = streams;
        ObservableSystem.DefaultTimeProvider = GameClock;
        ObservableSystem.RegisterUnhandledExceptionHandler(static e => Log.Error(e.ToString()));
        World = new();
        Changes = new(World);
        Content = new(machine.ContentFolders, game);
    }

    public static Loop Current { get; private set; } = null!;

    /// <summary>Nothing may keep what lived in the loop before.</summary>
    internal static event Action? Began;

    /// <summary>The chance that the whole game shares; tests seed it.</summary>
    public static Random Random { get; set; } = new();

    public Machine Machine { get; }
    public Assembly Game { get; }

    internal World World { get; }
    internal SceneChanges Changes { get; }
    internal ContentStore Content { get; }
    internal ScreenState Screen { get; } = new();
    internal InputState Input { get; } = new();
    internal PointerDispatch Pointers { get; } = new();
    internal Layout Layout { get; } = new();
    internal TweenRunner Tweens { get; } = new();
    internal Mixer Mixer { get; } = new();
    internal Waiting Waiting { get; } = new();
    internal IWindow? Window { get; private set; }

    internal LoopClock GameClock { get; }
    internal LoopClock DeviceClock { get; }
    internal float Delta { get; private set; }
    internal float RealDelta { get; private set; }
    internal float TimeScale { get; set; } = 1;
    internal long FrameCount { get; private set; }
    internal bool IsQuitting { get; private set; }

    /// <summary>Told after each frame of <see cref="Run"/> for how many seconds it has worked.</summary>
    internal Action<double>? Worked { get; set; }

    /// <summary>Frames a second. Beside another program half of them will do, and spare the battery.</summary>
    int Pace => isPaused ? LooksWhilePaused : Window is { IsInUse: false } ? Screen.FrameRate / 2 : Screen.FrameRate;

    /// <summary>Marks background work, so that a driver waits for it before the next frame.</summary>
    public static IDisposable Work() => new WorkMark(Current);

    /// <summary>Opens the first scene and turns frames until <c>Platform.Device.Quit()</c>.</summary>
    public void Run(string scene)
    {
        OpenWindow();
        Scenes.Load(scene).Forget();
        Task.Run(ComponentTypes.Of(Game).Learn).Forget();
        var watch = Stopwatch.StartNew();
        double last = 0;
        while (!IsQuitting)
        {
            var now = watch.Elapsed.TotalSeconds;
            try
            {
                Frame((float)(now - last));
            }
            catch (Exception e)
            {
                // Whatever has gone wrong once, the player can still act and save.
                Log.Error(e.ToString());
            }
            last = now;
            Worked?.Invoke(watch.Elapsed.TotalSeconds - now);
            Rest(watch, now + 1.0 / Pace);
        }
        World.Tell(static c => c.OnQuit());
    }

    /// <summary>Turns one frame by hand.</summary>
    public void Frame(float seconds)
    {
        Window?.ReadEvents();
        if (Window is { IsClosed: true }) Quit();
        Pause(Window is { IsMinimised: true });
        DeviceClock.Advance(seconds);
        Machine.Step(seconds);
        if (isPaused) return;

        FrameCount++;
        RealDelta = seconds;
        Delta = Math.Min(seconds, LongestFrame) * TimeScale;
        GameClock.Advance(Delta);

        Screen.Step(this);
        Input.Step();
        Pointers.Step();
        if (Input.WentDown("F1")) DebugPanel.Toggle();
        Changes.Run();
        World.RunStarts();
        World.RunUpdates(Delta);
        streams.Run();
        Tweens.Step(Delta, RealDelta);
        RunAwaits();
        World.RunAnimations(Delta);
        World.RunLateUpdates(Delta);
        Tweens.Begin();
        LayOut();
        Mixer.Step(RealDelta);
        Window?.Show(draw);
        World.BuryDead();
    }

    /// <summary>Ends <see cref="Run"/> after this frame.</summary>
    public void Quit() => IsQuitting = true;

    public void Dispose()
    {
        tidying?.Dispose();
        foreach (var scene in World.Scenes.ToArray()) scene.Node.DestroyNow();
        World.Scenes.Clear();
        World.Kept.Node.DestroyNow();
        Mixer.Dispose();
        Machine.Step(0);
        Window?.Dispose();
        SynchronizationContext.SetSynchronizationContext(outerContext);
    }

    internal void OpenWindow()
    {
        Window = Machine.OpenWindow();
        tidying = Disposable.Combine(
            Changes.Unloaded.Debounce(TimeUntilTidy).Subscribe(_ => Tidy(hasSceneGone: true)),
            Observable.Interval(TimeBetweenTidying).Subscribe(_ => Tidy(hasSceneGone: false)));
    }

    /// <summary>Gives back the memory of what has gone, and of pictures that no node holds any more.</summary>
    /// <param name="room">In bytes: so much of the latter may stay.</param>
    internal void Tidy(bool hasSceneGone, long room = RoomForHidden)
    {
        var graphics = new List<Graphic>();
        foreach (var scene in World.Scenes.Append(World.Kept)) scene.Node.Collect(graphics, shownOnly: false);
        var hasLetGo = Content.LetGo([.. graphics.Select(static graphic => graphic.Picture).OfType<Picture>()], room);
        if (hasSceneGone || hasLetGo) Task.Run(SpareMemory.GiveBack).Forget();
    }

    /// <summary>Hidden by the player: sound and frames stand still, the program's window and timers do not.</summary>
    internal void Pause(bool paused)
    {
        if (isPaused == paused) return;
        isPaused = paused;
        Mixer.Pause(paused);
        World.Tell(paused ? static c => c.OnPause(true) : static c => c.OnPause(false));
    }

    internal void LoseFocus() => World.Tell(static c => c.OnFocusLost());

    internal void LayOut()
    {
        foreach (var scene in World.Scenes) Layout.Run(scene.Node);
        Layout.Run(World.Kept.Node);
    }

    /// <summary>Waits until no marked work is left, and lets what it brings go on at once.</summary>
    internal void FinishWork(TimeSpan atMost)
    {
        var watch = Stopwatch.StartNew();
        while (Volatile.Read(ref works) > 0)
        {
            if (watch.Elapsed > atMost) throw new TimeoutException($"Background work has not ended in {atMost.TotalSeconds} s.");
            if (context.HasPosted) context.Run();
            else context.Arrived.WaitOne(1);
        }
    }

    void RunAwaits()
    {
        bool any;
        do
        {
            any = context.Run();
            any |= GameClock.Run();
            any |= DeviceClock.Run();
            any |= Waiting.Run();
        }
        while (any);
    }

    static void Rest(Stopwatch watch, double until)
    {
        var left = until - watch.Elapsed.TotalSeconds;
        if (left > 0.001) Thread.Sleep((int)(left * 1000));
    }

    /// <summary>Counted by the loop it began in: what a loop leaves unfinished does not hold up the next one.</summary>
    sealed class WorkMark : IDisposable
    {
        Loop? loop;

        public WorkMark(Loop? loop)
        {
            this.loop = loop;
            if (loop is not null) Interlocked.Increment(ref loop.works);
        }

        public void Dispose()
        {
            if (Interlocked.Exchange(ref loop, null) is { } counting) Interlocked.Decrement(ref counting.works);
        }
    }
}
