using Apis.CommonResponse;
using Apis.User;
using App;
using Networks;

namespace StageSelect;

/// <summary>Refills the hearts for crystals, or gives one for a video.</summary>
public sealed class StaminaRecoverDialog : DialogBase
{
    [Wired] Text previousCurrencyText = null!;
    [Wired] Text resultCurrencyText = null!;
    [Wired] Text useText = null!;
    [Wired] Text advertisingText = null!;
    [Wired] CustomButton useButton = null!;
    [Wired] CustomButton advertisingButton = null!;
    [Wired] CustomButton closeButton = null!;

    Action? closeCallback;

    public Action? ShopInvitationCallback { get; set; }

    static UserData Player => UserDataCache.Instance.UserData;
    static UserParam Param => Player.SuUserParam!;
    static DialogManager Dialogs => DialogManager.Instance;

    public static StaminaRecoverDialog Provide() => Dialogs.Provide<StaminaRecoverDialog>("StageSelect/StaminaRecoverDialog");

    /// <summary>Where the dialog leads when it is done, by whatever way.</summary>
    public void SetCloseCallback(Action callback) => closeCallback = callback;

    protected override void OnCreate()
    {
        useText.Value = $"{CurrencyDefine.GetStaminaRecovery()}";
        useButton.OnClick(Pay);
        advertisingButton.OnClick(Watch);
        closeButton.OnClick(Close);
        AndroidBackKeyEvent = Close;
    }

    protected override Task Initialize()
    {
        var stones = Param.GetCurrentStone();
        previousCurrencyText.Value = stones.ToStringThousandSeparator();
        resultCurrencyText.Value = (stones - CurrencyDefine.GetStaminaRecovery()).ToStringThousandSeparator();

        var views = Player.GetAdsCount(AdsCountType.RecoveryPuzzleStamina);
        advertisingText.Value = string.Format(StringDefine.Home.DIALOG_LIMIT_MESSAGE_ADVERTISING_DONE, views, CurrencyDefine.GetAdsCountMax());
        advertisingButton.Interactable = views > 0;
        return Task.CompletedTask;
    }

    void Close()
    {
        Dialogs.HideDialog();
        closeCallback?.Invoke();
    }

    void Return() => Dialogs.ShowDialog<StaminaRecoverDialog>();

    void Pay()
    {
        if (Param.GetCurrentStone() >= CurrencyDefine.GetStaminaRecovery())
        {
            StaminaRecover(RecoverType.Stone).Forget();
            return;
        }
        ShopInvitation.Show(ShopInvitationCallback, Return);
    }

    void Watch()
    {
        Dialogs.HideDialog();
        RewardAdManager.Instance.OnShowAd(
            _ => StaminaRecover(RecoverType.Movie).Forget(),
            () => Dialogs.ShowCommonDialog(StringDefine.Ad.DIALOG_TITLE_AD_PLAY_ERROR, StringDefine.Ad.DIALOG_MESSAGE_AD_PLAY_ERROR).SetButtonEvent(Return));
    }

    async Task StaminaRecover(RecoverType type)
    {
        var (hearts, stones) = (Param.GetStamina(), Param.GetCurrentStone());
        var repository = new RecoverStaminaRepository(this);
        await repository.ApiRecoverStamina(type);
        if (repository.IsError())
        {
            ReopenAfter(repository);
            return;
        }
        RecoverDialog.Provide().SetData(
            RecoverDialog.RecoverType.Stamina, hearts, Param.GetStamina(), stones, Param.GetCurrentStone(), () => closeCallback?.Invoke());
        Dialogs.ShowDialog<RecoverDialog>();
    }
}
