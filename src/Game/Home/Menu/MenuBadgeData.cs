namespace Homes;

/// <summary>What waits behind the menu.</summary>
public readonly record struct MenuBadgeData(bool HasPresent, bool HasStarReward, bool HasNewFriendRequest)
{
    public bool Any => HasPresent || HasStarReward || HasNewFriendRequest;
}
