namespace Studio.Checks;

/// <summary>Stages that can be dealt, won and rewarded as the game expects.</summary>
sealed class StageCheck : ICheck
{
    const int MostGimmicks = 4, MostRewards = 3, LongestTime = 3600;

    static readonly int[] TutorialStages = [.. new[] { Tutorial.Step.TUTORIAL_PUZZLE_A, Tutorial.Step.TUTORIAL_PUZZLE_B, Tutorial.Step.TUTORIAL_END }.Select(Tutorial.StageOf)];

    public void Run(CheckContext context)
    {
        var stages = context.Master.StageMasterTable;
        foreach (var id in TutorialStages)
            if (!stages.TryFindByStageId(id, out _)) context.Workspace.Problems.Add(new("stages/country-2.csv"), $"stage {id} is missing: the tutorial plays it");

        var rules = PuzzleRules.Read(context.Master.UserDefineMasterTable);
        var tasks = context.All<TaskMaster>().ToDictionary(task => task.TaskId, task => (TaskType)task.Type);
        foreach (var stage in context.All<StageMaster>())
            foreach (var fault in Faults(context, stage, tasks, rules))
                context.Report(stage, fault);
        context.Demand<GimmickMaster>(row => row.GimmickType is >= (int)GimmickType.Line and <= (int)GimmickType.FoodBox, row => $"there is no gimmick {row.GimmickType}");
    }

    static IEnumerable<string> Faults(CheckContext context, StageMaster stage, Dictionary<int, TaskType> tasks, PuzzleRules rules)
    {
        var gimmicks = context.Master.GimmickMasterTable.FindRangeByStageId(stage.StageId).ToList();
        var waiting = gimmicks.Where(row => row.GimmickType == (int)GimmickType.Line).Sum(row => row.Param);
        var slots = context.Workspace.Layouts.Get(stage.Pattern).FieldList.Count;
        if (slots < 2 * stage.UseTile - waiting) yield return $"the layout has {slots} places for {2 * stage.UseTile - waiting} tiles";
        if (gimmicks.Count > MostGimmicks) yield return $"more than {MostGimmicks} gimmicks";
        if (stage.PuzzleLimitTime is <= 0 or >= LongestTime) yield return $"a time limit of {stage.PuzzleLimitTime} seconds";

        var foods = context.Master.FieldSettingMasterTable.FindRangeByStageId(stage.StageId).Sum(row => context.Master.FoodMasterTable.FindRangeByGroupId(row.GroupId).Count());
        if (foods < stage.UseTile / 2) yield return $"{foods} foods are too few for {stage.UseTile} pairs";

        var pairs = new StageBoard(stage.Pattern, stage.UseTile, stage.AddTile, gimmicks).Pairs;
        (int Task, int Param)[] stars = [(stage.Task1Id, stage.Task1Param), (stage.Task2Id, stage.Task2Param), (stage.Task3Id, stage.Task3Param)];
        foreach (var (task, param) in stars)
        {
            var type = tasks.GetValueOrDefault(task);
            if (type == TaskType.UseGimmick && gimmicks.Count == 0) yield return "a star asks for a gimmick that the board does not have";
            if (type == TaskType.Time && param >= stage.PuzzleMaxLimitTime) yield return $"nobody has {param} seconds left";
            if (type == TaskType.MaxCombo && param > pairs) yield return $"a combo of {param} needs more pairs than there are";
            if (type == TaskType.Score && param > rules.BestScore(pairs)) yield return $"a score of {param} is out of reach: one unbroken combo brings {rules.BestScore(pairs)}";
        }

        var rewards = context.All<StageRewardMaster>().Where(row => row.StageId == stage.StageId).ToLookup(row => row.RewardType);
        if (rewards[RulesDefine.REWARD_FIRST_CLEAR].Count() != 1) yield return "a stage has exactly one reward for the first clear";
        if (rewards.Any(kind => kind.Count() > MostRewards)) yield return $"more than {MostRewards} rewards of a kind";
        if (rewards[RulesDefine.REWARD_COMBO_FEVER_CLEAR].IntersectBy(rewards[RulesDefine.REWARD_NORMAL_CLEAR].Select(Thing), Thing).Any())
            yield return "a finish in fever brings what every clear brings";

        static (int, long) Thing(StageRewardMaster row) => (row.RewardObjectType, row.RewardObjectId);
    }
}
