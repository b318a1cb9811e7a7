namespace Game;

/// <summary>Leads from the end of a play to its result, into another play, or home.</summary>
public sealed class PuzzleEnding : Component
{
    [Wired] PuzzleFailPerformer fail = null!;
    [Wired] PuzzleClearPerformer clear = null!;
    [Wired] PuzzleClearPerformer feverClear = null!;

    PuzzlePlay play = null!;
    PuzzleStageData data = null!;
    PuzzlePartner partner = null!;
    PuzzleReport report = null!;
    Action<bool> goOn = null!;

    static DialogManager Dialogs => DialogManager.Instance;
    static DatabaseManager Masters => DatabaseManager.Instance;

    int StageId => play.Stage.StageId;
    bool IsNormal => play.Stage.PuzzleGameType == PuzzleGameType.Normal;
    bool IsTutorial => play.Model.IsTutorial;

    /// <summary>What an endless play earns.</summary>
    public static int TokenId(PuzzleStageData data) =>
        data.EventStageSelectData?.TokenId ?? Masters.TokenMasterTable.All.First(static token => token.Type == 1).TokenId;

    /// <param name="goOn">Lets the play go on after a continue; told whether it was stuck.</param>
    public void Initialize(PuzzlePlay play, PuzzleStageData data, PuzzlePartner partner, Action<bool> goOn) =>
        (this.play, this.data, this.partner, this.goOn, report) = (play, data, partner, goOn, new(play, data, this));

    /// <summary>Asks before the same stage once more.</summary>
    public Task StartAnew() => data.EventStageSelectData is { } ofEvent
        ? EventType01StageStartDialog.Ask(ofEvent)
        : StageStartDialog.Ask(StageId, play.Stage.PuzzleGameType);

    /// <param name="lastPair">The last pair bursts before a win is celebrated.</param>
    public async Task End(GameState state, Task lastPair)
    {
        SoundManager.Instance.StopBGM(fade: true);
        if (state == GameState.GameClear || play.Stage.IsEndlessMode) await Finish(state, lastPair);
        else await Lose(state);
    }

    async Task Finish(GameState state, Task lastPair)
    {
        if (await Report() is { } outcome)
        {
            await lastPair;
            await (outcome.IsWon ? Celebrate(outcome.IsFeverFinish ? feverClear : clear) : fail.Run(NameOf(state)));
            if (IsTutorial)
            {
                await PuzzleResultDialog.Ask(play.Stage, outcome, TokenId(data));
                await TutorialManager.Instance!.NextStep();
                await SceneCustomBase.Go(SceneName.HOME);
                return;
            }
            if (outcome.IsFeverFinish) await PuzzleComboFeverFinishDialog.Ask(StageId);
            if (IsNormal && outcome.New.IsAny) await PuzzleStageTaskDialog.Ask(play.Stage.Tasks, outcome.Held, isPrompt: true);
            if (IsNormal && play.Stage.NextStageId == 0 && outcome.IsFirstClear && UserDataCache.Instance.IsEndlessModeOpen())
                await Dialogs.ShowCommonDialog(StringDefine.ENDLESS_COURSE_OPEN_TITLE, StringDefine.ENDLESS_COURSE_OPEN_MESSAGE);
            await (data.EventStageSelectData is { } ofEvent
                ? EventPuzzleResultDialog.Ask(play.Stage, outcome, ofEvent)
                : PuzzleResultDialog.Ask(play.Stage, outcome, TokenId(data)));
        }
        await Leave();
    }

    Task Celebrate(PuzzleClearPerformer staging)
    {
        partner.Node.SetParent(staging.Node, keepWorldPlace: true); // cheers before the blur
        partner.StepForward();
        partner.Play(PartnerAction.Fever);
        return staging.Run();
    }

    static string NameOf(GameState end) => end == GameState.GameOverTimeUp ? "タイムアップ…" : StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_TITLE;

    /// <summary>In the tutorial home would be a dead end until the puzzle is won.</summary>
    Task Leave() => IsTutorial ? TutorialManager.BeginAnew() : SceneCustomBase.Go(SceneName.HOME);

    /// <summary>A result that the server has not got is not lost as long as the scene stands. Null when the player lets it go.</summary>
    async Task<PuzzleOutcome?> Report()
    {
        PuzzleOutcome? outcome;
        do outcome = await report.Send();
        while (outcome is null && await Dialogs.ShowCommonDialog(
            ErrorDefine.NetworkErrorTitle, "結果を送信できませんでした。\nもう一度送信しますか？",
            StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_RETRY_BUTTON, StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_HOME_RESTAURANT_BUTTON));
        return outcome;
    }

    async Task Lose(GameState state)
    {
        await fail.Run(NameOf(state));
        var isHopeless = !play.Board.CanShuffle() || state == GameState.GameOverDeadLock && !play.Board.IsDeadLockContinue();
        if (isHopeless && !IsTutorial) await LoseHopeless();
        else if (!isHopeless && (IsTutorial || await PuzzleGameOverDialog.Ask(play, state, report.SendDefeat, isTrial: data.Trial is not null)))
        {
            fail.Reset();
            goOn(state == GameState.GameOverDeadLock);
            return;
        }
        await Leave();
    }

    /// <summary>Not even new cards would help: the player starts anew or gives up.</summary>
    async Task LoseHopeless()
    {
        do
        {
            while (await Dialogs.ShowCommonDialog(
                StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_TITLE, StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_DETAIL,
                StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_RETRY_BUTTON, StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_BUTTON))
                await StartAnew();
        }
        while (!await report.SendDefeat());
    }
}
