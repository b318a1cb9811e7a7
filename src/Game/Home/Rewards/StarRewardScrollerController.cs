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
    public async Task Receive(int acquiredStar)
    {
        var received = rewards.Count(reward => reward.Star <= acquiredStar);
        await HopOff(index => index < received);
        SetRewardViewData(acquiredStar);
        CloseUp(received);
    }

    protected override int GetNumberOfCells() => rewards.Length;

    protected override void SetData(StarRewardScrollerCellView view, int dataIndex) =>
        view.SetData(rewards[dataIndex], IsReached(rewards[dataIndex]), imageLoader);

    static bool IsReached(StarRewardMaster reward) => UserDataCache.Instance.UserData.SuUserParam!.Star >= reward.Star;
}
