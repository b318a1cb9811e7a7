using MessagePack;

namespace Data;

/// <summary>How many gimmicks of one kind were completed in a play.</summary>
[MessagePackObject]
public sealed record PuzzleEndGimmick
{
    [Key("gimmick_type")] public int GimmickType { get; set; }
    [Key("num")] public int Num { get; set; }
}
