namespace Game;

/// <summary>A lost play: go on for crystals or a video, try again, or give up.</summary>
public sealed class PuzzleGameOverDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text detailText = null!;
    [Wired] Balance balance = null!;
    [Wired] PayOrWatch payOrWatch = null!;
    [Wired] Node timeOverFrame = null!;
    [Wired] Node deadLockFrame = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton retryButton = null!;

    PuzzlePlay play = null!;
    Func<Task<bool>> giveUp = null!;
    bool isDeadLock, isTrial, isContinued;

    static UserData Player => UserDataCache.Instance.UserData;
    static int Stones => Player.SuUserParam!.GetCurrentStone();

    /// <summary>True when the player has bought off the end, false when the play is over.</summary>
    /// <param name="giveUp">Tells the server of the defeat; false when it could not be told.</param>
    /// <param name="isTrial">The server knows nothing of the play: going on is free.</param>
    public static async Task<bool> Ask(PuzzlePlay play, GameState state, Func<Task<bool>> giveUp, bool isTrial)
    {
        var dialog = await DialogManager.Instance.ShowDialog<PuzzleGameOverDialog>("Puzzle/Prefabs/Dialog/GameOverDialog", dialog =>
        {
            (dialog.play, dialog.giveUp, dialog.isTrial) = (play, giveUp, isTrial);
            dialog.SetState(state);
        });
        return dialog.isContinued;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        retryButton.OnClick(() => StageStartDialog.Ask(play.Stage.StageId, play.Stage.PuzzleGameType));
        homeButton.OnClick(GiveUp);
        payOrWatch.Bind(Pay, Watch);
    }

    protected override Task Initialize()
    {
        balance.Show(Stones, Stones - CurrencyDefine.GetPuzzleContinue());
        payOrWatch.Show(Stones, CurrencyDefine.GetPuzzleContinue(), AdsCountType.PuzzleContinue);
        return Task.CompletedTask;
    }

    void SetState(GameState state)
    {
        isDeadLock = state == GameState.GameOverDeadLock;
        var (title, detail, pay, watch) = isDeadLock
            ? (StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_TITLE, StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_DETAIL,
                StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_PAY_BUTTON, StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_ADVERTISING_BUTTON)
            : (StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_TITLE, StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_DETAIL,
                StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_PAY_BUTTON, StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_ADVERTISING_BUTTON);
        dialogTitle.SetTitleText(title);
        detailText.Value = detail;
        payOrWatch.SetTexts(pay, watch);
        deadLockFrame.Visible = isDeadLock;
        timeOverFrame.Visible = !isDeadLock;
    }

    async Task GiveUp()
    {
        if (await giveUp()) Hide();
    }

    Task Pay() => isTrial || Stones >= CurrencyDefine.GetPuzzleContinue() ? Continue(ContinueType.Stone) : ShopInvitation.Ask();

    async Task Watch()
    {
        if (await RewardAdManager.Instance.Watch()) await Continue(ContinueType.Movie);
    }

    async Task Continue(ContinueType type)
    {
        var before = Stones;
        if (!isTrial && !await Spend(type)) return;
        if (!isDeadLock)
            await RecoverDialog.Ask(RecoverDialog.RecoverType.Time, (int)play.Model.GameTime, (int)play.Model.GameMaxTime, before, Stones);
        isContinued = true;
        Hide();
    }

    async Task<bool> Spend(ContinueType type) => await this.Send(
        new PuzzleGameContinueRequest { CountryId = play.Stage.CountryId, StageId = play.Stage.StageId, Type = (int)type }) is not null;
}
