namespace Game;

/// <summary>With what the scene "EventTop" is opened.</summary>
public sealed record EventTopSceneData(int EventId);
