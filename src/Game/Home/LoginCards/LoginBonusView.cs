namespace Game;

/// <summary>One campaign's card: today's gift, then what the next days bring.</summary>
public sealed class LoginBonusView : Component
{
    const int LOGIN_BONUS_MAX_COUNT = 4;

    LoginBonusPerformer performance = null!;

    public int Priority { get; private set; }

    public async Task Initialize(LoginBonus loginBonus, LoginBonusMaster master)
    {
        Priority = master.Priority;
        var rewards = GetRewards(loginBonus);
        var template = await Wait.For(AssetDataLoad.LoadLoginBonusAnimation<LoginBonusPerformer>(master.AnimationId));
        performance = template!.Copy(Node);
        performance.Initialize(rewards);
    }

    public Task Run(Observable<Unit> moveOnEvent) => performance.Run(moveOnEvent);

    /// <summary>At least as many as a card has slots: after its last day a campaign begins again.</summary>
    internal static List<LoginBonusRewardMaster> GetRewards(LoginBonus loginBonus)
    {
        var campaign = DatabaseManager.Instance.LoginBonusRewardMasterTable.All.Where(reward => reward.LoginBonusId == loginBonus.LoginBonusId).ToArray();
        if (campaign.Length == 0) throw new InvalidDataException($"The login campaign {loginBonus.LoginBonusId} has no gifts.");
        var rewards = campaign.Where(reward => reward.Days >= loginBonus.Days).ToList();
        for (var i = 0; rewards.Count < LOGIN_BONUS_MAX_COUNT; i++) rewards.Add(campaign[i % campaign.Length]);
        return rewards;
    }
}
