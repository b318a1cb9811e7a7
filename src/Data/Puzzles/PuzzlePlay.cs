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

    /// <summary>The last tiles taken have fired a gimmick: <see cref="PlayGimmicks"/> comes next, and the judgement after it.</summary>
    public bool IsGimmickDue => Gimmicks.HasAction(Board);

    /// <summary>What follows at once when tiles have been taken: points of a skill, tiles from the stock, which are answered, and the call of gimmicks.</summary>
    public IReadOnlyList<Tile> Follow(IReadOnlyList<Tile> taken, bool bySkill)
    {
        if (bySkill) Model.SkillScoreCheck(taken);
        var stock = Board.CreateAddStockTile();
        if (Gimmicks.Check(Board, taken)) Task.SetValue(TaskType.UseGimmick);
        Task.SetValue(TaskType.MaxCombo, Model.ComboCount.CurrentValue);
        return stock;
    }

    /// <summary>Plays what is due, and counts what it earns. A fever that runs out meanwhile still counts for the finish.</summary>
    public async Task PlayGimmicks(IGimmickStage stage)
    {
        Model.SetHoldFeverClear(true);
        await Gimmicks.Play(Board, stage);
        Board.ResetHistory();
        var score = Gimmicks.GetGimmickScore();
        if (score > 0) await stage.ShowScore(score);
        Model.SetGimmickScore(score);
    }

    /// <summary>All of this at once, with the judgement and the next board, for a play that nobody watches.</summary>
    public void Settle(IReadOnlyList<Tile> taken, bool bySkill = false)
    {
        Follow(taken, bySkill);
        if (IsGimmickDue) PlayGimmicks(UnseenGimmicks.Instance).GetAwaiter().GetResult();
        Model.PuzzleStateCheck();
        Model.SetHoldFeverClear(false);
        if (Model.State.CurrentValue == GameState.NextStage) NextBoard();
    }

    /// <summary>Prepares a skill; null when it cannot act on the board as it lies.</summary>
    public SkillPick? Prepare(SkillData skill)
    {
        if (!skill.IsUseSkill || SkillEffect.Of(skill.Type) is not { } effect || !effect.CanUse(Board)) return null;
        var pick = new SkillPick(Board, skill.SkillMaster, effect);
        return pick.CanComplete ? pick : null;
    }

    /// <summary>The skill acts on the tiles that were picked. Answers those that it has changed.</summary>
    public IReadOnlyList<Tile> Act(SkillData skill, SkillPick pick)
    {
        var changed = SkillEffect.Of(skill.Type)!.Action(new(Board, skill.SkillMaster, Model.SkillValue, pick.Chosen, pick.TargetId));
        if (skill.Type == SkillType.PelloWind) Gimmicks.AddPelloWindBox();
        return changed;
    }

    /// <summary>Uses a skill that leaves the player no choice, unwatched. Answers whether it could act.</summary>
    public bool UseSkill(SkillData skill)
    {
        if (Model.IsComboFever.CurrentValue || Prepare(skill) is not { IsPlayerSelect: false } pick) return false;
        Model.SetSkillUseType(skill);
        pick.Choose(Random);
        var changed = Act(skill, pick);
        if (skill.TakesTiles) Settle(changed, bySkill: true);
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
