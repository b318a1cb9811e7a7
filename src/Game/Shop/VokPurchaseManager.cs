namespace Game;

/// <summary>
/// Buys crystals through the store, and credits purchases that were interrupted. A purchase stays pending at the
/// store until the server has taken its receipt.
/// </summary>
public sealed class VokPurchaseManager(Component asker)
{
    static readonly TimeSpan StorePatience = TimeSpan.FromSeconds(5);

    bool nowBuying;

    static IStore Store => Platform.Store;

    /// <summary>Credits what is still pending; false when an error leads the player elsewhere.</summary>
    public async Task<bool> CheckRestore()
    {
        var (_, isStranded) = await InitPurchaseInfo();
        return !isStranded && await Restore();
    }

    /// <summary>What the shop offers, after pending purchases have been credited; null after an error.</summary>
    public async Task<ShopGoods?> ShowStoneShop()
    {
        var (info, _) = await InitPurchaseInfo();
        return info is not null && await Restore() ? info : null;
    }

    /// <summary>Buys a pack and tells of it.</summary>
    public async Task<PurchaseEnd> SelectedPurchaseProduct(ShopStone stone)
    {
        if (nowBuying) return PurchaseEnd.Failed;
        nowBuying = true;
        try
        {
            if (Sales.IsLimitReached(stone.LimitQuantity, stone.BoughtQuantity))
            {
                await ShopNotices.ShowLimit();
                return PurchaseEnd.Failed;
            }
            var before = UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone();
            var (end, failure) = await Purchase(stone);
            if (failure != StoreFailure.None) await ShowFailure(failure);
            if (end == PurchaseEnd.Bought) await ShopStoneBuyDoneDialog.Ask(before);
            return end;
        }
        finally
        {
            nowBuying = false;
        }
    }

    static Task ShowFailure(StoreFailure failure)
    {
        var (title, message) = failure switch
        {
            StoreFailure.PurchasingUnavailable =>
                (StringDefine.Shop.SHOP_PURCHASE_FAILED_TITLE, StringDefine.Shop.SHOP_PURCHASE_FAILED_PURCHASING_UNAVAILABLE),
            StoreFailure.UserCancelled =>
                (StringDefine.Shop.SHOP_PURCHASE_FAILED_USER_CANCELLED_TITLE, StringDefine.Shop.SHOP_PURCHASE_FAILED_USER_CANCELLED_MESSAGE),
            _ => (StringDefine.Shop.SHOP_PURCHASE_FAILED_TITLE, StringDefine.Shop.SHOP_PURCHASE_FAILED_MESSAGE),
        };
        return DialogManager.Instance.ShowCommonDialog(title, $"{failure}\n {message}");
    }

    /// <summary>A store that does not answer in time fails when it is asked to sell.</summary>
    static async Task SetUpStore(IReadOnlyList<string> paymentIds)
    {
        try
        {
            await Store.SetUp(paymentIds).WaitAsync(StorePatience, Time.Device);
        }
        catch (TimeoutException)
        {
            Log.Warning("The store does not answer.");
        }
    }

    async Task<(PurchaseEnd End, StoreFailure Failure)> Purchase(ShopStone stone)
    {
        using var cover = LoadingManager.Instance.Cover();
        var (_, refusal) = await asker.Try(new ShopStoneBuyConfirmRequest { ShopStoneId = stone.ShopStoneId });
        if (refusal is not null) return (refusal.ToPurchaseEnd(), StoreFailure.None);

        var result = await Store.Buy(stone.PaymentId!, stone.Name, stone.Price);
        if (result.Purchase is not { } purchase) return (PurchaseEnd.Failed, result.Failure);
        return (await Credit(purchase, stone.Price) is null ? PurchaseEnd.Bought : PurchaseEnd.Failed, StoreFailure.None);
    }

    async Task<(ShopGoods? Info, bool IsStranded)> InitPurchaseInfo()
    {
        using var cover = LoadingManager.Instance.Cover();
        var (reply, error) = await asker.Try(new ShopStoneListRequest());
        if (reply is not { Action: var packs }) return (null, error is { ErrorTransitionId: not 0 });

        ShopStone[] stones = [.. (packs.ShopStoneList ?? []).Where(stone => stone.PaymentId is not null).DistinctBy(stone => stone.PaymentId)];
        await SetUpStore([.. stones.Select(stone => stone.PaymentId!)]);
        return (new([.. stones.Select(stone => new ShopInfo(stone))], packs.NewBadgeList), false);
    }

    /// <summary>False when an error leads the player elsewhere; a receipt that is merely refused stays pending.</summary>
    async Task<bool> Restore()
    {
        if (Store.Pending.Count == 0) return true;
        await Tell(StringDefine.Shop.SHOP_RESTORE_CONFIRM_TITLE, StringDefine.Shop.SHOP_RESTORE_CONFIRM_MESSAGE);
        var isCredited = false;
        foreach (var purchase in Store.Pending.ToArray())
        {
            var error = await Credit(purchase, price: 0);
            if (error is { ErrorTransitionId: not 0 }) return false;
            isCredited |= error is null;
        }
        if (isCredited) await Tell(StringDefine.Shop.SHOP_RESTORE_DONE_TITLE, StringDefine.Shop.SHOP_RESTORE_DONE_MESSAGE);
        return true;
    }

    /// <summary>Null when the server has taken the receipt.</summary>
    async Task<ErrorInfo?> Credit(StorePurchase purchase, int price)
    {
        var (_, error) = await asker.Try(new ShopStoneBuyRequest { Receipt = purchase.Receipt });
        if (error is not null) return error;
        Store.Confirm(purchase.ProductId);
        AttributionReporter.SendPurchase(price, purchase.TransactionId);
        return null;
    }

    static Task Tell(string title, string message) => DialogManager.Instance.ShowCommonDialog(title, message, layer: DialogType.Front);
}
