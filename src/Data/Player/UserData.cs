/*
 * Keeps the player's whole state, or a partial one in which null stands for unchanged, and carries
 * changes from one copy to another. ChangesSince compares with an earlier state and yields the
 * partial one; UpdateIncremental merges such a partial state, stores the result and then publishes
 * it. The static KeyedEntries rules say how the entries of an array are matched and how removals
 * are told, and both directions use the same rule. Restaurant staff is handled by country instead,
 * in MergeStaff and StaffChanges. The Find methods treat a null array as empty.
 */
using MessagePack;
using R3;

namespace Data;

/// <summary>
/// The player's state: in a reply only what changed, in the client's copy and in the server's the whole.
/// </summary>
[MessagePackObject]
public sealed class UserData
{
    /// <summary>
    /// With no removal function given, Changes says nothing of an entry that has vanished, so a
    /// merge can add or alter a character but not take one away.
    /// </summary>
    static readonly KeyedEntries<UserCharacter> Characters = new(entry => entry.CharacterId);
    /// <summary>
    /// An item is gone when its Quantity is below 1: Changes sends the vanished entry with Quantity
    /// 0, and Merge drops the held entry on seeing it.
    /// </summary>
    static readonly KeyedEntries<UserItem> Items =
        new(entry => entry.ItemId, entry => entry.Quantity < 1, (entry, _) => entry with { Quantity = 0 });
    static readonly KeyedEntries<UserFood> Foods = new(entry => entry.FoodId);
    static readonly KeyedEntries<UserRestaurant> Restaurants = new(entry => entry.CountryId);
    /// <summary>
    /// Three values make the key, as one mission can have several cookings. A vanished one travels
    /// with DeletedAt set, and that mark makes Merge remove the held entry.
    /// </summary>
    static readonly KeyedEntries<UserRestaurantCooking> Cookings = new(
        entry => (entry.CountryId, entry.MissionId, entry.CookingNumber),
        entry => !string.IsNullOrEmpty(entry.DeletedAt),
        (entry, now) => entry with { DeletedAt = Dates.Write(now) });
    /// <summary>
    /// No removes test is given, so a mission marked with DeletedAt replaces the held one and stays
    /// in the array.
    /// </summary>
    static readonly KeyedEntries<UserMission> Missions =
        new(entry => entry.MissionId, removal: (entry, now) => entry with { DeletedAt = Dates.Write(now) });
    static readonly KeyedEntries<UserStage> Stages = new(entry => entry.StageId);
    static readonly KeyedEntries<UserEndless> Endless = new(entry => entry.StageId);
    static readonly KeyedEntries<UserStageProgress> Progress = new(entry => entry.CountryId);
    /// <summary>
    /// An ended subscription travels unchanged; UpdateIncremental drops it after the merge because
    /// its LimitAt has come.
    /// </summary>
    static readonly KeyedEntries<UserSubscription> Subscriptions =
        new(entry => entry.ShopSubscriptionId, removal: (entry, _) => entry);
    static readonly KeyedEntries<UserCostumeEquip> Costumes = new(entry => (entry.PersonId, entry.CountryId));
    static readonly KeyedEntries<UserToken> Tokens = new(entry => entry.TokenId);
    static readonly KeyedEntries<UserAdvertisement> Videos = new(entry => entry.Type);

    /// <summary>
    /// Listeners belong to this object: OverwriteFrom leaves both subjects alone, so they stay
    /// attached when the content is replaced.
    /// </summary>
    readonly Subject<UserData> updated = new();
    readonly Subject<UserRestaurant?> restaurantUpdated = new();

    [Key("gc_user")] public CommonUser? GcUser { get; set; }
    [Key("gc_account_transfer")] public UserAccountTransfer? GcAccountTransfer { get; set; }
    [Key("su_user_param")] public UserParam? SuUserParam { get; set; }
    [Key("su_character")] public UserCharacter[]? SuCharacter { get; set; }
    [Key("su_item")] public UserItem[]? SuItem { get; set; }
    [Key("su_food")] public UserFood[]? SuFood { get; set; }
    [Key("su_restaurant")] public UserRestaurant[]? SuRestaurant { get; set; }
    [Key("su_restaurant_cooking")] public UserRestaurantCooking[]? SuRestaurantCooking { get; set; }
    [Key("su_restaurant_character")] public UserRestaurantCharacter[]? SuRestaurantCharacter { get; set; }
    [Key("su_mission")] public UserMission[]? SuMission { get; set; }
    [Key("su_stage")] public UserStage[]? SuStage { get; set; }
    [Key("su_endless")] public UserEndless[]? SuEndless { get; set; }
    [Key("su_stage_progress")] public UserStageProgress[]? SuStageProgress { get; set; }
    [Key("su_subscription")] public UserSubscription[]? SuSubscription { get; set; }
    [Key("su_costume_equip")] public UserCostumeEquip[]? SuCostumeEquip { get; set; }
    [Key("su_token")] public UserToken[]? SuToken { get; set; }
    [Key("su_advertisement")] public UserAdvertisement[]? SuAdvertisement { get; set; }

