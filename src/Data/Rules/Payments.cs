namespace Data;

/// <summary>What play costs. Each takes the whole price, or answers false and takes nothing.</summary>
public static class Payments
{
    public const int FreeCancels = 3;

    /// <summary>Takes crystals, the free ones first.</summary>
    public static bool TryPay(this ITurn turn, long price, bool onlyBought = false)
    {
        var param = turn.State.SuUserParam!;
        if (!Sales.CanPay(param, price, onlyBought: onlyBought)) return false;

        var free = onlyBought ? 0 : (int)Math.Min(price, param.StoneFree);
        param.StoneFree -= free;
        param.StonePurchase -= (int)price - free;
        return true;
    }

    public static bool TryTakeHeart(this ITurn turn)
    {
        if (turn.State.SuUserParam!.GetStamina(turn.Now) < 1) return false;
        turn.ChangeHearts(-1);
        return true;
    }

    public static bool TryTakeItem(this ITurn turn, int itemId)
    {
        var held = turn.CountItems(itemId);
        if (held < 1) return false;
        turn.SetItem(itemId, held - 1);
        return true;
    }

    public static bool TryTakeToken(this ITurn turn, int tokenId, long quantity)
    {
        var held = turn.State.GetTokenCount(tokenId);
        if (held < quantity) return false;
        turn.SetToken(tokenId, held - (int)quantity);
        return true;
    }

    public static bool TryTakeFund(this ITurn turn, int countryId, long price)
    {
        if (turn.State.FindUserRestaurant(countryId) is not { } restaurant || restaurant.Fund < price) return false;
        turn.SetRestaurant(restaurant with { Fund = restaurant.Fund - (int)price });
        return true;
    }

    /// <summary>Uses one of the day's videos.</summary>
    public static bool TryTakeVideo(this ITurn turn, AdsCountType type)
    {
        var left = turn.State.GetAdsCount(type, turn.Now);
        if (left < 1) return false;
        turn.SetVideos((int)type, left - 1);
        return true;
    }

    /// <summary>Uses one of the day's free cancels of an order.</summary>
    public static bool TryTakeFreeCancel(this ITurn turn)
    {
        var param = turn.State.SuUserParam!;
        if (param.FreeMissionCancelCount >= FreeCancels) return false;
        param.FreeMissionCancelCount++;
        return true;
    }

    /// <summary>A new day brings back the videos and the free cancels.</summary>
    public static void RenewDay(this ITurn turn)
    {
        turn.State.SuUserParam!.FreeMissionCancelCount = 0;
        foreach (var videos in turn.State.SuAdvertisement ?? []) turn.SetVideos(videos.Type, CurrencyDefine.GetAdsCountMax());
    }

    static void SetVideos(this ITurn turn, int type, int left) => turn.State.SuAdvertisement = turn.State.SuAdvertisement.With(
        new() { Type = type, PermitCount = left, ResetAt = Dates.Write(turn.Now.Date.AddDays(1)) },
        entry => entry.Type == type);
}
