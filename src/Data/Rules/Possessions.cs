namespace Data;

/// <summary>What a player holds, and how much of each thing one can hold.</summary>
public static class Possessions
{
    /// <summary>How many of these anybody can hold.</summary>
    public static long LimitOf(ObjectType type) => type switch
    {
        ObjectType.Currency or ObjectType.Fund => 999_999_999,
        ObjectType.Stamina => 99,
        ObjectType.Item => 999,
        ObjectType.Food => 99_999,
        ObjectType.Token => RulesDefine.TOKEN_MAX_NUM,
        _ => int.MaxValue,
    };

    /// <summary>How many more of these the player can hold.</summary>
    public static long RoomFor(this ITurn turn, ObjectType type, long id)
    {
        var (state, limit) = (turn.State, LimitOf(type));
        var held = type switch
        {
            ObjectType.Currency => state.SuUserParam!.StoneFree,
            ObjectType.Stamina => state.SuUserParam!.GetStamina(turn.Now),
            ObjectType.Item => turn.CountItems((int)id),
            ObjectType.Food => turn.CountFoods((int)id),
            ObjectType.Fund => state.FindUserRestaurant((int)id)?.Fund ?? limit,
            ObjectType.Token => state.GetTokenCount((int)id),
            _ => 0,
        };
        return Math.Max(0, limit - held);
    }

    /// <summary>Whether the whole quantity can be held.</summary>
    public static bool CanHold(this ITurn turn, int type, long id, long quantity) =>
        (ObjectType)type == ObjectType.Shop_Item
            ? turn.Database.ShopRewardMasterTable.All
                .Where(part => part.ShopItemId == id)
                .All(part => turn.CanHold(part.RewardObjectType, part.RewardObjectId, part.RewardQuantity * quantity))
            : quantity <= turn.RoomFor((ObjectType)type, id);

    /// <summary>Gives what there is room for; false for kinds that the state does not count.</summary>
    public static bool Add(this ITurn turn, ObjectType type, long id, int quantity)
    {
        var state = turn.State;
        switch (type)
        {
            case ObjectType.Currency:
                state.SuUserParam!.StoneFree += quantity;
                return true;
            case ObjectType.Stamina:
                turn.ChangeHearts(quantity);
                return true;
            case ObjectType.Character:
                state.SuCharacter = state.SuCharacter.With(new() { CharacterId = (int)id }, held => held.CharacterId == id);
                return true;
            case ObjectType.Item:
                turn.SetItem((int)id, turn.CountItems((int)id) + quantity);
                return true;
            case ObjectType.Food:
                turn.SetFood((int)id, turn.CountFoods((int)id) + quantity);
                return true;
            case ObjectType.Fund:
                var restaurant = state.FindUserRestaurant((int)id)!;
                turn.SetRestaurant(restaurant with { Fund = restaurant.Fund + quantity });
                return true;
            case ObjectType.Token:
                turn.SetToken((int)id, state.GetTokenCount((int)id) + quantity);
                return true;
            default:
                return false;
        }
    }

    public static void ChangeHearts(this ITurn turn, int difference)
    {
        var param = turn.State.SuUserParam!;
        (param.Stamina, param.StaminaLastUpdatedAt) = Hearts.Change(param.Stamina, param.StaminaLastUpdatedAt, difference, turn.Now);
    }

    public static bool HasCharacter(this ITurn turn, long characterId) =>
        Array.Exists(turn.State.SuCharacter ?? [], character => character.CharacterId == characterId);

    /// <summary>Takes one of the player's characters into the puzzle.</summary>
    public static void ChoosePartner(this ITurn turn, int characterId)
    {
        if (!turn.HasCharacter(characterId)
            || !turn.Database.CharacterMasterTable.TryFindByCharacterId(characterId, out var character)
            || !turn.Database.SkillMasterTable.TryFindBySkillId(character.SkillId, out _))
            throw Refusal.NotFound();
        turn.State.SuUserParam!.CharacterId = characterId;
    }

    public static int CountItems(this ITurn turn, int itemId) =>
        Array.Find(turn.State.SuItem ?? [], item => item.ItemId == itemId)?.Quantity ?? 0;

    public static int CountFoods(this ITurn turn, int foodId) =>
        Array.Find(turn.State.SuFood ?? [], food => food.FoodId == foodId)?.Quantity ?? 0;

    public static void SetItem(this ITurn turn, int itemId, int quantity) => turn.State.SuItem = quantity == 0
        ? turn.State.SuItem.Without(item => item.ItemId == itemId)
        : turn.State.SuItem.With(new() { ItemId = itemId, Quantity = quantity }, item => item.ItemId == itemId);

    /// <summary>A food that was ever held stays known, with a count of 0.</summary>
    public static void SetFood(this ITurn turn, int foodId, int quantity) => turn.State.SuFood =
        turn.State.SuFood.With(new() { FoodId = foodId, Quantity = quantity }, food => food.FoodId == foodId);

    public static void SetToken(this ITurn turn, int tokenId, int quantity) => turn.State.SuToken =
        turn.State.SuToken.With(new() { TokenId = tokenId, Quantity = quantity }, token => token.TokenId == tokenId);

    public static void SetRestaurant(this ITurn turn, UserRestaurant restaurant) => turn.State.SuRestaurant =
        turn.State.SuRestaurant.With(restaurant, held => held.CountryId == restaurant.CountryId);
}
