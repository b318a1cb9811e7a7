namespace Engine;

/// <summary>The numbers of a property that a tween writes.</summary>
[Flags]
enum Axes { None = 0, X = 1, Y = 2, Z = 4, W = 8, All = X | Y | Z | W }

enum Goal
{
    Place,
    /// <summary>Counted from the start.</summary>
    Way,
    /// <summary>Degrees, reached the short way.</summary>
    Turn,
}

/// <summary>A tween that shares a property with others.</summary>
abstract class PropertyTween(Node node, double seconds, Ease ease) : Tween(node, seconds, ease)
{
    /// <summary>What it may still write.</summary>
    public Axes Axes { get; set; } = Axes.All;

    /// <summary>Grows with the order of first starts.</summary>
    public long Age { get; protected set; }

    /// <summary>Where a shake comes to rest; null for all else.</summary>
    public Vector4? Home { get; protected set; }

    /// <summary>The next that writes to the same property.</summary>
    public PropertyTween? Next { get; set; }
}

/// <summary>Moves one property of a node or graphic.</summary>
sealed class PropertyTween<TProperty>(IHasNode target, Vector4 goal, float seconds, Ease ease)
    : PropertyTween(target.Node, seconds, ease) where TProperty : IProperty
{
    Vector4 from;
    Vector4 goal = goal;
    Func<float, Vector4>? way;

    public Goal Goal { get; init; }

    /// <summary>It comes back to where it began. One that begins during another comes back to where that would.</summary>
    public bool IsShake { get; init; }

    /// <summary>Made at the start, from where the target stands: gives the value for a share of the way. Null: straight.</summary>
    public Func<Vector4, Func<float, Vector4>>? Route { get; init; }

    /// <summary>World places and places are one thing to write.</summary>
    static Type Claim { get; } = typeof(TProperty) == typeof(WorldPlaceProperty) ? typeof(PlaceProperty) : typeof(TProperty);

    private protected override void OnEnter()
    {
        if (Age == 0) Begin();
        Runner.Claims.Take(target, Claim, this);
    }

    private protected override void OnLeave(bool forGood) => Runner.Claims.GiveBack(target, Claim, this);

    private protected override void Write(float share)
    {
        if (Axes == Axes.None) return;
        var value = way is not null ? way(share) : share == 1 ? goal : from + (goal - from) * share;
        TProperty.Set(target, Axes == Axes.All ? value : Merge(TProperty.Get(target), value));
    }

    void Begin()
    {
        Age = Runner.NextAge();
        from = IsShake ? Runner.Claims.HomeOf(target, Claim) ?? TProperty.Get(target) : TProperty.Get(target);
        if (IsShake) Home = from;
        way = Route?.Invoke(from);
        if (Goal == Goal.Way) goal += from;
        if (Goal == Goal.Turn) goal.X = from.X + MathF.IEEERemainder(goal.X - from.X, 360);
    }

    Vector4 Merge(Vector4 old, Vector4 value) => new(
        (Axes & Axes.X) != 0 ? value.X : old.X,
        (Axes & Axes.Y) != 0 ? value.Y : old.Y,
        (Axes & Axes.Z) != 0 ? value.Z : old.Z,
        (Axes & Axes.W) != 0 ? value.W : old.W);
}
