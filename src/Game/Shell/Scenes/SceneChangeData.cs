namespace App;

/// <summary>A scene change that a presenter asks its Main for, by transition id or by name.</summary>
public readonly record struct SceneChangeData(int TransitionId, string? SceneName = null, object? Args = null);