    /// <summary>Publishes this state after each merge.</summary>
    [IgnoreMember] public Observable<UserData> OnUpdateUserData => updated;

    /// <summary>Publishes nothing but the fact that restaurants came with a merge; they stand in this state.</summary>
    [IgnoreMember] public Observable<UserRestaurant?> OnUpdateRestaurant => restaurantUpdated;

    /// <summary>
    /// Takes over the same references, nulls included, so both objects then share their arrays and
    /// records. Nothing is published here.
    /// </summary>
    public void OverwriteFrom(UserData source)
    {
        GcUser = source.GcUser;
        GcAccountTransfer = source.GcAccountTransfer;
        SuUserParam = source.SuUserParam;
        SuCharacter = source.SuCharacter;
        SuItem = source.SuItem;
        SuFood = source.SuFood;
        SuRestaurant = source.SuRestaurant;
        SuRestaurantCooking = source.SuRestaurantCooking;
        SuRestaurantCharacter = source.SuRestaurantCharacter;
        SuMission = source.SuMission;
        SuStage = source.SuStage;
        SuEndless = source.SuEndless;
        SuStageProgress = source.SuStageProgress;
        SuSubscription = source.SuSubscription;
        SuCostumeEquip = source.SuCostumeEquip;
        SuToken = source.SuToken;
        SuAdvertisement = source.SuAdvertisement;
    }

    /// <summary>What everybody begins with, apart from the tutorial.</summary>
    public static UserData OfNewPlayer(DateTime now) => new()
    {
        GcUser = new() { Name = "", FriendNumMax = 30, LastLoginAt = "" },
        SuUserParam = new() { CharacterId = 100010001, Stamina = RulesDefine.USER_STAMINA_MAX, StaminaLastUpdatedAt = Dates.Write(now) },
        SuCharacter = [new() { CharacterId = 100010001 }, new() { CharacterId = 100050001 }, new() { CharacterId = 100020001 }],
        SuRestaurant = [new() { CountryId = RulesDefine.DEFAULT_COUNTRY, CountryLevel = 1 }],
        SuItem = [],
        SuFood = [],
        SuRestaurantCooking = [],
        SuRestaurantCharacter = [],
        SuMission = [],
        SuStage = [],
        SuEndless = [],
        SuStageProgress = [],
        SuSubscription = [],
        SuCostumeEquip = [],
        SuToken = [],
        SuAdvertisement = [],
    };

    /// <summary>
    /// Takes over what a reply says has changed. Everything is worked out first, then stored, then published,
    /// so that no listener sees half a reply.
    /// </summary>
    public void UpdateIncremental(UserData? reply, DateTime now)
    {
        if (reply is null) return;

        // A merge builds a new array, or returns the held one where the reply has null, so this
        // object stays as it was until OverwriteFrom, even if something throws. Expired
        // subscriptions are dropped just when the reply carries a subscription array.
        var merged = new UserData
        {
            GcUser = GcUser,
            GcAccountTransfer = GcAccountTransfer,
            SuUserParam = SuUserParam,
            SuCharacter = Characters.Merge(SuCharacter, reply.SuCharacter),
            SuItem = Items.Merge(SuItem, reply.SuItem),
            SuFood = Foods.Merge(SuFood, reply.SuFood),
            SuRestaurant = Restaurants.Merge(SuRestaurant, reply.SuRestaurant),
            SuRestaurantCooking = Cookings.Merge(SuRestaurantCooking, reply.SuRestaurantCooking),
            SuRestaurantCharacter = MergeStaff(SuRestaurantCharacter, reply.SuRestaurantCharacter),
            SuMission = Missions.Merge(SuMission, reply.SuMission),
            SuStage = Stages.Merge(SuStage, reply.SuStage),
            SuEndless = Endless.Merge(SuEndless, reply.SuEndless),
            SuStageProgress = Progress.Merge(SuStageProgress, reply.SuStageProgress),
            SuSubscription = reply.SuSubscription is null
                ? SuSubscription
                : [.. Subscriptions.Merge(SuSubscription, reply.SuSubscription)!.Where(entry => !Dates.HasCome(entry.LimitAt, now))],
            SuCostumeEquip = Costumes.Merge(SuCostumeEquip, reply.SuCostumeEquip),
            SuToken = Tokens.Merge(SuToken, reply.SuToken),
            SuAdvertisement = Videos.Merge(SuAdvertisement, reply.SuAdvertisement),
        };
        OverwriteFrom(merged);
        // The held account object is rewritten in place, so whoever has a reference to it sees the
        // new values. One is created first if none was held.
        if (reply.GcUser is not null) (GcUser ??= new CommonUser()).OverwriteFrom(reply.GcUser);
        if (reply.SuUserParam is not null) (SuUserParam ??= new UserParam()).OverwriteFrom(reply.SuUserParam);

        // The value is null because listeners read the restaurants from this state, which is
        // already stored. An empty array in the reply triggers this too.
        if (reply.SuRestaurant is not null) restaurantUpdated.OnNext(null);
        updated.OnNext(this);
    }

