using App;
using Database;
using Networks;
using StageSelect;

namespace Puzzles;

/// <summary>Leads from the end of a play to its result, into another play, or home.</summary>
public sealed class PuzzleEnding : Component, INetWork
{
    [Wired] PuzzleFailPerformer fail = null!;
    [Wired] PuzzleClearPerformer clear = null!;
    [Wired] PuzzleClearPerformer feverClear = null!;

    readonly Subject<SceneChangeData> changeSceneName = new();
    PuzzlePlay play = null!;
    PuzzleStageData data = null!;
    PuzzleReport report = null!;

    Component INetWork.GetOwner => this;

    static DialogManager Dialogs => DialogManager.Instance;
    static DatabaseManager Masters => DatabaseManager.Instance;

    public Observable<SceneChangeData> ChangeSceneName => changeSceneName;

    int StageId => play.Stage.StageId;
    bool IsNormal => play.Stage.PuzzleGameType == PuzzleGameType.Normal;

    /// <summary>What an endless play earns.</summary>
    public static int TokenId(PuzzleStageData data) =>
        data.EventStageSelectData?.TokenId ?? Masters.TokenMasterTable.All.First(static token => token.Type == 1).TokenId;

    /// <param name="goOn">Lets the play go on after a continue; told whether it was stuck.</param>
    public void Initialize(PuzzlePlay play, PuzzleStageData data, Action<bool> goOn)
    {
        (this.play, this.data, report) = (play, data, new(play, data, this));
        var start = StageStartDialog.Provide();
        start.SetStageID(StageId, play.Stage.PuzzleGameType);
        start.ShopInvitationCallback = () => CommonDialogHelper.Preparing(StageStartDialog.Return);
        PuzzleStageTaskDialog.Provide().SetStageData(StageId, play.Stage.PuzzleGameType, data.EventId);

        PuzzlePauseDialog.Provide().SetEvents(Retry<PuzzlePauseDialog>, Home);
        PuzzleGameOverDialog.Provide().SetEvents(
            retry: Retry<PuzzleGameOverDialog>,
            giveUp: () => GiveUp(() => Dialogs.ShowDialog<PuzzleGameOverDialog>()).Forget(),
            home: Home,
            goOn: isDeadLock =>
            {
                fail.Reset();
                goOn(isDeadLock);
            },
            isTrial: data.Trial is not null);
        PuzzleResultDialog.Provide().SetEvents(Retry<PuzzleResultDialog>, Next, Home);
    }

    public void ShowPause(Action resume)
    {
        PuzzlePauseDialog.Provide().SetResume(resume);
        Dialogs.ShowDialog<PuzzlePauseDialog>();
    }

    /// <param name="lastPair">The last pair bursts before a win is celebrated.</param>
    public async Task End(GameState state, Task lastPair)
    {
        SoundManager.Instance.StopBGM(fade: true);
        if (state == GameState.GameClear || play.Stage.IsEndlessMode) await Win(lastPair);
        else await Lose(state);
    }

    async Task Win(Task lastPair)
    {
        if (await report.Send() is not { } outcome)
        {
            OfferAgain();
            return;
        }
        await lastPair;
        await (outcome.IsFeverFinish ? feverClear : clear).Run();
        PuzzleResultDialog.Provide().SetResult(play.Stage, outcome, TokenId(data));
        PuzzleStageTaskDialog.Provide().ClearCheck(outcome.Held.ToArray());

        if (outcome.IsFeverFinish) PuzzleComboFeverFinishDialog.Provide().Open(StageId, () => ShowStars(outcome));
        else ShowStars(outcome);
    }

    /// <summary>New stars are told first.</summary>
    void ShowStars(PuzzleOutcome outcome)
    {
        if (!IsNormal || !outcome.New.IsAny)
        {
            ShowResult(outcome);
            return;
        }
        PuzzleStageTaskDialog.Provide().SetTitleAndCallback(StringDefine.Puzzle.PUZZLE_STAGE_TASK_DIALOG_TITLE_EVALUATION, () => Dialogs.ShowDialog<PuzzleResultDialog>(), isPrompt: true);
        Dialogs.ShowDialog<PuzzleStageTaskDialog>();
    }

    void ShowResult(PuzzleOutcome outcome)
    {
        if (IsNormal && play.Stage.NextStageId == 0 && outcome.IsFirstClear && UserDataCache.Instance.IsEndlessModeOpen())
            Dialogs.ShowCommonDialog(StringDefine.ENDLESS_COURSE_OPEN_TITLE, StringDefine.ENDLESS_COURSE_OPEN_MESSAGE)
                .SetButtonEvent(() => Dialogs.ShowDialog<PuzzleResultDialog>());
        else Dialogs.ShowDialog<PuzzleResultDialog>();
    }

    /// <summary>A result that the server has not got is not lost as long as the scene stands.</summary>
    void OfferAgain() => Dialogs.ShowCommonDialog("通信エラー", "結果を送信できませんでした。\nもう一度送信しますか？").SetButtonEvent(
        () =>
        {
            Dialogs.HideDialog();
            Win(Task.CompletedTask).Forget();
        },
        Home, StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_RETRY_BUTTON, StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_HOME_RESTAURANT_BUTTON);

    async Task Lose(GameState state)
    {
        await fail.Run(state == GameState.GameOverTimeUp ? "タイムアップ…" : StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_TITLE);
        if (play.Board.CanShuffle() && (state == GameState.GameOverTimeUp || play.Board.IsDeadLockContinue()))
        {
            int countryId = Masters.StageMasterTable.TryFindByStageId(StageId, out var stage) ? stage.CountryId : 0;
            PuzzleGameOverDialog.Provide().SetStageId(countryId, StageId, (int)play.Model.GameTime, (int)play.Model.GameMaxTime, state);
            Dialogs.ShowDialog<PuzzleGameOverDialog>();
        }
        else ShowHopeless();
    }

    void ShowHopeless() =>
        Dialogs.ShowCommonDialog(StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_TITLE, StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_DETAIL)
            .SetButtonEvent(() => Start(StageId, ShowHopeless), () => GiveUp(ShowHopeless).Forget(), StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_RETRY_BUTTON, StringDefine.Puzzle.PUZZLE_DEADLOCK_NOT_CONTINUE_BUTTON);

    /// <param name="back">Shows the dialog again that asked.</param>
    async Task GiveUp(Action back)
    {
        if (await report.SendDefeat()) Home();
        else back();
    }

    void Retry<T>() where T : DialogBase => Start(StageId, () => Dialogs.ShowDialog<T>());

    void Next()
    {
        if (play.Stage.NextStageId == 0) Home();
        else Start(play.Stage.NextStageId, () => Dialogs.ShowDialog<PuzzleResultDialog>());
    }

    void Start(int stageId, Action back)
    {
        if (play.Stage.PuzzleGameType == PuzzleGameType.Event)
        {
            CommonDialogHelper.Preparing(back);
            return;
        }
        var dialog = StageStartDialog.Provide();
        dialog.SetStageID(stageId, play.Stage.PuzzleGameType);
        dialog.SetCloseEvent(back);
        StageStartDialog.Return();
    }

    void Home()
    {
        Dialogs.HideDialog();
        changeSceneName.OnNext(new(0, SceneName.HOME));
    }
}
