namespace Engine;

/// <summary>Plays named clips, one at a time, on the nodes inside it. Its controller leads from clip to clip.</summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, Clip> clips = [];
    readonly Dictionary<string, AnimatorParameter> values = [];
    readonly List<AnimatorParameter> parameters = [];
    readonly Dictionary<Clip, BoundClip> bound = [];
    ClipRun? run;

    /// <summary>Clips and controller, from the template.</summary>
    internal AnimatorPlan Plan
    {
        get;
        set
        {
            field = value;
            foreach (var clip in value.Clips) clips[clip.Name] = clip;
            foreach (var (name, kind) in value.Parameters) parameters.Add(values[name] = new(name, kind));
            foreach (var change in value.Changes)
                if (change.On is { } name) values.TryAdd(name, new(name, ParameterKind.Trigger));
        }
    } = new([], [], []);

    public IReadOnlyDictionary<string, Clip> Clips => clips;

    /// <summary>In the order in which they are written.</summary>
    public IReadOnlyList<AnimatorParameter> Parameters => parameters;

    public string? Playing => run?.Clip.Name;

    /// <summary>Of the playing clip, in seconds at speed 1.</summary>
    public float Length => run?.Clip.Length ?? 0;

    /// <summary>0 stands still.</summary>
    [Setting] public float Speed { get; set; } = 1;

    /// <summary>The clip has played through, or none plays.</summary>
    public bool IsFinished => run is null or { IsRunning: false };

    /// <summary>Plays a clip from its beginning. The answer can be waited for.</summary>
    public Motion Play(string name)
    {
        if (!clips.TryGetValue(name, out var clip)) throw new ArgumentException($"{Node.Path}: the animator has no clip \"{name}\".", nameof(name));
        run?.Stop();
        run = new(this, clip, Bind(clip));
        run.Begin();
        return run;
    }

    /// <summary>Leads to another clip once; kept until a clip listens to it.</summary>
    public void Trigger(string name) => Set(name, 1);

    public void Set(string name, float value)
    {
        if (values.TryGetValue(name, out var parameter)) parameter.Value = value;
        else Log.Warning($"{Node.Path}: the animator has no parameter \"{name}\".");
    }

    public void Set(string name, bool value) => Set(name, value ? 1 : 0);

    /// <summary>Switched on it goes on where it was, or begins.</summary>
    protected internal override void OnShow()
    {
        if (run is null && Plan.Clips is [var first, ..]) Play(first.Name);
    }

    protected internal override void OnHide()
    {
        if (Node.IsShown) return;
        run?.Stop();
        run = null;
        foreach (var value in values.Values)
            if (value.Kind == ParameterKind.Trigger) value.Value = 0;
    }

    internal override void OnAnimate(float dt)
    {
        run?.Advance(dt * Speed);
        if (NextClip() is { } next) Play(next);
    }

    string? NextClip()
    {
        foreach (var change in Plan.Changes)
        {
            if (change.From is not null ? change.From != Playing : change.To == Playing && !IsTrigger(change.On)) continue;
            if (change.On is null ? run is { IsRunning: false } : Holds(change, values[change.On])) return change.To;
        }
        return null;
    }

    bool IsTrigger(string? name) => name is not null && values[name].Kind == ParameterKind.Trigger;

    static bool Holds(ClipChange change, AnimatorParameter parameter)
    {
        var value = parameter.Value;
        if (parameter.Kind == ParameterKind.Trigger)
        {
            parameter.Value = 0;
            return value != 0;
        }
        if (change is { Above: null, Below: null, Is: null }) return value != 0;
        return !(value <= change.Above) && !(value >= change.Below) && (change.Is is null || value == change.Is);
    }

    BoundClip Bind(Clip clip)
    {
        if (!bound.TryGetValue(clip, out var found))
        {
            bound[clip] = found = new(this, clip);
            foreach (var error in found.Errors) Log.Error($"{Node.Path}: {error}");
        }
        return found;
    }
}
