namespace Engine;

public enum TouchPhase { Down, Move, Rest, Up }

/// <summary>A finger in this frame; the mouse is the first.</summary>
public readonly record struct Touch(Vector2 Position, TouchPhase Phase);
