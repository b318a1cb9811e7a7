using MessagePack;

namespace Data;

/// <summary>A person; several characters can be the same one.</summary>
[MessagePackObject]
public sealed record PersonMaster
{
    [Key("person_id"), MasterKey] public int PersonId { get; init; }
    [Key("name")] public string? Name { get; init; }

    /// <summary>Colour of the person's page while files are fetched.</summary>
    [Key("download")] public string? Download { get; init; }

    /// <summary>Colour of the name frame in stories.</summary>
    [Key("story")] public string? Story { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
