namespace Game;

/// <summary>What waits behind the menu.</summary>
public readonly record struct MenuBadgeData(bool HasPresent, bool HasStarReward, bool HasNewFriendRequest)
{
    public bool Any => HasPresent || HasStarReward || HasNewFriendRequest;

    public static MenuBadgeData Of(HomeData home) => new(home.HasPresent.ToBool(), home.HasStarReward.ToBool(), home.HasNewFriendRequest.ToBool());

    public bool Has(MenuType type) => type switch
    {
        MenuType.Present => HasPresent,
        MenuType.Star => HasStarReward,
        MenuType.Friend => HasNewFriendRequest,
        _ => false,
    };
}
