using System.Diagnostics;
using System.Reflection;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Something that the program played.</summary>
public sealed record PlayedSound(long Frame, string Name, float Pitch, float Volume);

/// <summary>What lives at this moment, and what the last frame allocated.</summary>
public sealed record LifeCounts(int Nodes, int Tweens, int Subscriptions, int PicturesOnGpu, int PicturesDecoded, long LastFrameBytes);

/// <summary>Plays the real program by script, frame by frame, without a window unless asked for one.</summary>
public sealed class Driver : IDisposable
{
    public const float FrameTime = 1 / 60f;

    static readonly TimeSpan LongestWork = TimeSpan.FromSeconds(60);

    readonly bool window;
    readonly Stopwatch watch = Stopwatch.StartNew();
    SKSurface? surface;
    long lastFrameBytes;
    long lastFrame = long.MaxValue;

    public Driver(Machine machine, Assembly game, bool window = false)
    {
        this.window = window;
        ObservableTracker.EnableTracking = true;
        Loop.Random = new(1);
        Loop = new(machine, game);
        if (window) Loop.OpenWindow();
    }

    public Loop Loop { get; }

    /// <summary>Draws every frame as a window would, instead of only those that are saved.</summary>
    public bool DrawsFrames { get; set; }

    /// <summary>Whether the game has ended the program.</summary>
    public bool HasQuit => Loop.IsQuitting;

    public IReadOnlyList<PlayedSound> Sounds => Loop.Mixer.Played;

    public LifeCounts Counts
    {
        get
        {
            var subscriptions = 0;
            ObservableTracker.ForEachActiveTask(_ => subscriptions++);
            return new(Loop.World.NodeCount, Loop.Tweens.Count, subscriptions, Renderer.PicturesOnGpu, Picture.Decoded, lastFrameBytes);
        }
    }

    /// <summary>Opens a scene and goes on until it stands.</summary>
    public void Start(string scene) => Finish(Scenes.Load(scene));

