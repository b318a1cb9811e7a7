namespace Data;

/// <summary>Draws the ordinary orders of a restaurant.</summary>
public static class NormalOrders
{
    /// <summary>
    /// The orders that may come next. Who works in the restaurant, brings its special order or has ordered
    /// already cannot come in as another guest.
    /// </summary>
    public static List<MissionNormalMaster> Candidates(MemoryDatabase database, UserData player, RestaurantMaster restaurant)
    {
        var orders = database.MissionNormalMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level).ToList();
        HashSet<int> busy =
        [
            restaurant.CookCharacterId,
            restaurant.WaiterCharacterId,
            .. (player.SuRestaurantCharacter ?? [])
                .Where(staff => staff.CountryId == restaurant.CountryId && staff.IsEmployed)
                .Select(staff => staff.CharacterId),
            .. orders
                .Where(order => player.FindUserMission(order.CountryId, order.MissionId) is { IsOpen: true })
                .Select(order => order.CharacterId),
        ];
        var special = database.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.Level);
        if (special is not null) busy.Add(special.CharacterId);
        return orders.FindAll(order => !busy.Contains(order.CharacterId));
    }

    /// <summary>The next order, never the one just closed; nothing when nobody is left to come.</summary>
    public static MissionNormalMaster? Draw(
        MemoryDatabase database, UserData player, RestaurantMaster restaurant, Random random, int closedMissionId = 0)
    {
        var candidates = Candidates(database, player, restaurant).FindAll(order => order.MissionId != closedMissionId);
        return candidates.Count == 0 ? null : candidates[random.Next(candidates.Count)];
    }
}
