namespace Data;

/// <summary>The same payments for steps that end when one cannot be made.</summary>
public static class Charges
{
    /// <summary>Takes crystals, the free ones first.</summary>
    public static void Pay(this ITurn turn, long price, bool onlyBought = false, int code = ErrorCodeDefine.Common.LackError)
    {
        if (!turn.TryPay(price, onlyBought)) throw Refusal.Lack(ObjectTypeExtensions.CurrencyName, code);
    }

    /// <summary>Uses one of the day's videos.</summary>
    public static void TakeVideo(this ITurn turn, AdsCountType type, int code = ErrorCodeDefine.Common.LackError)
    {
        if (!turn.TryTakeVideo(type)) throw Refusal.Lack(RuleTexts.NoMoreVideos, code);
    }

    public static void TakeHeart(this ITurn turn)
    {
        if (!turn.TryTakeHeart()) throw Refusal.Lack(ObjectTypeExtensions.StaminaName);
    }

    /// <summary>Goes on after a game over.</summary>
    public static void PayContinue(this ITurn turn, int type)
    {
        switch ((ContinueType)type)
        {
            case ContinueType.Stone:
                turn.Pay(CurrencyDefine.GetPuzzleContinue());
                break;
            case ContinueType.Movie:
                turn.TakeVideo(AdsCountType.PuzzleContinue);
                break;
            default:
                throw Refusal.BadRequest();
        }
    }

    public static void TakeItem(this ITurn turn, int itemId)
    {
        if (!turn.TryTakeItem(itemId)) throw Refusal.Lack(turn.NameOf(ObjectType.Item, itemId));
    }

    public static void TakeToken(this ITurn turn, int tokenId, long quantity)
    {
        if (!turn.TryTakeToken(tokenId, quantity)) throw Refusal.Lack(turn.NameOf(ObjectType.Token, tokenId));
    }

    public static void TakeFund(this ITurn turn, int countryId, long price)
    {
        if (!turn.TryTakeFund(countryId, price)) throw Refusal.Lack(ObjectTypeExtensions.FundName);
    }

    public static string NameOf(this ITurn turn, ObjectType type, long id) =>
        type.GetName(id, turn.Database) is { Length: > 0 } name ? name : RuleTexts.Thing;
}
