/*
 * Ties shop/ios/payment to its request and response types, which add no serialized fields to their
 * bases.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Shop;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record ShopIosPaymentRequest : RequestBase, IEndpoint<ShopIosPaymentResponse>
{
    public static string ApiPath => "shop/ios/payment";
}

[MessagePackObject]
public sealed record ShopIosPaymentResponse : ResponseBase;
