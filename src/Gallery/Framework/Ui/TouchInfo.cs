namespace Gallery;

/// <summary>What the pointer does in this frame.</summary>
/// <param name="TouchCount">Fingers on the screen.</param>
public readonly record struct TouchInfo(TouchUtility.TouchState State, int TouchCount);
