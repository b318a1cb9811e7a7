namespace Studio.Tables;

/// <summary>
/// Those who stroll about in a restaurant. Most are extras; one or two may order as well, so that a regular sits down now and
/// then. A restaurant keeps its visitors while it grows, and nobody stands on a floor twice.
/// </summary>
static class Visitors
{
    const int FewestAtTwoRegulars = 4;

    public static void AddTo(MasterRows rows, RestaurantMaster restaurant)
    {
        var (country, level) = (restaurant.CountryId, restaurant.Level);
        var count = country == RulesDefine.TutorialCountry ? level == 3 ? 5 : 0 : 2 + (level - 1) * 4 / 9;
        var regulars = count >= FewestAtTwoRegulars ? 2 : 1;
        var people = Choose(rows.Get<CharacterMaster>().Where(character => character.IsCharacterTypeMob()), country).Take(count - regulars)
            .Concat(Choose(rows.Get<CharacterMaster>().Where(character => !character.IsCharacterTypeMob()), country).Where(character => !WorksIn(rows, restaurant, character)).Take(regulars));
        var number = country * 10_000 + level * 100;
        foreach (var character in people.Take(count))
            rows.Add(rows.OriginOf(restaurant), new HangaroundCharacterMaster { Index = ++number, CountryId = country, Level = level, CharacterId = character.CharacterId });
    }

    /// <summary>All of them, in an order of the country's own.</summary>
    static IEnumerable<CharacterMaster> Choose(IEnumerable<CharacterMaster> characters, int country) =>
        characters.OrderBy(character => (character.CharacterId / 10_000 + character.CharacterId) * (2 * country + 7) % 31).ThenBy(character => character.CharacterId);

    /// <summary>The staff, the special guest, and whoever the server may send as an assistant.</summary>
    static bool WorksIn(MasterRows rows, RestaurantMaster restaurant, CharacterMaster character) =>
        character.CharacterId == restaurant.CookCharacterId || character.CharacterId == restaurant.WaiterCharacterId
        || rows.Get<MissionKeyMaster>().Any(order => (order.CountryId, order.Level, order.CharacterId) == (restaurant.CountryId, restaurant.Level, character.CharacterId))
        || character.RestaurantLotType != 0 && rows.Get<RestaurantPositionMaster>().Any(place => (place.CountryId, place.Level) == (restaurant.CountryId, restaurant.Level)
            && place.Type == (int)(character.RestaurantLotType == (int)SubStaffCharacterType.Cook ? RestaurantPositionType.CookSub : RestaurantPositionType.WaiterSub));
}
