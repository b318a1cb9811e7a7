using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record ShopIosPaymentRequest : RequestBase, IEndpoint<ShopIosPaymentResponse>
{
    public static string ApiPath => "shop/ios/payment";
}

[MessagePackObject]
public sealed record ShopIosPaymentResponse : ResponseBase;
