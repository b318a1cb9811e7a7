using MessagePack;

namespace Data;

/// <summary>What every reply carries: the common block and the player state that changed.</summary>
[MessagePackObject]
public record ResponseBase
{
    [Key("common")] public CommonInfo? Common { get; set; }
    [Key("user_data")] public UserData? UserData { get; set; }

    /// <summary>Whether a good reply holds all that the game reads of it.</summary>
    public virtual bool IsWhole() => true;

    /// <summary>Only the name: the fields of some replies are secrets.</summary>
    public sealed override string ToString() => GetType().Name;
}

/// <summary>A reply with a result of its own.</summary>
public abstract record ResponseBase<TAction> : ResponseBase where TAction : class
{
    [Key("action")] public TAction Action { get; set; } = null!;

    public override bool IsWhole() => Action is not null;
}
