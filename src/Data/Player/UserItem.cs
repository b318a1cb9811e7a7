using MessagePack;

namespace Data;

/// <summary>An item the player holds.</summary>
[MessagePackObject]
public sealed record UserItem
{
    [Key("item_id")] public int ItemId { get; set; }
    [Key("quantity")] public int Quantity { get; set; }
}
