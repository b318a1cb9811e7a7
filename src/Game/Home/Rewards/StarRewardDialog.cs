namespace Game;

/// <summary>The rewards for collected stars: whatever the player's stars have reached is taken with one tap.</summary>
public sealed class StarRewardDialog : DialogBase
{
    [Wired] Text getStarText = null!;
    [Wired] CustomButton getActiveButton = null!;
    [Wired] Node zeroObject = null!;
    [Wired] Node scrollView = null!;
    [Wired] StarRewardScrollerController scrollViewController = null!;

    /// <summary>Answers whether rewards are left to take.</summary>
    public static async Task<bool> Ask(Component asker)
    {
        var acquired = await FetchAcquired(asker);
        var dialog = await DialogManager.Instance.ShowDialog<StarRewardDialog>("Home/Prefabs/Dialog/StarRewardDialog", dialog =>
        {
            dialog.getStarText.Value = UserDataCache.Instance.UserData.SuUserParam!.Star.ToStringThousandSeparator();
            dialog.scrollViewController.SetRewardViewData(acquired);
            dialog.ShowState();
        });
        return dialog.scrollViewController.HasReached;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        getActiveButton.OnClick(Receive);
    }

    /// <summary>The highest milestone received. Without an answer none counts as received.</summary>
    static async Task<int> FetchAcquired(Component asker) => await asker.Send(new StarListRequest()) is { } reply ? reply.Action.Star : -1;

    async Task Receive()
    {
        if (await this.Send(new StarReceiveRequest()) is not { } reply) return;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_STAR);
        var received = await scrollViewController.Receive(reply.Action.Star);
        ShowState();
        await Prizes.Tell(received.Select(static reward => new UserPresent
        {
            RewardObjectType = reward.RewardObjectType, RewardObjectId = reward.RewardObjectId, RewardQuantity = reward.RewardQuantity,
        }));
    }

    void ShowState()
    {
        getActiveButton.Interactable = scrollViewController.HasReached;
        scrollView.Visible = scrollViewController.HasRewards;
        zeroObject.Visible = !scrollViewController.HasRewards;
    }
}
