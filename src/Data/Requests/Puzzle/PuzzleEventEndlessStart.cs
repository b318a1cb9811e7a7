/*
 * Sends an event and stage pair and gets back a plain ResponseBase, so the outcome is read from
 * the inherited members, as the response declares none of its own.
 */
using MessagePack;

namespace Data;

/// <summary>Opens an endless play of an event.</summary>
[MessagePackObject]
public sealed record PuzzleEventEndlessStartRequest : RequestBase, IEndpoint<PuzzleEventEndlessStartResponse>
{
    public static string ApiPath => "puzzle/event/endless_start";

    [Key("event_id")] public int EventId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleEventEndlessStartResponse : ResponseBase;
