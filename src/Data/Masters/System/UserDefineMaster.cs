using MessagePack;

namespace Data;

/// <summary>A tuning constant or a text, by name.</summary>
[MessagePackObject]
public sealed record UserDefineMaster
{
    [Key("define_key"), MasterKey] public string? DefineKey { get; init; }
    [Key("value")] public string? Value { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