    /// <summary>
    /// What a client that holds an earlier state must merge to hold this one; nothing if they are equal.
    /// The transfer password never travels this way.
    /// </summary>
    public UserData? ChangesSince(UserData before, DateTime now)
    {
        // The earlier state must not share objects with this one: an object edited in place would
        // be compared with itself and the change missed.
        var changes = new UserData
        {
            GcUser = GcUser == before.GcUser ? null : GcUser,
            SuUserParam = SuUserParam == before.SuUserParam ? null : SuUserParam,
            SuCharacter = Characters.Changes(before.SuCharacter, SuCharacter, now),
            SuItem = Items.Changes(before.SuItem, SuItem, now),
            SuFood = Foods.Changes(before.SuFood, SuFood, now),
            SuRestaurant = Restaurants.Changes(before.SuRestaurant, SuRestaurant, now),
            SuRestaurantCooking = Cookings.Changes(before.SuRestaurantCooking, SuRestaurantCooking, now),
            SuRestaurantCharacter = StaffChanges(before.SuRestaurantCharacter ?? [], SuRestaurantCharacter ?? [], now),
            SuMission = Missions.Changes(before.SuMission, SuMission, now),
            SuStage = Stages.Changes(before.SuStage, SuStage, now),
            SuEndless = Endless.Changes(before.SuEndless, SuEndless, now),
            SuStageProgress = Progress.Changes(before.SuStageProgress, SuStageProgress, now),
            SuSubscription = Subscriptions.Changes(before.SuSubscription, SuSubscription, now),
            SuCostumeEquip = Costumes.Changes(before.SuCostumeEquip, SuCostumeEquip, now),
            SuToken = Tokens.Changes(before.SuToken, SuToken, now),
            SuAdvertisement = Videos.Changes(before.SuAdvertisement, SuAdvertisement, now),
        };
        return changes.IsEmpty() ? null : changes;
    }

    /// <summary>How many videos are left for that use today.</summary>
    public int GetAdsCount(AdsCountType type, DateTime now)
    {
        var held = SuAdvertisement?.FirstOrDefault(entry => entry.Type == (int)type);
        // With PermitCount 2 and a reset still ahead the answer is 2; once ResetAt has come it is
        // the full count, though the entry still says 2. Without an entry the full count holds as
        // well.
        return held is null || Dates.HasCome(held.ResetAt, now) ? CurrencyDefine.GetAdsCountMax() : held.PermitCount;
    }

    /// <summary>How many of these tokens the player has; more than one can hold do not count.</summary>
    public int GetTokenCount(int tokenId) =>
        Math.Min(SuToken?.FirstOrDefault(token => token.TokenId == tokenId)?.Quantity ?? 0, RulesDefine.TOKEN_MAX_NUM);

    /// <summary>
    /// Filters on enumeration, over the array held at the time of the call; a merge does not alter
    /// that array. Missions marked with DeletedAt are included.
    /// </summary>
    public IEnumerable<UserMission> FindUserMissions(int countryId) =>
        (SuMission ?? []).Where(mission => mission.CountryId == countryId);

    public UserMission? FindUserMission(int countryId, int missionId) =>
        FindUserMissions(countryId).FirstOrDefault(mission => mission.MissionId == missionId);

    public int GetUserMissionStatus(int countryId, int missionId, int cookingNumber) =>
        FindUserMission(countryId, missionId)?.GetStatus(cookingNumber) ?? 0;

