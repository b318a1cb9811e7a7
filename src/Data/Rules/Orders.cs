namespace Data;

/// <summary>Keeps the player's restaurants supplied with orders and staff, and opens new ones.</summary>
public static class Orders
{
    /// <summary>Opens every country whose time and conditions have come, and names them.</summary>
    public static int[] OpenCountries(this ITurn turn)
    {
        var state = turn.State;
        int[] opened =
        [
            .. turn.Database.CountryMasterTable.GetCountryMastersCountryType((int)CountryType.Normal)
                .Where(country => state.FindUserRestaurant(country.CountryId) is null
                    && Dates.HasCome(country.StartAt, turn.Now)
                    && RestaurantRules.IsOpen(turn.Database, state, country.CountryId))
                .Select(country => country.CountryId),
        ];
        foreach (var country in opened) turn.SetRestaurant(new() { CountryId = country, CountryLevel = 1 });
        foreach (var country in opened) turn.Staff(country);
        foreach (var country in opened) turn.FillOrders(country);
        return opened;
    }

    /// <summary>Brings a restaurant to its next level, with new staff and orders, and names the countries that open with it.</summary>
    public static int[] Expand(this ITurn turn, int countryId)
    {
        var state = turn.State;
        var restaurant = state.FindUserRestaurant(countryId)!;
        turn.SetRestaurant(restaurant with { CountryLevel = restaurant.CountryLevel + 1 });
        foreach (var old in state.FindUserMissions(countryId).ToArray()) turn.Close(old);
        turn.Staff(countryId);
        turn.FillOrders(countryId);
        return turn.OpenCountries();
    }

    /// <summary>Hires extra cooks and waiters, as many as the restaurant's level has places for.</summary>
    public static void Staff(this ITurn turn, int countryId)
    {
        var state = turn.State;
        var restaurant = turn.LevelOf(countryId);
        if (restaurant is null) return;

        var guest = turn.Database.MissionKeyMasterTable.FindByCountryIdAndLevel(countryId, restaurant.Level)?.CharacterId;
        int?[] taken = [restaurant.CookCharacterId, restaurant.WaiterCharacterId, guest];
        var positions = turn.Database.RestaurantPositionMasterTable.GetActiveRestaurantPositionMasters(countryId, restaurant.Level);
        state.SuRestaurantCharacter =
        [
            .. state.SuRestaurantCharacter.Without(staff => staff.CountryId == countryId),
            .. Hire(RestaurantPositionType.CookSub, SubStaffCharacterType.Cook),
            .. Hire(RestaurantPositionType.WaiterSub, SubStaffCharacterType.Waiter),
        ];

        IEnumerable<UserRestaurantCharacter> Hire(RestaurantPositionType position, SubStaffCharacterType role)
        {
            var candidates = turn.Database.CharacterMasterTable.All
                .Where(character => character.RestaurantLotType == (int)role && !taken.Contains(character.CharacterId)).ToArray();
            turn.Random.Shuffle(candidates);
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
    public static void FillOrders(this ITurn turn, int countryId, int closedMissionId = 0)
    {
        var restaurant = turn.LevelOf(countryId);
        if (restaurant is null) return;

        var state = turn.State;
        var open = state.FindUserMissions(countryId).Count(mission => mission.IsOpen && turn.IsNormal(mission.MissionId));
        for (; open < restaurant.NormalMissionMaxCount; open++)
        {
            if (NormalOrders.Draw(turn.Database, state, restaurant, turn.Random, closedMissionId) is not { } order) return;
            turn.AddOrder(order.MissionId, countryId);
        }
    }

    /// <summary>The client brings in the newest order, so each is at least a second newer than all others.</summary>
    public static void AddOrder(this ITurn turn, int missionId, int countryId)
    {
        var state = turn.State;
        var newest = (state.SuMission ?? []).Select(mission => Dates.Read(mission.CreatedAt)).DefaultIfEmpty().Max();
        var createdAt = newest < turn.Now ? turn.Now : newest.AddSeconds(1);
        var order = new UserMission { MissionId = missionId, CountryId = countryId, CreatedAt = Dates.Write(createdAt) };
        state.SuMission = state.SuMission.With(order, mission => mission.MissionId == missionId);
    }

    /// <summary>Closes an order and lets the next guest come.</summary>
    public static void ReplaceOrder(this ITurn turn, UserMission order)
    {
        turn.Close(order);
        turn.FillOrders(order.CountryId, order.MissionId);
    }

    /// <summary>An ordinary order can be cancelled unless one of its dishes is on the stove or the counter.</summary>
    public static bool CanCancel(this ITurn turn, UserMission order) =>
        turn.IsNormal(order.MissionId)
        && !Array.Exists([order.Status1, order.Status2, order.Status3], status => (StatusType)status is StatusType.CookingStart or StatusType.CookingFinish);

    public static void SetOrder(this ITurn turn, UserMission order) =>
        turn.State.SuMission = turn.State.SuMission.With(order, held => held.MissionId == order.MissionId);

    public static bool IsNormal(this ITurn turn, int missionId) =>
        turn.Database.MissionNormalMasterTable.TryFindByMissionId(missionId, out _);

    /// <summary>A closed order stays listed, so that the change is seen.</summary>
    static void Close(this ITurn turn, UserMission order)
    {
        if (order.IsOpen) turn.SetOrder(order with { DeletedAt = Dates.Write(turn.Now) });
    }

    static RestaurantMaster? LevelOf(this ITurn turn, int countryId) =>
        turn.State.FindUserRestaurant(countryId) is { } restaurant
            ? turn.Database.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, restaurant.CountryLevel)
            : null;
}
