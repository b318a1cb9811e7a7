/*
 * Ties one dish to one food with the quantity for a portion. Both ids form the key, so a dish of
 * three foods has three rows. Validate checks that both ids lead to existing rows.
 */
using MessagePack;

namespace Data;

/// <summary>How much of a food one portion of a dish takes.</summary>
[MessagePackObject]
public sealed record CookingRecipeMaster : IValidatable
{
    [Key("cooking_id"), MasterKey] public int CookingId { get; init; }
    [Key("food_id"), MasterKey] public int FoodId { get; init; }
    [Key("quantity")] public int Quantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>
    /// Implemented explicitly, so it can be called only through IValidatable. The two checks are
    /// independent: a row whose dish and food are both unknown adds two messages, each with the
    /// full key to find the row by.
    /// </summary>
    void IValidatable.Validate(MemoryDatabase database, ValidateResult result)
    {
        if (!database.CookingMasterTable.TryFindByCookingId(CookingId, out _))
            result.Add(this, $"CookingRecipeMaster.CookingId -> CookingMaster.CookingId, value = {CookingId}, key = ({CookingId}, {FoodId})");
        if (!database.FoodMasterTable.TryFindByFoodId(FoodId, out _))
            result.Add(this, $"CookingRecipeMaster.FoodId -> FoodMaster.FoodId, value = {FoodId}, key = ({CookingId}, {FoodId})");
    }
}
