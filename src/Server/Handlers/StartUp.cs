using Server.Hosting;
using Server.Play;
using Server.Storage;

namespace Server.Handlers;

/// <summary>The way from the first request to the home screen.</summary>
public static class StartUp
{
    const int FanClubCampaign = 2;

    [BeforeLogin]
    public static GameBootData Boot(Session session, GameBootRequest request) => new()
    {
        PrivacyPolicyVersion = session.Settings.PrivacyPolicyVersion,
        UserPolicyDetailVersion = session.Settings.UserPolicyVersion,
        ConnectionHost = session.Settings.PublicAddress,
        ResourceHost = session.Settings.PublicAddress,
    };

    [BeforeLogin]
    public static NonceGenerateData CreateNonce(Session session, NonceGenerateRequest request) =>
        new() { Nonce = Accounts.CreateNonce(session.Settings.SigningKey, session.Now) };

    /// <summary>The same nonce gives the same player until the first login, in case the reply was lost.</summary>
    [BeforeLogin, RunsAgain]
    public static UserCreateData CreateUser(Session session, UserCreateRequest request)
    {
        var key = session.Settings.SigningKey;
        if (request.Nonce is not { } nonce
            || !Accounts.IsValidNonce(key, nonce, session.Now)
            || !Accounts.IsSigned(key, nonce, request.Signature))
            throw Refusal.BadRequest();

        var player = session.Store.FindPlayerByNonce(nonce) ?? NewPlayer.Add(session, nonce);
        if (player.LastLogin is { Length: > 0 }) throw Refusal.BadRequest();
        return new() { DisplayUserId = player.DisplayId, Uuid = player.Uuid };
    }

    [BeforeLogin, RunsAgain]
    public static UserLoginData LogIn(Session session, UserLoginRequest request)
    {
        if (request.Uuid is not { } uuid || session.Store.FindPlayerByUuid(uuid) is not { IsComputer: false } player) throw Refusal.NotLoggedIn();

        session.RenewContent();
        session.Enter(player);
        session.ForgetFuture();
        session.State.GcUser!.LastLoginAt = Dates.Write(session.Now);
        return new()
        {
            Token = session.Store.RenewToken(player.Id),
            TutorialStep = session.Param.TutorialStep,
            DisplayUserId = player.DisplayId,
            AssetVersion = session.AssetVersion,
        };
    }

    [RunsAgain]
    public static HomeFirstData EnterHome(Session session, HomeFirstRequest request)
    {
        session.OpenCountries();
        session.SupplyRestaurants();
        session.Resume();
        session.CheckEndless();
        session.AddToReply(reply =>
        {
            reply.OverwriteFrom(session.State);
            reply.GcAccountTransfer = new UserAccountTransfer();
        });
        return new()
        {
            IsFanClubCancel = session.Player.FanClub.HasLapsed.ToInt(),
            NextLoginBonusDate = Dates.Write(DueCampaigns(session).Any() ? session.Now.Date : session.Now.Date.AddDays(1)),
        };
    }

    public static HomeData VisitHome(Session session, HomeRequest request)
    {
        session.ForgetFuture();
        session.CheckEndless();
        session.MeetComputerPlayers();
        var player = session.Player;
        player.FanClub = player.FanClub with { HasLapsed = false };
        LoginBonus[] granted = [.. DueCampaigns(session).ToArray().Select(campaign => GrantDay(session, campaign))];
        return new()
        {
            HasStarReward = session.DueStarRewards().Any().ToInt(),
            HasPresent = (player.Presents.Length > 0).ToInt(),
            HasNewFriendRequest = session.Store.HasNewRequests(session.Row.Id).ToInt(),
            LoginBonus = granted.Length > 0 ? granted : null,
            NextLoginBonusDate = Dates.Write(session.Now.Date.AddDays(1)),
        };
    }

    static IEnumerable<LoginBonusMaster> DueCampaigns(Session session)
    {
        var today = Dates.Write(session.Now.Date);
        return session.Database.LoginBonusMasterTable.All.Where(campaign =>
            Dates.IsDuring(campaign.StartAt, campaign.EndAt, session.Now)
            && (campaign.BonusType != FanClubCampaign || session.Player.FanClub.Status == 1)
            && Array.Find(session.Player.LoginBonuses, progress => progress.LoginBonusId == campaign.LoginBonusId)?.LastDay != today
            && session.Database.LoginBonusRewardMasterTable.All.Any(reward => reward.LoginBonusId == campaign.LoginBonusId));
    }

    /// <summary>After the last day of a campaign its days start again.</summary>
    static LoginBonus GrantDay(Session session, LoginBonusMaster campaign)
    {
        var player = session.Player;
        var id = campaign.LoginBonusId;
        var rewards = session.Database.LoginBonusRewardMasterTable.All.Where(reward => reward.LoginBonusId == id).ToArray();
        var day = 1 + (Array.Find(player.LoginBonuses, progress => progress.LoginBonusId == id)?.Days ?? 0);
        if (day > rewards.Max(reward => reward.Days)) day = 1;

        foreach (var reward in rewards.Where(reward => reward.Days == day))
            session.AddPresent(reward.RewardObjectType, reward.RewardObjectId, reward.RewardQuantity, Texts.FromLoginBonus, Goods.FetchTerm);
        player.LoginBonuses = player.LoginBonuses.With(
            new() { LoginBonusId = id, Days = day, LastDay = Dates.Write(session.Now.Date) }, progress => progress.LoginBonusId == id);
        return new() { LoginBonusId = id, Days = day };
    }
}
