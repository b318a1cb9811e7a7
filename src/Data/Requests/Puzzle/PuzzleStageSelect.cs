/*
 * Sends a country id and receives UserStage entries under the key "su_stage". The property follows
 * that wire name, and the array is null when the reply does not bring it.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the player's cleared stages of a country.</summary>
[MessagePackObject]
public sealed record PuzzleStageSelectRequest : RequestBase, IEndpoint<PuzzleStageSelectResponse>
{
    public static string ApiPath => "puzzle/stage/select";

    [Key("country_id")] public int CountryId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleStageSelectResponse : ResponseBase<PuzzleStageSelectData>;

[MessagePackObject]
public sealed record PuzzleStageSelectData
{
    [Key("su_stage")] public UserStage[]? SuStage { get; set; }
}
