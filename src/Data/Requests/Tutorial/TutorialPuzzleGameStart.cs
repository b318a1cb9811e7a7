/*
 * Takes the same country and stage ids as PuzzleGameStartRequest, but is a separate type because
 * the path is fixed per request type.
 */
using MessagePack;

namespace Data;

/// <summary>Opens the tutorial's play of a stage.</summary>
[MessagePackObject]
public sealed record TutorialPuzzleGameStartRequest : RequestBase, IEndpoint<TutorialPuzzleGameStartResponse>
{
    public static string ApiPath => "tutorial/puzzle/game/start";

    [Key("country_id")] public int CountryId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record TutorialPuzzleGameStartResponse : ResponseBase;
