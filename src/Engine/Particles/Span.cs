namespace Engine;

/// <summary>A number between two ends, drawn anew each time.</summary>
public readonly record struct Span(float From, float To);
