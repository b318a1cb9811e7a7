namespace Game;

/// <summary>Where on the screen pages stand.</summary>
public enum ExplainDirection { Top, Bottom, Center }
