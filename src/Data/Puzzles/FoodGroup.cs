namespace Data;

/// <summary>Foods from which a stage draws, and how many of them have been chosen.</summary>
public sealed class FoodGroup
{
    readonly int groupTotalCount;

    public FoodGroup(IReadOnlyList<int> foodId, int weight, int necessaryCount)
    {
        (FoodId, Weight, groupTotalCount) = ([.. foodId], weight, foodId.Count);
        NecessaryCount = Math.Min(necessaryCount, groupTotalCount);
        if (necessaryCount <= groupTotalCount) UseCount = NecessaryCount;
    }

    public IReadOnlyList<int> FoodId { get; }
    public int Weight { get; }

    /// <summary>Foods of the group that every board of the stage shows.</summary>
    public int NecessaryCount { get; }

    public int UseCount { get; private set; }
    public bool IsMaxUse => UseCount >= groupTotalCount;

    public bool AddCount()
    {
        if (IsMaxUse) return false;
        UseCount++;
        return true;
    }

    /// <summary>Chooses the foods of a board of so many tiles: one pair of each, or two when the groups hold too few.</summary>
    public static List<int> ChooseFoods(IReadOnlyList<FoodGroup> groups, int tileCount, RandomUtil random)
    {
        const int passes = 10;
        var foods = groups.Sum(group => group.groupTotalCount);
        var open = tileCount / (tileCount > 2 * foods ? 4 : 2) - groups.Sum(group => group.NecessaryCount);
        for (var pass = 0; pass < passes && open > 0; pass++) open -= Draw(groups, open, random);
        return [.. groups.SelectMany(group => random.Shuffle(group.FoodId).Take(group.UseCount))];
    }

    static int Draw(IReadOnlyList<FoodGroup> groups, int count, RandomUtil random)
    {
        var weight = groups.Where(group => !group.IsMaxUse).Sum(group => group.Weight);
        var placed = 0;
        for (var i = 0; i < count; i++)
        {
            var threshold = random.Range(0, weight);
            var sum = 0;
            if (groups.Any(group => (sum += group.Weight) >= threshold && group.AddCount())) placed++;
        }
        return placed;
    }
}
