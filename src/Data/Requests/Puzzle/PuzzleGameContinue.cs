/*
 * Sends the stage, its country and a type number to the continue endpoint; the reply type adds
 * nothing to ResponseBase, so callers have only the inherited members to read.
 */
using MessagePack;

namespace Data;

/// <summary>Goes on after a game over.</summary>
[MessagePackObject]
public sealed record PuzzleGameContinueRequest : RequestBase, IEndpoint<PuzzleGameContinueResponse>
{
    public static string ApiPath => "puzzle/game/continue";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
    [Key("type")] public int Type { get; set; }
}

[MessagePackObject]
public sealed record PuzzleGameContinueResponse : ResponseBase;
