using Apis.User;
using App;
using Database.Restaurants;
using Restaurants;
using Utility;

namespace Server.Play;

/// <summary>Keeps the player's restaurants supplied with orders and staff, and opens new ones.</summary>
static class Orders
{
    /// <summary>Opens every country whose time and conditions have come, and names them.</summary>
    public static int[] OpenCountries(this Session session)
    {
        var state = session.State;
        int[] opened =
        [
            .. session.Database.CountryMasterTable.GetCountryMastersCountryType((int)CountryType.Normal)
                .Where(country => state.FindUserRestaurant(country.CountryId) is null
                    && Dates.HasCome(country.StartAt, session.Now)
                    && RestaurantRules.IsOpen(session.Database, state, country.CountryId))
                .Select(country => country.CountryId),
        ];
        foreach (var country in opened) session.SetRestaurant(new() { CountryId = country, CountryLevel = 1 });
        foreach (var country in opened) session.Staff(country);
        foreach (var country in opened) session.FillOrders(country);
        return opened;
    }

    /// <summary>Hires extra cooks and waiters, as many as the restaurant's level has places for.</summary>
    public static void Staff(this Session session, int countryId)
    {
        var state = session.State;
        var restaurant = session.LevelOf(countryId);
        if (restaurant is null) return;

        var guest = session.Database.MissionKeyMasterTable.FindByCountryIdAndLevel(countryId, restaurant.Level)?.CharacterId;
        int?[] taken = [restaurant.CookCharacterId, restaurant.WaiterCharacterId, guest];
        var positions = session.Database.RestaurantPositionMasterTable.GetActiveRestaurantPositionMasters(countryId, restaurant.Level);
        state.SuRestaurantCharacter =
        [
            .. state.SuRestaurantCharacter.Without(staff => staff.CountryId == countryId),
            .. Hire(RestaurantPositionType.CookSub, SubStaffCharacterType.Cook),
            .. Hire(RestaurantPositionType.WaiterSub, SubStaffCharacterType.Waiter),
        ];

        IEnumerable<UserRestaurantCharacter> Hire(RestaurantPositionType position, SubStaffCharacterType role)
        {
            var candidates = session.Database.CharacterMasterTable.All
                .Where(character => character.RestaurantLotType == (int)role && !taken.Contains(character.CharacterId)).ToArray();
            session.Random.Shuffle(candidates);
            return candidates
                .Take(positions.Count(place => place.Type == (int)position))
                .Select(character => new UserRestaurantCharacter
                {
                    CountryId = countryId,
                    Type = (int)role,
                    CharacterId = character.CharacterId,
                })
                .ToArray();
        }
    }

    /// <summary>Draws orders until the restaurant has as many as its level allows, or nobody is left to come.</summary>
    public static void FillOrders(this Session session, int countryId, int closedMissionId = 0)
    {
        var restaurant = session.LevelOf(countryId);
        if (restaurant is null) return;

        var state = session.State;
        var open = state.FindUserMissions(countryId).Count(mission => mission.IsOpen && session.IsNormal(mission.MissionId));
        for (; open < restaurant.NormalMissionMaxCount; open++)
        {
            if (NormalOrders.Draw(session.Database, state, restaurant, session.Random, closedMissionId) is not { } order) return;
            session.AddOrder(order.MissionId, countryId);
        }
    }

    /// <summary>The client brings in the newest order, so each is at least a second newer than all others.</summary>
    public static void AddOrder(this Session session, int missionId, int countryId)
    {
        var state = session.State;
        var newest = (state.SuMission ?? []).Select(mission => Dates.Read(mission.CreatedAt)).DefaultIfEmpty().Max();
        var createdAt = newest < session.Now ? session.Now : newest.AddSeconds(1);
        var order = new UserMission { MissionId = missionId, CountryId = countryId, CreatedAt = Dates.Write(createdAt) };
        state.SuMission = state.SuMission.With(order, mission => mission.MissionId == missionId);
    }

    public static bool IsNormal(this Session session, int missionId) =>
        session.Database.MissionNormalMasterTable.TryFindByMissionId(missionId, out _);

    static RestaurantMaster? LevelOf(this Session session, int countryId) =>
        session.State.FindUserRestaurant(countryId) is { } restaurant
            ? session.Database.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, restaurant.CountryLevel)
            : null;
}
