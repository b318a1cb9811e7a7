namespace Engine;

/// <summary>The store's small sheet: buy or cancel.</summary>
public sealed class StoreSheet : SystemSheet
{
    readonly TaskCompletionSource<StoreFailure> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    [Wired] Node card = null!;
    [Wired] Text productText = null!;
    [Wired] Text purseText = null!;
    [Wired] Text noteText = null!;
    [Wired] Button buyButton = null!;
    [Wired] Button cancelButton = null!;

    /// <returns><see cref="StoreFailure.None"/> when it is paid.</returns>
    internal static Task<StoreFailure> Ask(StoreProduct product, int yen, PocketMoney money) =>
        Open<StoreSheet>("Platform/StoreSheet")?.Sell(product, yen, money) ?? Task.FromResult(StoreFailure.PurchasingUnavailable);

    protected internal override void OnCreate()
    {
        buyButton.Clicked.Add(() => Answer(StoreFailure.None));
        cancelButton.Clicked.Add(() => Answer(StoreFailure.UserCancelled));
        var place = card.Position.Y;
        card.Position -= new Vector2(0, card.Size.Y);
        card.MoveYTo(place, 0.25f, Ease.OutCubic).RealTime();
    }

    protected internal override void OnUpdate(float dt)
    {
        if (WentBack) Answer(StoreFailure.UserCancelled);
    }

    async Task<StoreFailure> Sell(StoreProduct product, int yen, PocketMoney money)
    {
        var (before, after) = (money.Yen, money.Yen - yen);
        productText.Value = product.Title;
        purseText.Value = yen > 0 && after >= 0 ? $"おこづかい {before:#,0}円 → {after:#,0}円" : $"おこづかい {before:#,0}円";
        if (after < 0)
        {
            noteText.Value = $"あと {-after:#,0}円 たりません。まいにち {PocketMoney.ADay}円 もらえます。";
            buyButton.Interactable = false;
        }
        var failure = await answer.Task;
        if (failure == StoreFailure.None) money.Pay(yen);
        return failure;
    }

    void Answer(StoreFailure failure)
    {
        if (!answer.TrySetResult(failure)) return;
        Node.Interactable = false;
        card.MoveYTo(card.Position.Y - card.Size.Y, 0.15f, Ease.InQuad).RealTime().Done(Close);
    }
}
