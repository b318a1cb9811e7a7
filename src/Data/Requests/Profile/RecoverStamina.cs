using MessagePack;

namespace Data;

/// <summary>Refills hearts for crystals or after a video.</summary>
[MessagePackObject]
public sealed record RecoverStaminaRequest : RequestBase, IEndpoint<RecoverStaminaResponse>
{
    public static string ApiPath => "user/recover_stamina";

    [Key("type")] public int Type { get; set; }
}

[MessagePackObject]
public sealed record RecoverStaminaResponse : ResponseBase;
