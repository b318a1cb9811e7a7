using MessagePack;

namespace Data;

/// <summary>Ties an action point to points on a neighbouring piece of furniture.</summary>
[MessagePackObject]
public sealed record ActionLinkMaster
{
    [Key("action_link_id"), MasterKey] public int ActionLinkId { get; init; }
    [Key("index"), MasterKey] public int Index { get; init; }
    [Key("action_position_id")] public int ActionPositionId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
