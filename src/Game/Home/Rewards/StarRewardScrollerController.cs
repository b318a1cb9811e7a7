namespace Game;

/// <summary>The milestones still to be received, the lowest first.</summary>
public sealed class StarRewardScrollerController : ScrollerControllerBase<StarRewardScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    StarRewardMaster[] rewards = [];

    public bool HasRewards => rewards.Length > 0;

    /// <summary>The player's stars suffice for one at least.</summary>
    public bool HasReached => HasRewards && IsReached(rewards[0]);

    public void SetRewardViewData(int acquiredStar)
    {
        rewards = [.. DatabaseManager.Instance.StarRewardMasterTable.All.Where(reward => reward.Star > acquiredStar)];
        Initialize();
    }

    /// <summary>What has just been received hops off, and the rest moves up.</summary>
    /// <returns>What it was.</returns>
    public async Task<StarRewardMaster[]> Receive(int acquiredStar)
    {
        var received = Array.FindAll(rewards, reward => reward.Star <= acquiredStar);
        await HopOff(index => index < received.Length);
        SetRewardViewData(acquiredStar);
        CloseUp(received.Length);
        return received;
    }

    protected override int GetNumberOfCells() => rewards.Length;

    protected override void SetData(StarRewardScrollerCellView view, int dataIndex) =>
        view.SetData(rewards[dataIndex], IsReached(rewards[dataIndex]), imageLoader);

    static bool IsReached(StarRewardMaster reward) => UserDataCache.Instance.UserData.SuUserParam!.Star >= reward.Star;
}
