namespace Studio.Checks;

/// <summary>Nobody can be met twice on one floor, and whoever works there knows how to walk.</summary>
sealed class StaffCheck : ICheck
{
    /// <summary>Characters of this type never stop walking, even where they stand.</summary>
    const int Special = 2;

    public void Run(CheckContext context)
    {
        var characters = context.All<CharacterMaster>().ToDictionary(row => row.CharacterId);
        var visitors = context.All<HangaroundCharacterMaster>().ToLookup(row => (row.CountryId, row.Level));
        var places = context.All<RestaurantPositionMaster>().ToLookup(row => (row.CountryId, row.Level), row => (RestaurantPositionType)row.Type);
        foreach (var restaurant in context.All<RestaurantMaster>())
        {
            var floor = (restaurant.CountryId, restaurant.Level);
            var assistants = new[] { (RestaurantPositionType.CookSub, SubStaffCharacterType.Cook), (RestaurantPositionType.WaiterSub, SubStaffCharacterType.Waiter) }
                .Where(role => places[floor].Contains(role.Item1))
                .SelectMany(role => characters.Values.Where(character => character.RestaurantLotType == (int)role.Item2)).ToList();
            foreach (var worker in assistants.Append(characters[restaurant.CookCharacterId]).Append(characters[restaurant.WaiterCharacterId]))
                if (worker.Type == Special) context.Report(restaurant, $"{worker.Name} works here but would walk on the spot");

            var known = assistants.Select(character => character.CharacterId).ToHashSet();
            known.UnionWith([restaurant.CookCharacterId, restaurant.WaiterCharacterId]);
            if (context.Master.MissionKeyMasterTable.FindByCountryIdAndLevel(floor.CountryId, floor.Level) is { } special) known.Add(special.CharacterId);
            foreach (var visitor in visitors[floor])
                if (!known.Add(visitor.CharacterId)) context.Report(visitor, $"level {floor.Level}: {characters[visitor.CharacterId].Name} would be there twice");
        }
    }
}
