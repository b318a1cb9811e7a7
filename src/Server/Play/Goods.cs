using Apis.User;
using App;
using Server.Hosting;
using Utility;

namespace Server.Play;

/// <summary>Gives players things and takes them, within the limits of what one can hold.</summary>
public static class Goods
{
    const int MaxHearts = 99;
    const int MaxItems = 999;
    const int MaxFoods = 99_999;
    const int MaxOthers = 999_999_999;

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

        var room = session.RoomFor(type, id);
        var fitting = (int)Math.Min(quantity, room);
        if (fitting > 0) session.Add((ObjectType)type, id, fitting);
        if (quantity > fitting) session.AddPresent(type, id, quantity - fitting, Texts.FromSurplus);
    }

    /// <summary>Whether the whole quantity can be held.</summary>
    public static bool CanHold(this Session session, int type, long id, long quantity) =>
        (ObjectType)type == ObjectType.Shop_Item
            ? session.Database.ShopRewardMasterTable.All
                .Where(part => part.ShopItemId == id)
                .All(part => session.CanHold(part.RewardObjectType, part.RewardObjectId, part.RewardQuantity * quantity))
            : quantity <= session.RoomFor(type, id);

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

    public static void TakeItem(this Session session, int itemId)
    {
        var held = Array.Find(session.State.SuItem ?? [], item => item.ItemId == itemId)?.Quantity ?? 0;
        if (held < 1) throw Refusal.Lack(NameOf(session, ObjectType.Item, itemId));
        session.SetItem(itemId, held - 1);
    }

    public static void TakeToken(this Session session, int tokenId, long quantity)
    {
        var held = session.CountTokens(tokenId);
        if (held < quantity) throw Refusal.Lack(NameOf(session, ObjectType.Token, tokenId));
        session.SetToken(tokenId, held - (int)quantity);
    }

    public static int CountTokens(this Session session, int tokenId) =>
        Array.Find(session.State.SuToken ?? [], token => token.TokenId == tokenId)?.Quantity ?? 0;

    public static string NameOf(Session session, ObjectType type, long id) =>
        type.GetName(id, session.Database) is { Length: > 0 } name ? name : Texts.Thing;

    static long RoomFor(this Session session, int type, long id)
    {
        var state = session.State;
        var param = session.Param;
        return (ObjectType)type switch
        {
            ObjectType.Currency => Math.Max(0L, MaxOthers - param.StoneFree),
            ObjectType.Stamina => Math.Max(0, MaxHearts - param.GetStamina(session.Now)),
            ObjectType.Item => MaxItems - (Array.Find(state.SuItem ?? [], item => item.ItemId == id)?.Quantity ?? 0),
            ObjectType.Food => MaxFoods - (Array.Find(state.SuFood ?? [], food => food.FoodId == id)?.Quantity ?? 0),
            ObjectType.Fund => state.FindUserRestaurant((int)id) is { } restaurant ? MaxOthers - restaurant.Fund : 0,
            ObjectType.Token => Common.TOKEN_MAX_NUM - session.CountTokens((int)id),
            _ => int.MaxValue,
        };
    }

    static void Add(this Session session, ObjectType type, long id, int quantity)
    {
        var state = session.State;
        switch (type)
        {
            case ObjectType.Currency:
                session.Param.StoneFree += quantity;
                break;
            case ObjectType.Stamina:
                session.ChangeHearts(quantity);
                break;
            case ObjectType.Character:
                state.SuCharacter = state.SuCharacter.With(new() { CharacterId = (int)id }, held => held.CharacterId == id);
                break;
            case ObjectType.Item:
                session.SetItem((int)id, quantity + (Array.Find(state.SuItem ?? [], held => held.ItemId == id)?.Quantity ?? 0));
                break;
            case ObjectType.Food:
                var food = Array.Find(state.SuFood ?? [], held => held.FoodId == id) ?? new UserFood { FoodId = (int)id };
                state.SuFood = state.SuFood.With(food with { Quantity = food.Quantity + quantity }, held => held.FoodId == id);
                break;
            case ObjectType.Fund:
                var restaurant = state.FindUserRestaurant((int)id)!;
                session.SetRestaurant(restaurant with { Fund = restaurant.Fund + quantity });
                break;
            case ObjectType.Costume:
                var person = session.Database.CostumeMasterTable.FindByCostumeId(id).PersonId;
                session.Player.Costumes =
                    session.Player.Costumes.With(new() { CostumeId = id, PersonId = person }, held => held.CostumeId == id);
                break;
            case ObjectType.Token:
                session.SetToken((int)id, session.CountTokens((int)id) + quantity);
                break;
            default:
                Log.Write($"The master data names type {type}, id {id} as a reward; nothing is given");
                break;
        }
    }

    static void SetItem(this Session session, int itemId, int quantity) => session.State.SuItem = quantity == 0
        ? session.State.SuItem.Without(item => item.ItemId == itemId)
        : session.State.SuItem.With(new() { ItemId = itemId, Quantity = quantity }, item => item.ItemId == itemId);

    static void SetToken(this Session session, int tokenId, int quantity) => session.State.SuToken =
        session.State.SuToken.With(new() { TokenId = tokenId, Quantity = quantity }, token => token.TokenId == tokenId);

    public static void SetRestaurant(this Session session, UserRestaurant restaurant) => session.State.SuRestaurant =
        session.State.SuRestaurant.With(restaurant, held => held.CountryId == restaurant.CountryId);
}
