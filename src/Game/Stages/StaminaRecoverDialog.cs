/*
 * Offers hearts for stones or for a watched video. Initialize shows the stones and the price, and
 * the two buttons call Pay or Watch. Both can end in StaminaRecover, which sends the request,
 * shows the change and closes the dialog; a refused request leaves it open.
 */
namespace Game;

/// <summary>Refills the hearts for crystals, or gives one for a video.</summary>
public sealed class StaminaRecoverDialog : DialogBase
{
    [Wired] Balance balance = null!;
    [Wired] PayOrWatch payOrWatch = null!;

    static UserParam Param => UserDataCache.Instance.UserData.SuUserParam!;

    /// <summary>Ends when hearts have come, or without them.</summary>
    public static Task Ask() => DialogManager.Instance.ShowDialog<StaminaRecoverDialog>("StageSelect/StaminaRecoverDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        payOrWatch.Bind(Pay, Watch);
    }

    protected override Task Initialize()
    {
        int stones = Param.GetCurrentStone(), price = CurrencyDefine.GetStaminaRecovery();
        balance.Show(stones, stones - price);
        payOrWatch.Show(stones, price, AdsCountType.RecoveryPuzzleStamina);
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
        // Read before the request, because Param looks into the shared user data each time and the
        // result dialog needs the old figures beside the new ones.
        var (hearts, stones) = (Param.GetStamina(), Param.GetCurrentStone());
        if (await this.Send(new RecoverStaminaRequest { Type = (int)type }) is null) return;
        await RecoverDialog.Ask(RecoverDialog.RecoverType.Stamina, hearts, Param.GetStamina(), stones, Param.GetCurrentStone());
        Hide();
    }
}
