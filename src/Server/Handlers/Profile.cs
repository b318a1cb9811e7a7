using Server.Play;

namespace Server.Handlers;

/// <summary>The player's name, hearts, partner and costumes.</summary>
public static class Profile
{
    public static void Rename(Session session, UserNameRequest request) => session.SetName(request.Name);

    public static void SetAge(Session session, UserAgeRequest request) => session.SetBirthMonth(request.BirthYear, request.BirthMonth);

    public static void SelectCharacter(Session session, UserCharacterSelectRequest request) => session.ChoosePartner(request.CharacterId);

    public static void RecoverStamina(Session session, RecoverStaminaRequest request)
    {
        var hearts = session.Param.GetStamina(session.Now);
        if (hearts >= RulesDefine.USER_STAMINA_MAX) throw Refusal.Full(Texts.HeartsFull);

        switch ((RecoverType)request.Type)
        {
            case RecoverType.Stone:
                session.Pay(CurrencyDefine.GetStaminaRecovery());
                session.ChangeHearts(RulesDefine.USER_STAMINA_MAX - hearts);
                break;
            case RecoverType.Movie:
                session.TakeVideo(AdsCountType.RecoveryPuzzleStamina);
                session.ChangeHearts(1);
                break;
            default:
                throw Refusal.BadRequest();
        }
    }

    public static void Fetch(Session session, UserHomeRequest request) => session.AddToReply(reply => reply.SuUserParam = session.Param);

    public static void FetchOther(Session session, UserOtherParameterRequest request) =>
        session.AddToReply(reply => reply.SuUserParam = session.Param);

    public static FanClubData ShowFanClub(Session session, FanClubRequest request)
    {
        var link = session.Player.FanClub;
        if (link.CooperateId is null)
        {
            link = link with { CooperateId = Accounts.CreatePassword() };
            session.Store.Execute("UPDATE player SET fan_club_id = ?2 WHERE id = ?1", session.Row.Id, link.CooperateId);
        }

        session.Player.FanClub = link with { HasLapsed = false };
        return new()
        {
            IsFanClubCancel = link.HasLapsed.ToInt(),
            GcFanClub = new() { CooperateId = link.CooperateId, Status = link.Status },
        };
    }

    /// <summary>Elsewhere the club tells the server who its members are.</summary>
    public static FanClubData LinkFanClub(Session session, FanClubLinkRequest request)
    {
        if (!session.Settings.LetsPlayersLinkFanClub) throw Refusal.NotNow(Texts.NotAvailable);
        session.LinkFanClub(request.IsLinked.ToBool().ToInt());
        return ShowFanClub(session, new());
    }

    public static CostumeListData ListCostumes(Session session, CostumeListRequest request) => new() { SuCostume = session.Player.Costumes };

    public static void ChangeCostume(Session session, CostumeChangeRequest request)
    {
        if (session.State.FindUserRestaurant(request.CountryId) is null
            || !CanWear(CostumeType.Cook, request.CookCostumeId)
            || !CanWear(CostumeType.Staff, request.StaffCostumeId)
            || !CanWear(CostumeType.Customer, request.CustomerCostumeId))
            throw Refusal.NotNow(Texts.CostumeRefused);

        var worn = new UserCostumeEquip
        {
            PersonId = request.PersonId,
            CountryId = request.CountryId,
            CookCostumeId = request.CookCostumeId,
            StaffCostumeId = request.StaffCostumeId,
            CustomerCostumeId = request.CustomerCostumeId,
        };
        session.State.SuCostumeEquip = session.State.SuCostumeEquip.With(
            worn, held => held.PersonId == worn.PersonId && held.CountryId == worn.CountryId);

        bool CanWear(CostumeType role, long costumeId) => Costumes.CanWear(
            session.Database, session.Player.Costumes, request.PersonId, request.CountryId, role, costumeId);
    }

    public static AdvertisementGetItemData DrawGift(Session session, AdvertisementGetItemRequest request)
    {
        session.TakeVideo(AdsCountType.GetItemInRestaurant);
        var gifts = session.Database.AdvertisementRewardMasterTable.All;
        if (!gifts.Any) throw Refusal.NotNow(Texts.NotAvailable);

        var gift = Draw(gifts, session.Random.NextInt64(gifts.Sum(row => (long)row.Rate)));
        session.Grant(gift.RewardObjectType, gift.RewardObjectId, gift.RewardQuantity);
        return new()
        {
            RewardObjectType = gift.RewardObjectType,
            RewardObjectId = gift.RewardObjectId,
            RewardQuantity = gift.RewardQuantity,
        };
    }

    internal static void SetName(this Session session, string? name)
    {
        if (!UtilCharacterCheck.IsName(name) || session.RefusedWords.IsIn(name!))
            throw new Refusal(ErrorCodeDefine.User.RegistrationFailure, Texts.NameTitle, RuleTexts.NameRefused);
        session.State.GcUser!.Name = name;
    }

    internal static void SetBirthMonth(this Session session, int year, int month)
    {
        if (year is < 1900 or > 9998 || month is < 1 or > 12 || new DateTime(year, month, 1) > session.Now) throw Refusal.BadRequest();
        session.Param.BirthDate = Dates.Write(new DateTime(year, month, 1));
    }

    static AdvertisementRewardMaster Draw(IEnumerable<AdvertisementRewardMaster> gifts, long ticket) =>
        gifts.First(row => (ticket -= row.Rate) < 0);
}
