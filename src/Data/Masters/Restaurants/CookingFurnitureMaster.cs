using MessagePack;

namespace Data;

/// <summary>A placed piece of kitchenware at which a dish is cooked.</summary>
[MessagePackObject]
public sealed record CookingFurnitureMaster
{
    [Key("cooking_id"), MasterKey] public int CookingId { get; init; }
    [Key("index"), MasterKey] public int Index { get; init; }
    [Key("layout_id")] public int LayoutId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
