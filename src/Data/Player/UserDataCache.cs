using Apis.CommonResponse;

namespace Networks;

/// <summary>Holds the client's copy of the player state.</summary>
public sealed class UserDataCache
{
    public static UserDataCache Instance { get; private set; } = new();

    /// <summary>Only ever filled, never replaced, so that subscriptions last.</summary>
    public UserData UserData { get; } = new();

    internal static void Begin() => Instance = new UserDataCache();

    public bool IsEndlessModeOpen() => UserData.SuUserParam is { CanPlayEndless: > 0 };
}
