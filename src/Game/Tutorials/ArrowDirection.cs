namespace Game;

/// <summary>Where an arrow points.</summary>
public enum ArrowDirection { Up, Down, Right, Left }
