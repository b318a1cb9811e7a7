/*
 * Holds one page of an explanation: rows with the same ExplainId belong together, PageIndex
 * numbers the page, and SecId alone is the key.
 */
using MessagePack;

namespace Data;

/// <summary>A page of an explanation.</summary>
[MessagePackObject]
public sealed record TutorialExplainMaster
{
    [Key("sec_id"), MasterKey] public int SecId { get; init; }
    [Key("explain_id")] public int ExplainId { get; init; }
    [Key("page_index")] public int PageIndex { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("image_name")] public string? ImageName { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
