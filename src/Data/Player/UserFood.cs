using MessagePack;

namespace Data;

/// <summary>A food in stock; it stays at quantity 0 once the player has had it.</summary>
[MessagePackObject]
public sealed record UserFood
{
    [Key("food_id")] public int FoodId { get; set; }
    [Key("quantity")] public int Quantity { get; set; }
}
