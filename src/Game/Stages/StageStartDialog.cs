/*
 * Shows one stage, normal or endless, before it is played, and asks the server to open the play.
 * Ask hands the stage id to SetStageID, which looks the stage up and passes it to ShowNormal or
 * ShowEndless; both go through the base class's SetStage, which stores the stage and unlocks the
 * start. A tap on start later comes back through Begin, where the game type and the tutorial
 * decide which request is sent.
 */
namespace Game;

/// <summary>The last stop before a stage of a course: what it asks, what it gives and what it costs.</summary>
public sealed class StageStartDialog : StageStartDialogBase, ITutorialAction
{
    const string EndlessColor = ScreenDefine.TEXT_COLOR_PINK;

    [Wired] Node getItemObject = null!;
    [Wired] StageStartTokens tokenObject = null!;
    [Wired] ItemIcon[] rewardIcons = null!;
    [Wired] ItemIcon firstClearIcon = null!;
    [Wired] Node firstClearFinishImage = null!;

    /// <summary>Ends when the player closes the dialog; a start leads to the puzzle.</summary>
    public static Task Ask(int stageId, PuzzleGameType gameType) => DialogManager.Instance.ShowDialog<StageStartDialog>(
        "StageSelect/StageStartDialog", dialog => dialog.SetStageID(stageId, gameType));

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name switch
    {
        "RewardIcon" => [getItemObject],
        "Start" => [StartButton],
        "CharaSelect" => [CharaSelectButton],
        _ => null,
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        this.AskForCommand();
    }

    protected override async Task<PuzzleStageData?> Begin(PuzzleStage stage)
    {
        // A request counts as accepted when its answer is not null; nothing else in the answer is
        // read here.
        var isOpen = stage.PuzzleGameType == PuzzleGameType.Endless
            ? await this.Send(new PuzzleEndlessStartRequest { StageId = stage.StageId }) is not null
            : await BeginNormal(stage);
        // Only the game type travels on to the puzzle, since StartStage has already kept the stage
        // id in PlayedStage.
        return isOpen ? new(stage.PuzzleGameType) : null;
    }

    async Task<bool> BeginNormal(PuzzleStage stage) => UserDataCache.Instance.IsTutorial
        ? await BeginTutorial(stage.StageId)
        : await this.Send(new PuzzleGameStartRequest { CountryId = stage.CountryId, StageId = stage.StageId }) is not null;

    /// <summary>The step ends with the start. If that is refused, the next one begins with it.</summary>
    async Task<bool> BeginTutorial(int stageId)
    {
        await TutorialManager.Instance!.NextStep();
        if (await this.Send(new TutorialPuzzleGameStartRequest { CountryId = RulesDefine.DEFAULT_COUNTRY, StageId = stageId }) is not null) return true;
        await TutorialManager.BeginAnew();
        return false;
    }

    /// <summary>A stage that does not exist cannot be started.</summary>
    void SetStageID(int stageId, PuzzleGameType gameType)
    {
        // Both are set before the lookup, so they fit the game type even when no stage is found
        // and the buttons stay locked.
        getItemObject.Visible = gameType == PuzzleGameType.Normal;
        tokenObject.Node.Visible = gameType == PuzzleGameType.Endless;
        if (PuzzleStage.Read(Masters.Current, gameType, stageId) is not { } stage) return;
        if (gameType == PuzzleGameType.Normal) ShowNormal(stage);
        else ShowEndless(stage);
    }

    void ShowNormal(PuzzleStage stage)
    {
        var row = Masters.StageMasterTable.FindByStageId(stage.StageId);
        var course = Masters.CountryMasterTable.TryFindByCountryId(row.CountryId, out var country)
            ? string.Format(StringDefine.CourseMap.STAGE_SELECT_COURSE_NAME, country.Name) : "";
        // Any record, whatever its stars, counts as a first clear: it shows the finish image and
        // lets SetStage reveal the gimmicks.
        var record = Player.SuStage?.FirstOrDefault(held => held.StageId == stage.StageId);
        SetCountryId(row.CountryId);
        SetStage(stage, row.Name, course, record);
        firstClearFinishImage.Visible = record is not null;

        var rewards = Masters.StageRewardMasterTable;
        RewardRow.Show(rewardIcons, rewards.FindClearReward(stage.StageId), ImageLoader);
        // There is a single icon, so of two rewards A and B the last, B, is shown; Take inside
        // RewardRow alone would pick A. Without a reward the icon is hidden.
        RewardRow.Show([firstClearIcon], rewards.FindFirstClearReward(stage.StageId).TakeLast(1), ImageLoader);
    }

    void ShowEndless(PuzzleStage stage)
    {
        SetTitleBgColor(Util.GetColor(EndlessColor));
        SetStage(stage, Masters.EndlessMasterTable.FindByStageId(stage.StageId).Name, StringDefine.Puzzle.PUZZLE_RESULT_DIALOG_SUBTITLE_ENDLESS,
            Player.SuEndless?.FirstOrDefault(held => held.StageId == stage.StageId));
        tokenObject.Show(Masters.TokenMasterTable.GetEndContentsTokenMaster().TokenId, stage, ImageLoader);
    }

    /// <summary>
    /// Turns a missing record into no stars, a best score of 0 and unknown gimmicks, so both game
    /// types can hand over what they found unchecked.
    /// </summary>
    void SetStage(PuzzleStage stage, string? name, string course, IStageScore? record)
    {
        SetTitle(name ?? "");
        SetStage(stage, course, Stars.Of(record), record?.HighScore ?? 0, isGimmickKnown: record is not null);
    }
}
