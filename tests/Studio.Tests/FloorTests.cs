/*
 * Checks how floor plans are read and which faults in plans and master rows are reported. Each
 * test works on its own copy of the sources, breaks or replaces something there, and then reads
 * the plan or runs all checks. AssertRefused runs the checks and looks for the expected problem
 * among the workspace's lines.
 */
using Studio.Build;
using Studio.Checks;
using Studio.Tables;

public sealed class FloorTests
{
    /// <summary>
    /// Serves both as the path below the content folder and as the beginning of the problem lines
    /// that the checks report for this plan.
    /// </summary>
    const string Plan = "restaurants/floors/country-2.txt";

    [Fact]
    public void A_level_is_the_one_before_and_what_it_adds()
    {
        using var repository = new Repository().CopySources();
        File.WriteAllText(repository.Workspace.PathOf(Plan), """
            level 1
            room 16
            table 2 6 SE
            shelf -1 2 SW
            level 2
            room 20
            away 2 6
            lamp 8 -1
            """);

        // The result is indexed by level. Negative cells count back from the room's size, so -1 is
        // 15 in a room of 16 and 19 in a room of 20: the shelf moves along with the wall, while
        // "away 2 6" takes the table out of level 2.
        var plans = FloorPlan.Read(repository.Workspace.PathOf(""), 2, new Problems());

        Assert.Equal(["table 2 6", "shelf 15 2"], plans[1].Lines.Select(line => $"{line.What} {line.Cell.X} {line.Cell.Y}"));
        Assert.Equal(["shelf 19 2", "lamp 8 19"], plans[2].Lines.Select(line => $"{line.What} {line.Cell.X} {line.Cell.Y}"));
    }

    [Theory]
    [InlineData("drum -3 0", "cannot be reached")]
    [InlineData("drum 8 3", "is narrow")]
    [InlineData("waiter 7 2", "is hidden by")]
    [InlineData("tree 8 5", "hides the face")]
    [InlineData("chair 0 4 SE", "no table before this chair")]
    [InlineData("table 4 3", "there is no room")]
    [InlineData("piano 1 1", "country 2 has no piano")]
    [InlineData("lamp 8", "not understood")]
    public void A_floor_on_which_something_is_in_the_way_is_refused(string line, string reason)
    {
        using var repository = new Repository().CopySources();
        // The new line lands just before the first "level 2", so it ends the part of level 1 and
        // is judged together with what already stands there.
        repository.Change(Plan, "level 2", $"{line}\nlevel 2");
        AssertRefused(repository.Workspace, Plan, reason);
    }

    [Fact]
    public void Nobody_is_met_twice_and_nobody_shares_his_work()
    {
        using var repository = new Repository().CopySources();
        // The repository makes a new workspace at each call, so this one is kept: rows added to
        // its master would be missing from another.
        var workspace = repository.Workspace;
        var rows = workspace.Master;
        var restaurant = rows.Get<RestaurantMaster>().First(row => row.Level == 10);
        var cooks = rows.Get<RestaurantPositionMaster>().Where(row => (row.CountryId, row.Level) == (restaurant.CountryId, restaurant.Level)
            && (RestaurantPositionType)row.Type is RestaurantPositionType.CookMain or RestaurantPositionType.CookSub).ToList();
        var stoves = rows.Get<RestaurantPositionsFurnitureMaster>().Where(row => row.Type == (int)RestaurantPositionsFurnitureType.Kitchenware).ToLookup(row => row.PositionId);
        // A dish is tied to a stove by LayoutId. This takes a dish of the first cook's stove, and
        // below it is also given to the stove of the second cook.
        var dish = rows.Get<CookingFurnitureMaster>().First(row => row.LayoutId == stoves[cooks[0].PositionId].First().LayoutId);
        var other = stoves[cooks[1].PositionId].First().LayoutId;

        rows.Add(new("visitor"), new HangaroundCharacterMaster { Index = 1, CountryId = restaurant.CountryId, Level = restaurant.Level, CharacterId = restaurant.CookCharacterId });
        rows.Add(new("dish"), new CookingFurnitureMaster { CookingId = dish.CookingId, Index = other, LayoutId = other });
        // The third cook gets the second cook's stove as a further one, so this test needs a level
        // with at least three cooks.
        rows.Add(new("stove"), new RestaurantPositionsFurnitureMaster { PositionId = cooks[2].PositionId, Index = 99, Type = (int)RestaurantPositionsFurnitureType.Kitchenware, LayoutId = other });

        AssertRefused(workspace, "visitor", "would be there twice");
        AssertRefused(workspace, "", "two cooks on level 10");
        AssertRefused(workspace, "stove", "two cooks work at this stove");
    }

    static void AssertRefused(Workspace workspace, string place, string reason)
    {
        AllChecks.Run(workspace);
        // Place and reason must be in the same line, otherwise two unrelated problems could pass
        // for the expected one.
        Assert.Contains(workspace.Problems.Lines, line => line.StartsWith(place, StringComparison.Ordinal) && line.Contains(reason, StringComparison.Ordinal));
    }
}
