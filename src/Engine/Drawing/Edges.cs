namespace Engine;

/// <summary>Four widths, clockwise from the top.</summary>
public readonly record struct Edges(float Top, float Right, float Bottom, float Left);
