namespace Gallery;

/// <summary>Plays every daily card with one gift, with four and with seven.</summary>
public sealed class LoginCardsPage : Component
{
    static readonly int[] Counts = [4, 1, 7];

    [Wired] Text cardText = null!;
    [Wired] Button nextCardButton = null!;
    [Wired] Node cardHolder = null!;

    readonly Subject<Unit> moveOn = new();

    protected override void OnCreate()
    {
        nextCardButton.Clicked.Add(() => moveOn.OnNext(Unit.Default));
        Play().Forget();
    }

    async Task Play()
    {
        while (true)
            foreach (var campaign in DatabaseManager.Instance.LoginBonusMasterTable.All)
                foreach (var count in Counts)
                    await Play(campaign, count);
    }

    async Task Play(LoginBonusMaster campaign, int count)
    {
        cardText.Value = $"{campaign.AnimationId}: {count}";
        var template = await Wait.For(AssetDataLoad.LoadLoginBonusAnimation<LoginBonusPerformer>(campaign.AnimationId));
        var card = template!.Copy(cardHolder);
        card.Initialize([.. DatabaseManager.Instance.LoginBonusRewardMasterTable.All.Where(reward => reward.LoginBonusId == campaign.LoginBonusId).Take(count)]);
        await card.Run(moveOn);
        card.Node.Destroy();
    }
}
