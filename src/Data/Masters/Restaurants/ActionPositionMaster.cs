using MessagePack;

namespace Data;

/// <summary>A place at a piece of furniture where a character can act.</summary>
[MessagePackObject]
public sealed record ActionPositionMaster
{
    [Key("action_position_id"), MasterKey] public int ActionPositionId { get; init; }
    [Key("layout_id")] public int LayoutId { get; init; }
    [Key("index")] public int Index { get; init; }

    /// <summary>An <see cref="ActionType"/>.</summary>
    [Key("action_type")] public int ActionType { get; init; }
    [Key("action_link_id")] public int ActionLinkId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
    [Key("action_position_offset_x")] public int ActionPositionOffsetX { get; init; }
    [Key("action_position_offset_y")] public int ActionPositionOffsetY { get; init; }
    [Key("action_position_offset_z")] public int ActionPositionOffsetZ { get; init; }
    [Key("offset_anim_x")] public int OffsetAnimX { get; init; }
    [Key("offset_anim_y")] public int OffsetAnimY { get; init; }
    [Key("offset_anim_z")] public int OffsetAnimZ { get; init; }

    /// <summary>Where a character stands to act, from the furniture's cell.</summary>
    public Cell GetActionOffSetPosition() => new(ActionPositionOffsetX, ActionPositionOffsetY, ActionPositionOffsetZ);

    /// <summary>Where the character is shown while it acts, from the furniture's cell.</summary>
    public Cell GetAnimationOffSetPosition() => new(OffsetAnimX, OffsetAnimY, OffsetAnimZ);
}
