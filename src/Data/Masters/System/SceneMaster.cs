using MessagePack;

namespace Data;

/// <summary>The scene that a transition id leads to.</summary>
[MessagePackObject]
public sealed record SceneMaster
{
    [Key("scene_id"), MasterKey] public string? SceneId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