    public bool IsDataNotUserMission(int countryId, int missionId) => FindUserMission(countryId, missionId) is null;

    public UserRestaurant? FindUserRestaurant(int countryId) =>
        SuRestaurant?.FirstOrDefault(restaurant => restaurant.CountryId == countryId);

    public bool IsExistsCurrentCountry(int countryId) => FindUserRestaurant(countryId) is not null;

    public IEnumerable<UserRestaurant> GetUserRestaurantsWithOutTutorial() =>
        (SuRestaurant ?? []).Where(restaurant => restaurant.CountryId != RulesDefine.TutorialCountry);

    /// <summary>
    /// The array is new but its entries are the held ones, so editing an entry edits the state.
    /// </summary>
    public UserRestaurantCooking[] FindUserRestaurantCookings(int countryId) =>
        [.. (SuRestaurantCooking ?? []).Where(cooking => cooking.CountryId == countryId)];

    public UserRestaurantCooking[] FindUserRestaurantCookings(int countryId, int missionId) =>
        [.. FindUserRestaurantCookings(countryId).Where(cooking => cooking.MissionId == missionId)];

    public UserRestaurantCooking? FindUserRestaurantCooking(int countryId, int missionId, int cookingNumber) =>
        FindUserRestaurantCookings(countryId, missionId).FirstOrDefault(cooking => cooking.CookingNumber == cookingNumber);

    /// <summary>
    /// True for a cooking that is not held and also for one that is held but marked with DeletedAt.
    /// </summary>
    public bool IsIllegalOrDataNotUserRestaurantCooking(int countryId, int missionId, int number) =>
        FindUserRestaurantCooking(countryId, missionId, number) is not { } cooking || !string.IsNullOrEmpty(cooking.DeletedAt);

    /// <summary>A copy that later merges leave alone.</summary>
    public T GetUserData<T>(T value) => Wire.Copy(value);

    /// <summary>
    /// Replaces the staff of each country that the changes name and leaves other countries alone.
    /// With staff 1 and 2 held in country 1 and staff 3 in country 2, a change with only staff 2,
    /// employed in country 1, leaves 3 and 2.
    /// </summary>
    static UserRestaurantCharacter[]? MergeStaff(UserRestaurantCharacter[]? held, UserRestaurantCharacter[]? changes)
    {
        if (changes is null) return held;

        var named = changes.Where(staff => staff is not null).ToArray();
        // Collected before the IsEmployed filter, so a country whose entries all say gone is still
        // cleared; filtering first would leave its old staff in place.
        var countries = named.Select(staff => staff.CountryId).ToHashSet();
        return
        [
            .. (held ?? []).Where(staff => !countries.Contains(staff.CountryId)),
            .. named.Where(staff => staff.IsEmployed),
        ];
    }

    /// <summary>The full staff of each country in which it changed; of a country left empty, the last staff as gone.</summary>
    static UserRestaurantCharacter[]? StaffChanges(
        UserRestaurantCharacter[] before, UserRestaurantCharacter[] after, DateTime now)
    {
        List<UserRestaurantCharacter> changes = [];
        // Both states are searched, since a country may have staff in only one of them.
        foreach (var country in before.Concat(after).Select(staff => staff.CountryId).Distinct())
        {
            var old = before.Where(staff => staff.CountryId == country);
            var present = after.Where(staff => staff.CountryId == country);
            // Compares in order, so the same staff in another order counts as a change.
            if (old.SequenceEqual(present)) continue;
            // MergeStaff replaces a country as a whole, so the full staff is sent even if one
            // entry changed; sending just that one would dismiss the others. A country left empty
            // has no entry to name it, so its old staff goes out with DeletedAt set.
            changes.AddRange(present.Any() ? present : old.Select(staff => staff with { DeletedAt = Dates.Write(now) }));
        }

        return changes.Count == 0 ? null : [.. changes];
    }

    /// <summary>
    /// Covers the members that ChangesSince fills. One added there must be added here too, or a
    /// state in which nothing else changed would be reported as equal.
    /// </summary>
    bool IsEmpty() =>
        (GcUser, SuUserParam, SuCharacter, SuItem, SuFood, SuRestaurant, SuRestaurantCooking, SuRestaurantCharacter)
            is (null, null, null, null, null, null, null, null)
        && (SuMission, SuStage, SuEndless, SuStageProgress, SuSubscription, SuCostumeEquip, SuToken, SuAdvertisement)
            is (null, null, null, null, null, null, null, null);
}
