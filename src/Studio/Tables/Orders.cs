using Studio.Build;

namespace Studio.Tables;

/// <summary>
/// What guests order, as written. An ordinary guest keeps his taste over several levels of a country, a special order
/// belongs to one of them.
/// </summary>
sealed class Orders
{
    /// <summary>Orders are numbered country, level, number; the special one comes last.</summary>
    const int SpecialOrder = 900;

    const int MostDishes = 3;

    readonly MasterRows rows;
    readonly Problems problems;
    readonly Dictionary<string, int> guests;
    readonly Dictionary<string, (int Id, int Pays)> menu;

    Orders(MasterRows rows, Workspace workspace)
    {
        (this.rows, problems) = (rows, workspace.Problems);
        guests = workspace.Table("things/persons.csv").Rows.ToDictionary(line => line["name"], line => line.Int("character"));
        menu = workspace.Table("things/dishes.csv").Rows.ToDictionary(line => line["name"], line => (line.Int("id"), line.Int("pays")));
    }

    /// <summary>Adds the orders of all levels there are.</summary>
    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var orders = new Orders(rows, workspace);
        foreach (var line in workspace.Table("restaurants/special-orders.csv").Rows) orders.AddSpecial(line);
        var special = rows.Get<MissionKeyMaster>().ToLookup(order => (order.CountryId, order.Level), order => order.CharacterId);
        var ordinary = workspace.Table("restaurants/orders.csv").Rows.ToLookup(line => line.Int("country"));
        foreach (var level in rows.Get<RestaurantMaster>())
            foreach (var line in ordinary[level.CountryId].Where(line => line.Int("first") <= level.Level && level.Level <= line.Int("last")))
                if (!special[(level.CountryId, level.Level)].Contains(orders.Guest(line))) orders.AddOrdinary(line, level);
    }

    static int Number(int country, int level, int number) => country * 100_000 + level * 1000 + number;

    void AddSpecial(TableRow line)
    {
        int country = line.Int("country"), level = line.Int("level"), story = line.Int("story");
        var order = new MissionKeyMaster
        {
            MissionId = Number(country, level, SpecialOrder),
            CharacterId = Guest(line),
            CountryId = country,
            Level = level,
            Fund = line.Int("goal"),
            StartStoryId = story,
            EndStoryId = story == 0 ? 0 : story + 1,
            StartDate = Always.From,
            EndDate = Always.Until,
        };
        rows.Add(line.Origin, order);
        AddDishes(line, order.MissionId);
    }

    void AddOrdinary(TableRow line, RestaurantMaster restaurant)
    {
        var order = new MissionNormalMaster
        {
            MissionId = Number(restaurant.CountryId, restaurant.Level, line.Int("id")),
            CharacterId = Guest(line),
            CountryId = restaurant.CountryId,
            Level = restaurant.Level,
            StartDate = Always.From,
            EndDate = Always.Until,
        };
        rows.Add(line.Origin, order);
        AddDishes(line, order.MissionId);
    }

    int Guest(TableRow line)
    {
        if (guests.TryGetValue(line["guest"], out var character)) return character;
        problems.Add(line.Origin, $"there is no guest {line["guest"]}");
        return 0;
    }

    void AddDishes(TableRow line, int mission)
    {
        var dishes = new List<(int Id, int Count, int Pays)>();
        foreach (var (name, count) in Amounts.Read(line["dishes"], " + "))
            if (menu.TryGetValue(name, out var dish)) dishes.Add((dish.Id, count, count * dish.Pays));
            else problems.Add(line.Origin, $"{name} is no dish");
        if (dishes.Count > MostDishes) problems.Add(line.Origin, $"nobody orders more than {MostDishes} dishes");

        (int Id, int Count, int Pays) Dish(int slot) => dishes.ElementAtOrDefault(slot);
        rows.Add(line.Origin, new MissionAchievementSettingMaster
        {
            MissionId = mission,
            CookingId1 = Dish(0).Id, Count1 = Dish(0).Count, RewardFund1 = Dish(0).Pays,
            CookingId2 = Dish(1).Id, Count2 = Dish(1).Count, RewardFund2 = Dish(1).Pays,
            CookingId3 = Dish(2).Id, Count3 = Dish(2).Count, RewardFund3 = Dish(2).Pays,
            CompleteFund = line.Int("bonus"),
        });
    }
}
