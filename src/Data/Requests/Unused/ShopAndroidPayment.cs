using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record ShopAndroidPaymentRequest : RequestBase, IEndpoint<ShopAndroidPaymentResponse>
{
    public static string ApiPath => "shop/android/payment";
}

[MessagePackObject]
public sealed record ShopAndroidPaymentResponse : ResponseBase;
