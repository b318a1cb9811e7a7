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
        if (quantity > fitting) session.AddSurplus(type, id, quantity - fitting);
    }

    /// <summary>Whether it is a character or costume that the player has; another would change nothing.</summary>
    public static bool IsOwned(this Session session, int type, long id) => (ObjectType)type switch
    {
        ObjectType.Character => session.HasCharacter(id),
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

    public static bool HasExpired(this UserPresent present, DateTime now) => present.LimitedAt is { Length: > 0 } limit && Dates.HasCome(limit, now);

    /// <summary>Joins what waits already, as far as one can fetch that at once: every request reads all presents.</summary>
    static void AddSurplus(this Session session, int type, long id, long quantity)
    {
        var waiting = Array.Find(session.Player.Presents, present =>
            (present.RewardObjectType, present.RewardObjectId, present.Message) == (type, id, Texts.FromSurplus)
            && present.RewardQuantity + quantity <= Possessions.LimitOf((ObjectType)type));
        session.Player.Presents = session.Player.Presents.Without(present => present == waiting);
        session.AddPresent(type, id, quantity + (waiting?.RewardQuantity ?? 0), Texts.FromSurplus);
    }

    static void AddCostume(this Session session, long id)
    {
        var person = session.Database.CostumeMasterTable.FindByCostumeId(id).PersonId;
        session.Player.Costumes = session.Player.Costumes.With(new() { CostumeId = id, PersonId = person }, held => held.CostumeId == id);
    }
}
