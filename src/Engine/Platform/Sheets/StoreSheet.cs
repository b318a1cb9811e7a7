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

    /// <returns><see cref="StoreFailure.None"/> to buy.</returns>
    internal static Task<StoreFailure> Ask(StoreProduct product, int yen, PocketMoney money)
    {
        if (Open<StoreSheet>("Platform/StoreSheet") is not { } sheet) return Task.FromResult(StoreFailure.PurchasingUnavailable);
        sheet.productText.Value = product.Title;
        sheet.Count(yen, money.Yen);
        return Pay();

        async Task<StoreFailure> Pay()
        {
            var failure = await sheet.answer.Task;
            if (failure == StoreFailure.None) money.Pay(yen);
            return failure;
        }
    }

    void Count(int price, int purse)
    {
        purseText.Value = price > 0 && price <= purse ? $"おこづかい {purse:#,0}円 → {purse - price:#,0}円" : $"おこづかい {purse:#,0}円";
        if (price <= purse) return;
        noteText.Value = $"あと {price - purse:#,0}円 たりません。まいにち {PocketMoney.ADay}円 もらえます。";
        buyButton.Interactable = false;
    }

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

    void Answer(StoreFailure failure)
    {
        if (!answer.TrySetResult(failure)) return;
        Node.Interactable = false;
        card.MoveYTo(card.Position.Y - card.Size.Y, 0.15f, Ease.InQuad).RealTime().Done(Close);
    }
}
