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

    /// <summary>Takes over what a reply has changed; the first one holds the whole state.</summary>
    internal void Merge(ResponseBase response)
    {
        if (response is HomeFirstResponse) UserData.OverwriteFrom(response.UserData!);
        else UserData.UpdateIncremental(response.UserData, UtilDateTime.Now);
        if (response.UserData?.SuUserParam is not null) NotificationManager.Instance.AddStamina();
        if (response.UserData?.SuRestaurantCooking is not null) NotificationManager.Instance.AddCuisineComplete();
    }

    public bool IsEndlessModeOpen() => UserData.SuUserParam is { CanPlayEndless: > 0 };
}
