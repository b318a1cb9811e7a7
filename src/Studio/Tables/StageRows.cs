using System.Globalization;
using Studio.Boards;
using Studio.Build;

namespace Studio.Tables;

/// <summary>The courses as master rows: stages with their foods, gimmicks, stars and rewards.</summary>
static class StageRows
{
    const int FoodsOfAGroup = 5;

    /// <summary>Food groups in the order in which a country's boards take them up: shared ones, its own, then its neighbours'.</summary>
    static readonly int[] SharedGroups = [11, 12];

    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var foods = rows.Get<FoodMaster>().ToDictionary(food => food.Name!, food => food.FoodId);
        foreach (var course in Course.ReadAll(workspace).GroupBy(stage => stage.Country))
        {
            var stages = course.OrderBy(stage => stage.Number).ToList();
            for (var i = 0; i < stages.Count; i++) AddStage(rows, workspace, stages[i], i + 1 < stages.Count ? stages[i + 1].Id : 0, foods);
        }
    }

    static void AddStage(MasterRows rows, Workspace workspace, Stage stage, int next, Dictionary<string, int> foods)
    {
        var (second, third) = (Star(workspace, stage.Line, "second star"), Star(workspace, stage.Line, "third star"));
        rows.Add(stage.Origin, new StageMaster
        {
            StageId = stage.Id,
            CountryId = stage.Country,
            NextStageId = next,
            DisplayStageId = stage.Number,
            Name = $"ステージ {stage.Number}",
            AddTile = Box(stage)?.Numbers[0] ?? 0,
            Pattern = stage.Layout,
            UseTile = stage.Tiles / 2,
            LineGimmick = stage.Waiting,
            PuzzleLimitTime = stage.Line.Int("seconds"),
            PuzzleMaxLimitTime = stage.Line.Int("seconds"),
            Task1Id = (int)StarTask.Clear,
            Task2Id = (int)second.Task, Task2Param = second.Param,
            Task3Id = (int)third.Task, Task3Param = third.Param,
        });
        AddFoods(rows, stage.Origin, stage.Id, stage.Country, stage.Number, stage.Tiles, stage.PairsOfEach);
        AddGimmicks(rows, workspace, stage);
        AddRewards(rows, workspace, stage, foods);
    }

    /// <summary>
    /// The groups from which a board draws. With half as many foods as tiles each comes once as a pair; with fewer the deal
    /// gives every food two pairs.
    /// </summary>
    public static void AddFoods(MasterRows rows, Origin origin, int stage, int country, int turn, int tiles, int pairsOfEach)
    {
        var wanted = tiles / 2 / pairsOfEach;
        var count = (wanted + FoodsOfAGroup - 1) / FoodsOfAGroup;
        if (pairsOfEach == 2) count = Math.Min(count, (tiles / 2 - 1) / FoodsOfAGroup);

        int[] own = [.. Enumerable.Range(0, 4).Select(i => country * 10 + 1 + (i + turn) % 4)];
        int[] others = [.. Enumerable.Range(0, 12).Select(i => (2 + (country - 1 + i / 4) % 4) * 10 + 1 + (i + turn) % 4)];
        var groups = own.Take(3).Concat(SharedGroups).Concat(own.Skip(3)).Concat(others).Take(count);
        foreach (var group in groups) rows.Add(origin, new FieldSettingMaster { StageId = stage, GroupId = group, ForceCount = 1, Weight = 10 });
    }

    static void AddGimmicks(MasterRows rows, Workspace workspace, Stage stage)
    {
        var number = 0;
        foreach (var gimmick in stage.Gimmicks) rows.Add(stage.Origin, Gimmick(workspace, stage.Id, ++number, gimmick, stage.Layout));
    }

    public static GimmickMaster Gimmick(Workspace workspace, int stage, int id, GimmickPlan gimmick, int layout)
    {
        var (x, y, param) = gimmick.Type switch
        {
            GimmickType.BeltConveyor when gimmick.Numbers is [var column, var row, var length] => (column, row, length),
            GimmickType.BeltConveyor => WidestRow(workspace.Layouts.Get(layout)),
            GimmickType.FoodBox => (0, 0, gimmick.Numbers[1]),
            _ => (0, 0, gimmick.Numbers[0]),
        };
        return new() { StageId = stage, GimmickId = id, GimmickType = (int)gimmick.Type, PosX = x, PosY = y, Param = param };
    }

    /// <summary>The strip for a conveyor: the longest row of whole tiles, and of these the one nearest the middle.</summary>
    static (int X, int Y, int Length) WidestRow(FieldInfo layout)
    {
        var row = layout.FieldList.Where(slot => slot.Z == 0 && slot.Y % 4 == 0).GroupBy(slot => slot.Y)
            .OrderByDescending(slots => slots.Count()).ThenBy(slots => Math.Abs(slots.Key - 8)).FirstOrDefault();
        if (row is null) return default;
        var left = row.Min(slot => slot.X) / 2;
        return (left, row.Key / 4, row.Max(slot => slot.X) / 2 + 1 - left);
    }

    static void AddRewards(MasterRows rows, Workspace workspace, Stage stage, Dictionary<string, int> foods)
    {
        var number = 0;
        var isTenth = stage.Number % 10 == 0;
        if (!isTenth) Add(RulesDefine.REWARD_FIRST_CLEAR, ObjectType.Stamina, 1, 1);
        else if (stage.Number % 20 == 0) Add(RulesDefine.REWARD_FIRST_CLEAR, ObjectType.Currency, 1, stage.Number == 100 ? 50 : 20);
        else Add(RulesDefine.REWARD_FIRST_CLEAR, ObjectType.Item, RulesDefine.Boosters[stage.Number / 20 % RulesDefine.Boosters.Count], 2);

        var drops = stage.Line["foods"] is "" ? Dropped(stage) : Written(workspace, stage, foods);
        foreach (var (food, count) in drops) Add(RulesDefine.REWARD_NORMAL_CLEAR, ObjectType.Food, food, count);
        Add(RulesDefine.REWARD_COMBO_FEVER_CLEAR, ObjectType.Food, Treat(stage, drops.Select(drop => drop.Food)), 2);

        void Add(int type, ObjectType kind, int id, int count) => rows.Add(stage.Origin, new StageRewardMaster
        {
            Id = stage.Id * 10 + ++number,
            CountryId = stage.Country,
            StageId = stage.Id,
            RewardType = type,
            RewardObjectType = (int)kind,
            RewardObjectId = id,
            RewardQuantity = count,
        });
    }

    /// <summary>The newest food of the country twice, an older one, and one of those that all countries share.</summary>
    static List<(int Food, int Count)> Dropped(Stage stage)
    {
        var own = Drops.Own(stage.Country, stage.Number);
        var older = own[stage.Number * 7 % own.Length];
        List<(int, int)> drops = [(own[^1], 2)];
        if (older != own[^1]) drops.Add((older, 1));
        drops.Add((Drops.Common[stage.Number % Drops.Common.Length], 1));
        return drops;
    }

    /// <summary>A finish in fever brings a food that players know by now and that the stage does not give otherwise.</summary>
    static int Treat(Stage stage, IEnumerable<int> given)
    {
        int[] known = [.. Drops.Own(stage.Country, stage.Number).Concat(Drops.Common).Except(given)];
        return known[stage.Number * 3 % known.Length];
    }

    static List<(int Food, int Count)> Written(Workspace workspace, Stage stage, Dictionary<string, int> foods)
    {
        var drops = new List<(int, int)>();
        foreach (var part in stage.Line["foods"].Split(' '))
        {
            var words = part.Split('*');
            if (foods.TryGetValue(words[0], out var food)) drops.Add((food, words.Length > 1 && int.TryParse(words[1], out var count) ? count : 1));
            else workspace.Problems.Add(stage.Origin, $"{words[0]} is no food");
        }
        return drops;
    }

    static GimmickPlan? Box(Stage stage) =>
        stage.Gimmicks.Where(gimmick => gimmick.Type == GimmickType.FoodBox).Select(gimmick => (GimmickPlan?)gimmick).FirstOrDefault();

    /// <summary>A star target as written: "score 4200", "time 20", "combo 12"; until it has been tuned a clear is enough.</summary>
    public static (StarTask Task, int Param) Star(Workspace workspace, TableRow line, string column)
    {
        var text = line[column];
        if (text == "") return (StarTask.Clear, 0);
        if (text.Split(' ') is [var task, .. var numbers] && Enum.TryParse(task, ignoreCase: true, out StarTask kind)
            && int.TryParse(numbers.FirstOrDefault("0"), NumberStyles.None, CultureInfo.InvariantCulture, out var param))
            return (kind, param);
        workspace.Problems.Add(line.Origin, $"{column}: \"{text}\" is no target");
        return default;
    }
}

/// <summary>The rows of the task table, by the words of the stage sources.</summary>
enum StarTask
{
    Clear = 1,
    Score,
    Time,
    Combo,
    Fever,
    FeverFinish,
    Gimmick,
}
