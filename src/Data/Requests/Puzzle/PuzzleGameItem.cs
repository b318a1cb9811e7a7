/*
 * Names one item by its id, with neither a stage nor a quantity, and gets a reply without data of
 * its own.
 */
using MessagePack;

namespace Data;

/// <summary>Uses up one item during a play.</summary>
[MessagePackObject]
public sealed record PuzzleGameItemRequest : RequestBase, IEndpoint<PuzzleGameItemResponse>
{
    public static string ApiPath => "puzzle/game/item";

    [Key("item_id")] public int ItemId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleGameItemResponse : ResponseBase;
