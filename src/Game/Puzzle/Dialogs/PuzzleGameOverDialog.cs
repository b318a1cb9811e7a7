using Apis.CommonResponse;
using App;
using Networks;
using StageSelect;

namespace Puzzles;

/// <summary>A lost play: go on for crystals or a video, try again, or give up.</summary>
public sealed class PuzzleGameOverDialog : DialogBase
{
    enum ContinueType { Stone = 1, Movie = 2 }

    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text detailText = null!;
    [Wired] Text payText = null!;
    [Wired] Text movieText = null!;
    [Wired] Text useCurrencyText = null!;
    [Wired] Text beforeCurrencyText = null!;
    [Wired] Text afterCurrencyText = null!;
    [Wired] Text advertisingText = null!;
    [Wired] Node timeOverFrame = null!;
    [Wired] Node deadLockFrame = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton retryButton = null!;
    [Wired] CustomButton payButton = null!;
    [Wired] CustomButton advertisingButton = null!;

    Action? retry, giveUp, home;
    Action<bool>? goOn;
    int countryId, stageId, time, timeMax;
    bool isDeadLock, isTrial;

    static DialogManager Dialogs => DialogManager.Instance;
    static UserData Player => UserDataCache.Instance.UserData;
    static int Stones => Player.SuUserParam!.GetCurrentStone();

    public static PuzzleGameOverDialog Provide() => Dialogs.Provide<PuzzleGameOverDialog>("Puzzle/Prefabs/Dialog/GameOverDialog");

    /// <param name="home">Leaves without a report.</param>
    /// <param name="goOn">Told whether the play was stuck.</param>
    /// <param name="isTrial">The server knows nothing of the play: going on is free.</param>
    public void SetEvents(Action retry, Action giveUp, Action home, Action<bool> goOn, bool isTrial) =>
        (this.retry, this.giveUp, this.home, this.goOn, this.isTrial) = (retry, giveUp, home, goOn, isTrial);

    /// <summary>Prepares the dialog for one end; times in whole seconds.</summary>
    public void SetStageId(int countryId, int stageId, int time, int timeMax, GameState state)
    {
        (this.countryId, this.stageId, this.time, this.timeMax) = (countryId, stageId, time, timeMax);
        isDeadLock = state == GameState.GameOverDeadLock;
        dialogTitle.SetTitleText(isDeadLock ? StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_TITLE : StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_TITLE);
        detailText.Value = (isDeadLock ? "ペアをわざと残すことがコツなんだ" : "ペアを見つけると制限時間が回復するよ")
            + "\n難しい時は<color=#E96678>アイテム</color>や<color=#E96678>スキル</color>を使うんだ";
        payText.Value = isDeadLock ? StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_PAY_BUTTON : StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_PAY_BUTTON;
        movieText.Value = isDeadLock ? StringDefine.Puzzle.PUZZLE_DEADLOCK_DIALOG_ADVERTISING_BUTTON : StringDefine.Puzzle.PUZZLE_TIME_UP_DIALOG_ADVERTISING_BUTTON;
        deadLockFrame.Visible = isDeadLock;
        timeOverFrame.Visible = !isDeadLock;
    }

    public void Return() => Dialogs.ShowDialog<PuzzleGameOverDialog>();

    protected override void OnCreate()
    {
        useCurrencyText.Value = $"{CurrencyDefine.GetPuzzleContinue()}";
        retryButton.OnClick(() => retry?.Invoke());
        homeButton.OnClick(() => giveUp?.Invoke());
        payButton.OnClick(Pay);
        advertisingButton.OnClick(Watch);
        AndroidBackKeyEvent = () => home?.Invoke();
    }

    protected override Task Initialize()
    {
        beforeCurrencyText.Value = Stones.ToStringThousandSeparator();
        afterCurrencyText.Value = (Stones - CurrencyDefine.GetPuzzleContinue()).ToStringThousandSeparator();
        int views = Player.GetAdsCount(AdsCountType.PuzzleContinue);
        advertisingText.Value = $"本日の残り回数：{views}/{CurrencyDefine.GetAdsCountMax()}";
        advertisingButton.Interactable = views > 0;
        return Task.CompletedTask;
    }

    void Pay()
    {
        if (!isTrial && Stones < CurrencyDefine.GetPuzzleContinue()) ShopInvitation.Show(() => CommonDialogHelper.Preparing(Return), Return);
        else Continue(ContinueType.Stone).Forget();
    }

    void Watch() => RewardAdManager.Instance.OnShowAd(
        _ => Continue(ContinueType.Movie).Forget(),
        () => Dialogs.ShowCommonDialog(StringDefine.Ad.DIALOG_TITLE_AD_PLAY_ERROR, StringDefine.Ad.DIALOG_MESSAGE_AD_PLAY_ERROR).SetButtonEvent(Return));

    async Task Continue(ContinueType type)
    {
        int before = Stones;
        if (!isTrial && !await Spend(type)) return;
        if (isDeadLock)
        {
            GoOn();
            return;
        }
        RecoverDialog.Provide().SetData(RecoverDialog.RecoverType.Time, time, timeMax, before, Stones, GoOn);
        Dialogs.ShowDialog<RecoverDialog>();
    }

    /// <summary>After a refusal this dialog returns.</summary>
    async Task<bool> Spend(ContinueType type)
    {
        var repository = new PuzzleGameContinueRepository(this);
        await repository.ApiPuzzleGameContinue(countryId, stageId, (int)type);
        if (repository.IsError()) ReopenAfter(repository);
        return !repository.IsError();
    }

    void GoOn()
    {
        Dialogs.HideDialog();
        goOn?.Invoke(isDeadLock);
    }
}
