using Apis.CommonResponse;
using Apis.User;
using App;
using Networks;

namespace StageSelect;

/// <summary>Refills the hearts for crystals, or gives one for a video.</summary>
public sealed class StaminaRecoverDialog : DialogBase
{
    [Wired] Balance balance = null!;
    [Wired] Text useText = null!;
    [Wired] Text advertisingText = null!;
    [Wired] CustomButton useButton = null!;
    [Wired] CustomButton advertisingButton = null!;

    static UserData Player => UserDataCache.Instance.UserData;
    static UserParam Param => Player.SuUserParam!;

    /// <summary>Ends when hearts have come, or without them.</summary>
    public static Task Ask() => DialogManager.Instance.ShowDialog<StaminaRecoverDialog>("StageSelect/StaminaRecoverDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        useText.Value = $"{CurrencyDefine.GetStaminaRecovery()}";
        useButton.OnClick(Pay);
        advertisingButton.OnClick(Watch);
    }

    protected override Task Initialize()
    {
        var stones = Param.GetCurrentStone();
        balance.Show(stones, stones - CurrencyDefine.GetStaminaRecovery());

        var views = Player.GetAdsCount(AdsCountType.RecoveryPuzzleStamina);
        advertisingText.Value = string.Format(StringDefine.Home.DIALOG_LIMIT_MESSAGE_ADVERTISING_DONE, views, CurrencyDefine.GetAdsCountMax());
        advertisingButton.Interactable = views > 0;
        return Task.CompletedTask;
    }

    Task Pay() =>
        Param.GetCurrentStone() >= CurrencyDefine.GetStaminaRecovery() ? StaminaRecover(RecoverType.Stone) : ShopInvitation.Ask();

    async Task Watch()
    {
        if (await RewardAdManager.Instance.Watch()) await StaminaRecover(RecoverType.Movie);
    }

    async Task StaminaRecover(RecoverType type)
    {
        var (hearts, stones) = (Param.GetStamina(), Param.GetCurrentStone());
        var repository = new RecoverStaminaRepository(this);
        await repository.ApiRecoverStamina(type);
        if (repository.IsError()) return;
        await RecoverDialog.Ask(RecoverDialog.RecoverType.Stamina, hearts, Param.GetStamina(), stones, Param.GetCurrentStone());
        Hide();
    }
}
