/*
 * Identifies the stage to open by country and stage id; the reply adds no payload type, so
 * anything it brings comes through ResponseBase.
 */
using MessagePack;

namespace Data;

/// <summary>Opens the play of a stage.</summary>
[MessagePackObject]
public sealed record PuzzleGameStartRequest : RequestBase, IEndpoint<PuzzleGameStartResponse>
{
    public static string ApiPath => "puzzle/game/start";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleGameStartResponse : ResponseBase;
