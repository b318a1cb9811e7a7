namespace Gallery;

/// <summary>Draws a node to a place as a spring does, the faster the farther it is; on a scroll view it moves what that shows.</summary>
public sealed class LerpTween : Component
{
    const float Close = 0.01f;

    public Vector2 Target { get; private set; }
    public float Strength { get; private set; } = 10;

    Vector2 Place
    {
        get => Get<Scroll>() is { } scroll ? new((float)scroll.Offset, 0) : Node.Position;
        set
        {
            if (Get<Scroll>() is { } scroll) scroll.Offset = value.X;
            else Node.Position = value;
        }
    }

    /// <param name="target">The place in the node's parent; for a scroll view its offset, as x.</param>
    public static void Begin(Node node, Vector2 target, float strength)
    {
        var tween = node.Get<LerpTween>() ?? node.Add<LerpTween>();
        (tween.Target, tween.Strength, tween.Enabled) = (target, strength, true);
    }

    public static void Stop(Node node)
    {
        if (node.Get<LerpTween>() is { } tween) tween.Enabled = false;
    }

    /// <summary>The share of the way that is covered in so many seconds, a small step for each millisecond of at most one second.</summary>
    public static float ShareOf(float strength, float seconds) =>
        1 - MathF.Pow(1 - Math.Clamp(strength * 0.001f, 0, 1), MathF.Round(Math.Min(seconds, 1) * 1000));

    protected override void OnUpdate(float dt)
    {
        var next = Vector2.Lerp(Place, Target, ShareOf(Strength, dt));
        var isThere = Vector2.Distance(next, Target) < Close;
        Place = isThere ? Target : next;
        if (isThere) Enabled = false;
    }
}
