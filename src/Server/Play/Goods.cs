using Apis.User;
using App;
using Networks;
using Rules;
using Server.Hosting;
using Utility;

namespace Server.Play;

/// <summary>Gives players things and takes them, within the limits of what one can hold.</summary>
public static class Goods
{
    /// <summary>How long a gift waits in the present box.</summary>
    public static readonly TimeSpan FetchTerm = TimeSpan.FromDays(30);

    /// <summary>Gives a thing. What does not fit waits in the present box.</summary>
    public static void Grant(this Session session, int type, long id, long quantity)
    {
        if ((ObjectType)type == ObjectType.Shop_Item)
        {
            foreach (var part in session.Database.ShopRewardMasterTable.All.Where(part => part.ShopItemId == id))
                session.Grant(part.RewardObjectType, part.RewardObjectId, part.RewardQuantity * quantity);
            return;
        }

        var fitting = (int)Math.Min(quantity, session.RoomFor((ObjectType)type, id));
        if ((ObjectType)type == ObjectType.Costume) session.AddCostume(id);
        else if (fitting > 0 && !session.Add((ObjectType)type, id, fitting))
            Log.Write($"The master data names type {type}, id {id} as a reward; nothing is given");
        if (quantity > fitting) session.AddPresent(type, id, quantity - fitting, Texts.FromSurplus);
    }

    /// <summary>Whether it is a character or costume that the player has; another would change nothing.</summary>
    public static bool IsOwned(this Session session, int type, long id) => (ObjectType)type switch
    {
        ObjectType.Character => Array.Exists(session.State.SuCharacter ?? [], character => character.CharacterId == id),
        ObjectType.Costume => Array.Exists(session.Player.Costumes, costume => costume.CostumeId == id),
        _ => false,
    };

    /// <summary>Refuses a purchase that would change nothing or does not fit, before it costs anything.</summary>
    public static void RequireRoom(this Session session, int type, long id, long quantity)
    {
        if (session.IsOwned(type, id)) throw Refusal.Already(Texts.Owned);
        if (!session.CanHold(type, id, quantity)) throw Refusal.Full(Texts.NoRoom);
    }

    public static void AddPresent(
        this Session session, int type, long id, long quantity, string message, TimeSpan? term = null, DateTime? since = null)
    {
        var createdAt = since ?? session.Now;
        session.AddPresent(new()
        {
            Quantity = 1,
            RewardObjectType = type,
            RewardObjectId = id,
            RewardQuantity = (int)Math.Min(quantity, int.MaxValue),
            Message = message,
            LimitedAt = term is { } limit ? Dates.Write(createdAt + limit) : "",
            CreatedAt = Dates.Write(createdAt),
        });
    }

    public static void AddPresent(this Session session, UserPresent present) =>
        session.Player.Presents = [.. session.Player.Presents, present with { Id = ++session.Player.LastPresentId }];

    /// <summary>Takes crystals, the free ones first.</summary>
    public static void Pay(this Session session, long price, bool onlyBought = false, int code = ErrorCodeDefine.Common.LackError)
    {
        if (!session.TryPay(price, onlyBought)) throw Refusal.Lack(ObjectTypeExtensions.CurrencyName, code);
    }

    /// <summary>Uses one of the day's videos.</summary>
    public static void TakeVideo(this Session session, AdsCountType type, int code = ErrorCodeDefine.Common.LackError)
    {
        if (!session.TryTakeVideo(type)) throw Refusal.Lack(Texts.NoMoreVideos, code);
    }

    public static void TakeItem(this Session session, int itemId)
    {
        if (!session.TryTakeItem(itemId)) throw Refusal.Lack(NameOf(session, ObjectType.Item, itemId));
    }

    public static void TakeToken(this Session session, int tokenId, long quantity)
    {
        if (!session.TryTakeToken(tokenId, quantity)) throw Refusal.Lack(NameOf(session, ObjectType.Token, tokenId));
    }

    public static void TakeFund(this Session session, int countryId, long price)
    {
        if (!session.TryTakeFund(countryId, price)) throw Refusal.Lack(ObjectTypeExtensions.FundName);
    }

    public static string NameOf(Session session, ObjectType type, long id) =>
        type.GetName(id, session.Database) is { Length: > 0 } name ? name : Texts.Thing;

    static void AddCostume(this Session session, long id)
    {
        var person = session.Database.CostumeMasterTable.FindByCostumeId(id).PersonId;
        session.Player.Costumes = session.Player.Costumes.With(new() { CostumeId = id, PersonId = person }, held => held.CostumeId == id);
    }
}
