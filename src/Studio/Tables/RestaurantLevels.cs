using Studio.Build;

namespace Studio.Tables;

/// <summary>The levels of every restaurant. Their floors come from the floor plans.</summary>
static class RestaurantLevels
{
    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var staff = workspace.Table("things/countries.csv").Rows.ToDictionary(line => line.Int("id"));
        foreach (var line in workspace.Table("restaurants/levels.csv").Rows)
        {
            var country = line.Int("country");
            rows.Add(line.Origin, new RestaurantMaster
            {
                RestaurantId = line.Int("id"),
                Name = line["name"],
                CountryId = country,
                Level = line.Int("level"),
                CookCharacterId = staff[country].Int("cook"),
                WaiterCharacterId = staff[country].Int("waiter"),
                NormalMissionMaxCount = line.Int("orders"),
                WallImgId = line.Int("wall"),
                FloorImgId = line.Int("floor"),
                BackgroundImgId = line.Int("background"),
                BgmFile = line["music"],
            });
        }
    }
}
