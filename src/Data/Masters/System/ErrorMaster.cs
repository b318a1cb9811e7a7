/*
 * Maps an error code, which is the key, to a title, a message and a transition id.
 */
using MessagePack;

namespace Data;

/// <summary>The text of an error code.</summary>
[MessagePackObject]
public sealed record ErrorMaster
{
    [Key("code"), MasterKey] public int Code { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("message")] public string? Message { get; init; }
    [Key("transition_id")] public int TransitionId { get; init; }
}
