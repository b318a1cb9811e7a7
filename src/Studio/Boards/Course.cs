using Studio.Build;
using Studio.Tables;

namespace Studio.Boards;

/// <summary>A gimmick of a stage as its source writes it: "queue 4", "box 3 1", "conveyor 1 2 4" or, for the widest row, "conveyor".</summary>
public readonly record struct GimmickPlan(GimmickType Type, int[] Numbers)
{
    static readonly Dictionary<string, GimmickType> Names = new()
    {
        ["queue"] = GimmickType.Line,
        ["conveyor"] = GimmickType.BeltConveyor,
        ["bird"] = GimmickType.PelloWind,
        ["box"] = GimmickType.FoodBox,
    };

    public static IEnumerable<GimmickPlan> ReadAll(TableRow line, Workspace workspace)
    {
        foreach (var part in line["gimmicks"].Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = part.Split(' ');
            int[] numbers = [.. words.Skip(1).Select(word => int.TryParse(word, out var number) ? number : -1)];
            if (Names.TryGetValue(words[0], out var type) && !numbers.Contains(-1)) yield return new(type, numbers);
            else workspace.Problems.Add(line.Origin, $"\"{part}\" is no gimmick");
        }
    }
}

/// <summary>One stage of a country's course as its source describes it.</summary>
public sealed record Stage(Origin Origin, int Country, int Number, int Layout, string Shape, int PairsOfEach, GimmickPlan[] Gimmicks, TableRow Line)
{
    public int Id => (100 + Country) * 100_000 + Number;

    public bool HasConveyor => Gimmicks.Any(gimmick => gimmick.Type == GimmickType.BeltConveyor);

    /// <summary>Tiles that wait in the queue beside the board.</summary>
    public int Waiting => Gimmicks.Where(gimmick => gimmick.Type == GimmickType.Line).Sum(gimmick => gimmick.Numbers[0]);

    public int Tiles => Layouts.Slots(Layout) + Waiting;
}

/// <summary>The courses of all countries.</summary>
static class Course
{
    public static IEnumerable<Stage> ReadAll(Workspace workspace) =>
        from file in workspace.Files("stages", "country-*.csv")
        let country = int.Parse(Path.GetFileNameWithoutExtension(file)["country-".Length..])
        from line in workspace.Table(file).Rows
        select new Stage(line.Origin, country, line.Int("stage"), line.Int("layout"), line["shape"], line.Int("pairs"),
            [.. GimmickPlan.ReadAll(line, workspace)], line);
}
