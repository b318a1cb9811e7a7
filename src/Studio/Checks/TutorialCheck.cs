using System.Text.Json;
using Studio.Drawing;

namespace Studio.Checks;

/// <summary>A course that leads to its end, with commands that the screens know, and pages that fit their balloon.</summary>
sealed class TutorialCheck : ICheck
{
    const int MostLines = 3;
    const float TextSize = 31, TextWidth = 478;

    /// <summary>The screens count on some commands standing at fixed places in their step.</summary>
    static readonly (int Step, int Number, string Target)[] Places =
    [
        (10, 2, "MissionIcon"), (10, 4, "CookIcon"), (10, 7, "ToStage"), (30, 2, "CookingStart"), (30, 4, "CookingBalloon"), (30, 6, ""),
        (40, 2, "KeyMissionIcon"), (40, 4, "ToStage"), (60, 1, "KeyMissionIcon"), (60, 2, "CookingStart"), (70, 2, "KeyMissionIcon"), (90, 8, ""),
    ];

    static readonly string[] Targets =
    [
        "Puzzle", "HeaderCoin", "StageSelect", "HeaderMenu", "MissionIcon", "CookingBalloon", "KeyMissionIcon", "KeyCookingBalloon", "CookIcon",
        "ToStage", "CookingStart", "Extend", "Skip", "Close", "RewardIcon", "Start", "CharaSelect", "Item", "Home", "Time", "Skill",
    ];

    public void Run(CheckContext context)
    {
        CheckSteps(context);
        foreach (var command in context.All<TutorialActionMaster>()) CheckCommand(context, command);
        context.Demand<TutorialExplainMaster>(page => Lines(page).Length <= MostLines, page => $"\"{page.Description}\" has more than {MostLines} lines");
        context.Demand<TutorialExplainMaster>(
            page => Lines(page).All(line => new Lettering(TextSize).Width(line) <= TextWidth), page => $"\"{page.Description}\" is too wide for its balloon");
        CheckHut(context);
    }

    static string[] Lines(TutorialExplainMaster page) => (page.Description ?? "").Split('\n');

    static void CheckSteps(CheckContext context)
    {
        var steps = context.All<TutorialStepMaster>();
        var commands = context.All<TutorialActionMaster>().ToLookup(command => command.TutorialActionId);
        foreach (var step in steps)
        {
            var next = step;
            for (var i = 0; i < steps.Count && next is { TutorialStepId: not Tutorial.Step.TUTORIAL_END }; i++)
                next = steps.FirstOrDefault(row => row.TutorialStepId == next.TutorialNextStepId);
            if (next is not { TutorialStepId: Tutorial.Step.TUTORIAL_END }) context.Report(step, $"step {step.TutorialStepId} does not lead to the end");

            var list = commands[step.FrontTutorialActionId].OrderBy(command => command.Index).ThenBy(command => command.Id).ToArray();
            foreach (var (_, number, target) in Places.Where(place => place.Step == step.TutorialStepId))
                if (number > list.Length || Read(list[number - 1])?.ArrowTarget != target)
                    context.Report(step, $"command {number} of step {step.TutorialStepId} must be {(target == "" ? "a page" : $"at {target}")}");
        }
    }

    static void CheckCommand(CheckContext context, TutorialActionMaster command)
    {
        if (Read(command) is not { } parameters)
        {
            context.Report(command, $"\"{command.Parameter}\" cannot be read");
            return;
        }
        var isPage = command.Command == Tutorial.Command.EXPLAIN;
        if (isPage != command.ExplainId > 0) context.Report(command, isPage ? "an explanation needs its pages" : "only an explanation has pages");
        if (command.Command is Tutorial.Command.TAP or Tutorial.Command.UI_EMPHASIZE)
        {
            if (!Targets.Contains(parameters.ArrowTarget)) context.Report(command, $"no screen has a \"{parameters.ArrowTarget}\"");
        }
        else if (command.Command is not (Tutorial.Command.EXPLAIN or Tutorial.Command.STORY or Tutorial.Command.USER_NAME_EDIT or Tutorial.Command.USER_AGE_EDIT))
            context.Report(command, $"there is no command \"{command.Command}\"");
    }

    /// <summary>One guest with one dish, who pays enough for the special one to come.</summary>
    static void CheckHut(CheckContext context)
    {
        var orders = context.All<MissionNormalMaster>().Where(order => order.CountryId == RulesDefine.TutorialCountry).ToArray();
        foreach (var second in orders.Skip(1)) context.Report(second, "the tutorial's restaurant has one order");
        if (context.Master.MissionKeyMasterTable.FindByCountryIdAndLevel(RulesDefine.TutorialCountry, 1) is { } special)
            CheckFoods(context, special, context.Master.MissionAchievementSettingMasterTable.FindByMissionId(special.MissionId), Tutorial.Step.TUTORIAL_PUZZLE_B);
        foreach (var order in orders)
        {
            var dishes = context.Master.MissionAchievementSettingMasterTable.FindByMissionId(order.MissionId);
            if (dishes.GetDishes().Count() != 1) context.Report(order, "the tutorial's order is one dish");
            CheckFoods(context, order, dishes, Tutorial.Step.TUTORIAL_PUZZLE_A);
            var goal = context.Master.MissionKeyMasterTable.FindByCountryIdAndLevel(order.CountryId, order.Level)?.Fund;
            if (dishes.RewardFund1 + dishes.CompleteFund < goal) context.Report(order, $"the tutorial's order must bring {goal} medals");
        }
    }

    /// <summary>The puzzle before a meal gives the foods for it.</summary>
    static void CheckFoods(CheckContext context, object order, MissionAchievementSettingMaster dishes, int step)
    {
        var won = context.All<StageRewardMaster>().Where(reward => reward.StageId == Tutorial.StageOf(step) && reward.RewardObjectType == (int)ObjectType.Food)
            .ToLookup(reward => reward.RewardObjectId, reward => reward.RewardQuantity);
        foreach (var dish in dishes.GetDishes())
            foreach (var food in context.Master.CookingRecipeMasterTable.FindRangeByCookingId(dish.CookingId).ToArray())
                if (won[food.FoodId].Sum() < food.Quantity * dish.Count)
                    context.Report(order, $"stage {Tutorial.StageOf(step)} does not give the food {food.FoodId} that the tutorial cooks with");
    }

    static Parameters? Read(TutorialActionMaster command)
    {
        try
        {
            return JsonSerializer.Deserialize<Parameters>(command.Parameter ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    sealed record Parameters(string ArrowTarget = "");
}
