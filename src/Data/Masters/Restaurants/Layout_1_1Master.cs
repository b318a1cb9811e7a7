using MessagePack;

namespace Data;

/// <summary>A placed piece of furniture, without country and level; read by nobody today.</summary>
[MessagePackObject]
public sealed record Layout_1_1Master
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("furniture_id")] public int FurnitureId { get; init; }
    [Key("pos_x")] public int PosX { get; init; }
    [Key("pos_y")] public int PosY { get; init; }
    [Key("pos_z")] public int PosZ { get; init; }
    [Key("direction")] public int Direction { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
