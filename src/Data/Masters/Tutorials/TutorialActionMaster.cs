using MessagePack;

namespace Data;

/// <summary>A command of the tutorial.</summary>
[MessagePackObject]
public sealed record TutorialActionMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("tutorial_action_id")] public int TutorialActionId { get; init; }
    [Key("index")] public int Index { get; init; }
    [Key("command")] public string? Command { get; init; }

    /// <summary>A JSON object; each command reads its own keys.</summary>
    [Key("parameter")] public string? Parameter { get; init; }
    [Key("explain_id")] public int ExplainId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
