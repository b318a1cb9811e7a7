/*
 * Describes one costume, stored under string keys; CostumeId is a long, as it is in the character
 * and permission records that refer to a costume.
 */
using MessagePack;

namespace Data;

/// <summary>A costume of a person.</summary>
[MessagePackObject]
public sealed record CostumeMaster
{
    [Key("costume_id"), MasterKey] public long CostumeId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("how_to_get")] public string? HowToGet { get; init; }
    [Key("person_id")] public int PersonId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
