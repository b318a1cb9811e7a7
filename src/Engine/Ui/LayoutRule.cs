namespace Engine;

/// <summary>Where a node hangs in its parent, as its template says it. Null means not given.</summary>
sealed record LayoutRule
{
    /// <summary>That of nodes made by code: they stand where code puts them.</summary>
    public static readonly LayoutRule None = new();

    public float? Left { get; init; }
    public float? Right { get; init; }
    public float? Top { get; init; }
    public float? Bottom { get; init; }
    public float? Width { get; init; }
    public float? Height { get; init; }
    public float X { get; init; }
    public float Y { get; init; }
    public float Grow { get; init; }
}
