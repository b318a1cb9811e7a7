namespace Game;

/// <summary>The player's crystals: those bought, and those that were given.</summary>
public sealed class StoneCount : Component
{
    [Wired] Text stonePurchaseCount = null!;
    [Wired] Text stoneFreeCount = null!;

    public void Refresh()
    {
        var player = UserDataCache.Instance.UserData.SuUserParam!;
        stonePurchaseCount.Value = player.StonePurchase.ToStringThousandSeparator();
        stoneFreeCount.Value = player.StoneFree.ToStringThousandSeparator();
    }
}
