using App;
using Database.Missions;
using Database.Restaurants;
using Studio.Build;

namespace Studio.Tables;

/// <summary>The levels of every restaurant with the orders of their guests. Their floors come from the floor plans.</summary>
static class RestaurantLevels
{
    /// <summary>Missions are numbered country, level, number; the special order comes last.</summary>
    const int SpecialOrder = 900;

    const int OrdersOfAGuest = 2;

    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var staff = workspace.Table("things/countries.csv").Rows.ToDictionary(line => line.Int("id"));
        var people = workspace.Table("things/persons.csv").Rows.ToDictionary(line => line.Int("id"), line => line.Int("character"));
        foreach (var line in workspace.Table("restaurants/levels.csv").Rows)
        {
            int country = line.Int("country"), level = line.Int("level");
            var restaurant = new RestaurantMaster
            {
                RestaurantId = line.Int("id"),
                Name = line["name"],
                CountryId = country,
                Level = level,
                CookCharacterId = staff[country].Int("cook"),
                WaiterCharacterId = staff[country].Int("waiter"),
                NormalMissionMaxCount = line.Int("orders"),
                WallImgId = line.Int("wall"),
                FloorImgId = line.Int("floor"),
                BackgroundImgId = line.Int("background"),
                BgmFile = line["music"],
            };
            rows.Add(line.Origin, restaurant);

            int special = people.GetValueOrDefault(line.Int("guest"));
            var menu = Menu(rows, country, level);
            int first = country * 100_000 + level * 1000;
            rows.Add(line.Origin, new MissionKeyMaster
            {
                MissionId = first + SpecialOrder,
                CharacterId = special,
                CountryId = country,
                Level = level,
                Fund = line.Int("fund"),
                StartStoryId = line.Int("first story"),
                EndStoryId = line.Int("last story"),
                StartDate = Always.From,
                EndDate = Always.Until,
            });
            AddOrder(rows, line.Origin, first + SpecialOrder, [.. menu.TakeLast(2)], count: 2 + level / 4, extra: 3);

            int number = 0;
            var guests = people.Values.Where(guest => guest != special && guest != restaurant.CookCharacterId && guest != restaurant.WaiterCharacterId);
            foreach (int guest in guests.Order().SelectMany(guest => Enumerable.Repeat(guest, OrdersOfAGuest)))
            {
                int id = first + ++number;
                rows.Add(line.Origin, new MissionNormalMaster
                {
                    MissionId = id,
                    CharacterId = guest,
                    CountryId = country,
                    Level = level,
                    StartDate = Always.From,
                    EndDate = Always.Until,
                });
                AddOrder(rows, line.Origin, id, Choose(menu, number, level), count: 1 + (number + level) % 3, extra: 1);
            }
        }
    }

    /// <summary>The dishes that a level serves, easiest first: those of its last few levels.</summary>
    static IReadOnlyList<(int Dish, int Level)> Menu(MasterRows rows, int country, int level)
    {
        const int dishes = 7;
        bool isTutorial = country == Common.TUTORIAL_COUNTRY;
        var known =
            from recipe in rows.Get<CookingRecipeMaster>()
            group recipe.FoodId by recipe.CookingId into dish
            where isTutorial == dish.Key is 10200018 or 10200019
            where isTutorial || dish.Key / 100_000 == 100 + country
            let dishLevel = Drops.Level(dish)
            where dishLevel <= level
            orderby dishLevel, dish.Key
            select (dish.Key, dishLevel);
        return [.. known.TakeLast(dishes)];
    }

    static IReadOnlyList<(int, int)> Choose(IReadOnlyList<(int, int)> menu, int number, int level)
    {
        int count = Math.Min(menu.Count, 1 + (level + number % 3) / 4);
        return [.. Enumerable.Range(0, Math.Min(count, 3)).Select(i => menu[(number * 3 + i) % menu.Count])];
    }

    static void AddOrder(MasterRows rows, Origin origin, int mission, IReadOnlyList<(int Dish, int Level)> dishes, int count, int extra)
    {
        int Pay(int slot) => slot < dishes.Count ? count * (10 + 4 * dishes[slot].Level + dishes[slot].Level * dishes[slot].Level) : 0;
        int Dish(int slot) => slot < dishes.Count ? dishes[slot].Dish : 0;
        int Count(int slot) => slot < dishes.Count ? count : 0;
        rows.Add(origin, new MissionAchievementSettingMaster
        {
            MissionId = mission,
            CookingId1 = Dish(0), Count1 = Count(0), RewardFund1 = Pay(0),
            CookingId2 = Dish(1), Count2 = Count(1), RewardFund2 = Pay(1),
            CookingId3 = Dish(2), Count3 = Count(2), RewardFund3 = Pay(2),
            CompleteFund = extra * (Pay(0) + Pay(1) + Pay(2)) / 4,
        });
    }
}
