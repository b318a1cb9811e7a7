/*
 * Sends the stage id that opens the play; PuzzleEndlessEndRequest, which closes it, carries no
 * stage id.
 */
using MessagePack;

namespace Data;

/// <summary>Opens an endless play.</summary>
[MessagePackObject]
public sealed record PuzzleEndlessStartRequest : RequestBase, IEndpoint<PuzzleEndlessStartResponse>
{
    public static string ApiPath => "puzzle/endless/start";

    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleEndlessStartResponse : ResponseBase;