    public void Run(float seconds) => Frames((int)MathF.Round(seconds / FrameTime));

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++) Frame();
    }

    /// <summary>
    /// What a steady frame allocates, drawing included: the least of some frames, for clocks and callbacks may make something now and then.
    /// </summary>
    public long LeastFrameBytes(int frames = 20)
    {
        var (drew, least) = (DrawsFrames, long.MaxValue);
        DrawsFrames = true;
        for (var i = 0; i < frames; i++)
        {
            Frame();
            least = Math.Min(least, lastFrameBytes);
        }
        DrawsFrames = drew;
        return least;
    }

    /// <summary>Turns frames until the test holds; gives up after so much game time.</summary>
    public void Until(Func<bool> test, float atMost = 20)
    {
        for (float passed = 0; !test(); passed += FrameTime)
        {
            if (passed > atMost) throw new TimeoutException($"Not reached in {atMost} s. {Describe()}");
            Frame();
        }
    }

    /// <summary>Turns frames until a task has ended and gives its result.</summary>
    public T Finish<T>(Task<T> task, float atMost = 20)
    {
        Finish((Task)task, atMost);
        return task.Result;
    }

    public void Finish(Task task, float atMost = 20)
    {
        Until(() => task.IsCompleted, atMost);
        task.GetAwaiter().GetResult();
    }

    /// <summary>Whether a node of that name or path, or with that text, can be seen.</summary>
    public bool Shows(string nodeOrText) => Search(nodeOrText, shownOnly: true) is not null;

    public Node Find(string nodeOrText) => Search(nodeOrText, shownOnly: true) ?? Search(nodeOrText, shownOnly: false)
        ?? throw new InvalidOperationException($"There is no \"{nodeOrText}\". {Describe()}");

    public T Find<T>(string nodeOrText) where T : class => Find(nodeOrText).Get<T>()
        ?? throw new InvalidOperationException($"{Find(nodeOrText).Path} carries no {typeof(T).Name}.");

    /// <summary>Taps the middle of a node; fails if a person could not.</summary>
    public void Tap(string nodeOrText)
    {
        var node = Find(nodeOrText);
        if (!node.IsShown) throw new InvalidOperationException($"{node.Path} is hidden. {Describe()}");
        var place = node.ScreenRect.Center;
        var hit = Input.Hits(place).FirstOrDefault().Node;
        if (hit is null) throw new InvalidOperationException($"{node.Path} takes no taps at {place}. {Describe()}");
        if (!hit.IsWithin(node) && !node.IsWithin(hit)) throw new InvalidOperationException($"{node.Path} is covered by {hit.Path}. {Describe()}");
        if (!CanInteract(hit)) throw new InvalidOperationException($"{hit.Path} is disabled. {Describe()}");
        Tap(place);
    }

    public void Tap(Vector2 position)
    {
        Loop.Input.Post(new(InputKind.Move, position));
        Loop.Input.Post(new(InputKind.Down, position));
        Frame();
        Loop.Input.Post(new(InputKind.Up, position));
        Frame();
    }

    /// <param name="rest">So long the finger stays where it has come to, before it leaves.</param>
    public void Drag(Vector2 from, Vector2 to, float seconds = 0.2f, float rest = 0)
    {
        Loop.Input.Post(new(InputKind.Move, from));
        Loop.Input.Post(new(InputKind.Down, from));
        Frame();
        var steps = Math.Max(1, (int)MathF.Round(seconds / FrameTime));
        for (var i = 1; i <= steps; i++)
        {
            Loop.Input.Post(new(InputKind.Move, Vector2.Lerp(from, to, (float)i / steps)));
            Frame();
        }
        Run(rest);
        Loop.Input.Post(new(InputKind.Up, to));
        Frame();
    }

    public void Wheel(Vector2 position, float notches)
    {
        Loop.Input.Post(new(InputKind.Move, position));
        Loop.Input.Post(new(InputKind.Wheel, position, notches));
        Frame();
    }

    public void Key(string key)
    {
        Loop.Input.Post(new(InputKind.KeyDown, Text: key));
        Frame();
        Loop.Input.Post(new(InputKind.KeyUp, Text: key));
        Frame();
    }

    /// <summary>Taps a field and types a text into it.</summary>
    public void Type(string nodeName, string text)
    {
        Tap(nodeName);
        Type(text);
    }

    /// <summary>Types into the field that is being edited.</summary>
    public void Type(string text)
    {
        Loop.Input.Post(new(InputKind.Text, Text: text));
        Frame();
    }

    /// <summary>The program ends after so much game time, wherever the script is by then: it is left with a <see cref="ProgramEnded"/>.</summary>
    public void EndIn(float seconds) => lastFrame = Time.FrameCount + (long)(seconds / FrameTime);

    /// <summary>Hides the window for so much real time.</summary>
    public void Minimise(float seconds)
    {
        Loop.Pause(true);
        Loop.DeviceClock.Advance(seconds);
        Loop.Machine.Step(seconds);
        Loop.Pause(false);
        Frame();
    }

    /// <summary>Another window takes the focus.</summary>
    public void LoseFocus()
    {
        Loop.LoseFocus();
        Frame();
    }

    /// <summary>Saves what is shown as a PNG picture: the very pixels of the window, if there is one.</summary>
    public void Save(string file)
    {
        Loop.LayOut();
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, (Loop.Window?.Capture() ?? Screen.Capture()).ToPng());
    }

    /// <summary>All nodes that are shown, one a line, with their texts.</summary>
    public string Tree()
    {
        var text = new StringBuilder();
        foreach (var scene in Scenes.All) Write(scene.Node, 0);
        Write(Loop.World.Kept.Node, 0);
        return text.ToString();

        void Write(Node node, int depth)
        {
            if (!node.IsShown) return;
            text.Append(' ', depth * 2).Append(node.Name);
            if (node.Get<Text>() is { Value: { Length: > 0 } value }) text.Append(" \"").Append(value.Replace("\n", "\\n")).Append('"');
            text.AppendLine();
            foreach (var child in node.Children) Write(child, depth + 1);
        }
    }

    public void Dispose()
    {
        Loop.Dispose();
        surface?.Dispose();
    }

    SKCanvas Canvas => (surface ??= SKSurface.Create(new SKImageInfo((int)Screen.Long, (int)Screen.Long))).Canvas;

    void Frame()
    {
        if (Time.FrameCount >= lastFrame) throw new ProgramEnded();
        Loop.FinishWork(LongestWork);
        if (window && FrameTime * Time.FrameCount - watch.Elapsed.TotalSeconds is > 0 and var early) Thread.Sleep(TimeSpan.FromSeconds(early));
        var before = GC.GetAllocatedBytesForCurrentThread();
        Loop.Frame(FrameTime);
        if (DrawsFrames) Renderer.Show(Canvas, (int)Screen.Width, (int)Screen.Height);
        lastFrameBytes = GC.GetAllocatedBytesForCurrentThread() - before;
    }

    Node? Search(string nodeOrText, bool shownOnly)
    {
        var path = nodeOrText.Split('/');
        Node? byText = null;
        foreach (var root in Scenes.All.Append(Loop.World.Kept).Reverse())
        {
            var all = new List<Node>();
            root.Node.Collect(all, shownOnly);
            foreach (var node in all)
            {
                if (Ends(node, path)) return node;
                if (node.Get<Text>() is { } text && text.Value == nodeOrText) byText ??= node;
            }
        }
        return byText;
    }

    static bool Ends(Node? node, ReadOnlySpan<string> path)
    {
        if (node is null || node.Name != path[^1]) return false;
        for (var above = node.Parent; path.Length > 1 && above is not null; above = above.Parent)
            if (Ends(above, path[..^1])) return true;
        return path.Length == 1;
    }

    static bool CanInteract(Node node)
    {
        if (node.Get<Button>() is { Interactable: false }) return false;
        for (var x = node; x is not null; x = x.Parent)
            if (!x.Interactable) return false;
        return true;
    }

    string Describe()
    {
        var file = Path.Combine(Path.GetTempPath(), $"driver-{Environment.ProcessId}-{Time.FrameCount}.png");
        try { Save(file); }
        catch (Exception e) { file = e.Message; }
        return $"Picture: {file}\n{Tree()}";
    }
}
