namespace Engine;

/// <summary>The store's small sheet: buy or cancel.</summary>
public sealed class StoreSheet : SystemSheet
{
    readonly TaskCompletionSource<StoreFailure> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    [Wired] Node card = null!;
    [Wired] Text productText = null!;
    [Wired] Button buyButton = null!;
    [Wired] Button cancelButton = null!;

    /// <returns><see cref="StoreFailure.None"/> to buy.</returns>
    internal static Task<StoreFailure> Ask(StoreProduct product)
    {
        if (Open<StoreSheet>("Platform/StoreSheet") is not { } sheet) return Task.FromResult(StoreFailure.PurchasingUnavailable);
        sheet.productText.Value = product.Title;
        return sheet.answer.Task;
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
