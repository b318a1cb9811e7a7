namespace Data;

/// <summary>One play with all that belongs to it, as the rules see it. It runs the same with a window and without.</summary>
public sealed class PuzzlePlay
{
    readonly IReadOnlyDictionary<int, FieldInfo> layouts;
    readonly List<int> foods = [];

    /// <param name="layouts">The layouts of the stage's boards, by pattern.</param>
    /// <param name="addLayout">Where delivered tiles go.</param>
    public PuzzlePlay(MemoryDatabase master, PuzzleStage stage, IReadOnlyDictionary<int, FieldInfo> layouts, FieldInfo addLayout,
        RandomUtil random, SkillMaster? characterSkill = null)
    {
        (Stage, this.layouts, Random) = (stage, layouts, random);
        var rules = PuzzleRules.Read(master.UserDefineMasterTable);
        Board = new(random) { AddFieldInfo = addLayout };
        Gimmicks = new(rules);
        Run = new(stage.Boards);
        Task = new(stage.Tasks, master.TaskMasterTable);
        Model = new(Board, rules, stage.Time, characterSkill, stage.IsEndlessMode);
        FoodGroup[] groups = [.. master.FieldSettingMasterTable.FindRangeByStageId(stage.StageId)
            .Select(row => new FoodGroup([.. master.FoodMasterTable.FindRangeByGroupId(row.GroupId).Select(food => food.FoodId)], row.Weight, row.ForceCount))];
        foods = FoodGroup.ChooseFoods(groups, 2 * Run.Current.UseTile, random);
        DealBoard();
    }

    public PuzzleStage Stage { get; }
    public RandomUtil Random { get; }
    public Board Board { get; }
    public GimmickSet Gimmicks { get; }
    public EndlessStageFactory Run { get; }
    public StageTask Task { get; }
    public PuzzleModel Model { get; }

    /// <summary>The foods of the play: later boards show the same ones.</summary>
    public IReadOnlyList<int> Foods => foods;

    /// <summary>The deal of the present board.</summary>
    public Deal Deal { get; private set; } = null!;

    /// <summary>Deals the next board of a run and lets the play go on.</summary>
    public void NextBoard()
    {
        Run.AddStageCount();
        DealBoard();
        Model.EndlessNextStage();
    }

    /// <summary>
    /// All that follows when tiles have been taken: points of a skill, tiles from the stock, gimmicks, the judgement, the next board.
    /// Whoever shows the play stages the same steps one by one.
    /// </summary>
    public void Settle(IReadOnlyList<Tile> taken, bool bySkill = false)
    {
        if (bySkill) Model.SkillScoreCheck(taken);
        Board.CreateAddStockTile();
        if (Gimmicks.Check(Board, taken))
        {
            Task.SetValue(TaskType.UseGimmick);
            Model.SetHoldFeverClear(true);
            Gimmicks.Play(Board);
            Model.SetGimmickScore(Gimmicks.GetGimmickScore());
        }
        Model.PuzzleStateCheck();
        Model.SetHoldFeverClear(false);
        if (Model.State.CurrentValue == GameState.NextStage) NextBoard();
    }

    /// <summary>Uses a skill that leaves the player no choice. Answers whether it could act on the board as it lies.</summary>
    public bool UseSkill(SkillData skill)
    {
        if (Model.IsComboFever.CurrentValue || SkillEffect.Of(skill.Type) is not { } effect || !effect.CanUse(Board)) return false;
        var pick = new SkillPick(Board, skill.SkillMaster, effect);
        pick.Choose(Random);
        Model.SetSkillUseType(skill);
        var changed = effect.Action(new(Board, skill.SkillMaster, Model.SkillValue, pick.Chosen, pick.TargetId));
        if (effect.IsDropSelectList) Settle(changed, bySkill: true);
        else Model.PuzzleStateCheck();
        return true;
    }

    void DealBoard()
    {
        var board = Run.Current;
        Gimmicks.Initialize(board.Gimmicks, board.AddTile);
        Deal = Board.Deal(layouts[board.Pattern], 2 * board.UseTile, foods, Gimmicks.GimmickData);
        Gimmicks.GimmickInitialize(Board);
        Model.ClearRecoverTime = Run.GetClearRecoverTime();
    }
}
