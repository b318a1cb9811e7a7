using MessagePack;

namespace Data;

/// <summary>Exchange tokens of one kind.</summary>
[MessagePackObject]
public sealed record UserToken
{
    [Key("token_id")] public int TokenId { get; set; }
    [Key("quantity")] public int Quantity { get; set; }
}
