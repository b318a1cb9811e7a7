namespace Game;

/// <summary>
/// Leads a newcomer through the tutorial's two puzzles. What is explained is seen on the board itself, which stands still
/// meanwhile; after that the player is free, but for the second puzzle, which begins with the partner's skill.
/// </summary>
public sealed class PuzzleTutorial : Component, ITutorialAction
{
    /// <summary>The last commands in the puzzles. Those behind them belong to the result.</summary>
    const int PUZZLE_STEP_DIALOG_COMMAND = 3, SKILL_STEP_DIALOG_COMMAND = 5;

    [Wired] PuzzleView puzzleView = null!;

    PuzzleModel model = null!;

    /// <summary>Everything else waits for the skill.</summary>
    public bool IsGuarded { get; private set; }

    static TutorialManager? Manager => UserDataCache.Instance.IsTutorial ? TutorialManager.Instance : null;

    bool IsSkillPuzzle => UserDataCache.Instance.UserData.SuUserParam!.TutorialStep == Tutorial.Step.TUTORIAL_PUZZLE_B;

    /// <summary>Explains the puzzle, if this is one of the tutorial's.</summary>
    public void Begin(PuzzleModel model)
    {
        if (Manager is not { } manager) return;
        this.model = model;
        model.IsPause = model.IsTutorial = true;
        if (IsSkillPuzzle)
        {
            IsGuarded = true;
            puzzleView.SkillGauge.Node.Visible = false;
            model.FillSkillGauge();
            TapGuard.Tapped.Take(1).Subscribe(_ => IsGuarded = false).AddTo(this);
        }
        manager.NextCommand(this);
    }

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name switch
    {
        "Time" => [puzzleView.Clock],
        "Item" => puzzleView.SkillButtons.Select(button => button.Node),
        "Skill" => [puzzleView.SkillGauge.Button],
        _ => null,
    };

    /// <summary>The skill asks for a tap in the running play.</summary>
    Task<bool> ITutorialAction.Ended()
    {
        var last = IsSkillPuzzle ? SKILL_STEP_DIALOG_COMMAND - 1 : PUZZLE_STEP_DIALOG_COMMAND;
        var isOver = Manager is not { } manager || manager.CurrentCommandCount >= last;
        if (isOver) model.IsPause = false;
        if (isOver && IsSkillPuzzle) ShowSkill();
        return Task.FromResult(!isOver || IsSkillPuzzle);
    }

    /// <summary>The partner's skill comes when it has been spoken of, full and ready.</summary>
    void ShowSkill()
    {
        var gauge = puzzleView.SkillGauge.Node;
        gauge.Visible = true;
        gauge.Scale = new(0.6f);
        gauge.ScaleTo(1, 0.35f, Ease.OutBack);
    }
}
