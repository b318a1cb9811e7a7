namespace Studio.Checks;

/// <summary>Every restaurant opens and grows to its last level; conditions that wait for each other would hold them up for good.</summary>
sealed class GrowthCheck : ICheck
{
    public void Run(CheckContext context)
    {
        var player = GrowAsFarAsPossible(context.Master);
        var restrictions = context.All<RestaurantExpandRestrictionMaster>().ToLookup(row => (row.CountryId, row.Level));
        foreach (var restaurant in player.SuRestaurant!)
            foreach (var row in restrictions[(restaurant.CountryId, restaurant.CountryLevel + 1)])
                context.Report(row, $"country {row.CountryId} never reaches level {row.Level}: its conditions wait for it, or for more than there is");
        context.Demand<RestaurantOpenConditionMaster>(
            row => player.FindUserRestaurant(row.OpenCountryId) is not null,
            row => $"country {row.OpenCountryId} never opens");
    }

    static UserData GrowAsFarAsPossible(MemoryDatabase master)
    {
        var player = new UserData { SuRestaurant = [new() { CountryId = RulesDefine.DEFAULT_COUNTRY, CountryLevel = 1 }] };
        while (Next() is { } next) player.SuRestaurant = next;
        return player;

        UserRestaurant[]? Next()
        {
            var held = player.SuRestaurant;
            var growing = Array.Find(held, restaurant =>
                !master.RestaurantMasterTable.IsMaxLevel(restaurant.CountryId, restaurant.CountryLevel)
                && RestaurantRules.CanExtend(master, player, restaurant.CountryId));
            if (growing is not null)
                return Array.ConvertAll(held, restaurant => restaurant == growing ? restaurant with { CountryLevel = restaurant.CountryLevel + 1 } : restaurant);
            var opening = master.CountryMasterTable.All.FirstOrDefault(country =>
                player.FindUserRestaurant(country.CountryId) is null && RestaurantRules.IsOpen(master, player, country.CountryId));
            return opening is null ? null : [.. held, new() { CountryId = opening.CountryId, CountryLevel = 1 }];
        }
    }
}
