namespace Game;

/// <summary>Holds the client's copy of the player state.</summary>
public sealed class UserDataCache
{
    static readonly PerLoop<UserDataCache> instance = new(static () => new());

    public static UserDataCache Instance => instance.Value;

    /// <summary>Only ever filled, never replaced, so that subscriptions last.</summary>
    public UserData UserData { get; } = new();

    /// <summary>The player is being led into the game.</summary>
    public bool IsTutorial => UserData.SuUserParam is { IsTutorial: true };

    public bool IsEndlessModeOpen() => UserData.SuUserParam is { CanPlayEndless: > 0 };
}
