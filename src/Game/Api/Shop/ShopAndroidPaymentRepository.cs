/*
 * Sends an Android payment request that carries no arguments and exposes no reply.
 */
namespace Game;

public sealed class ShopAndroidPaymentRepository(INetWork owner) : ApiRepository<ShopAndroidPaymentRequest, ShopAndroidPaymentResponse>(owner)
{
    public Task ApiShopAndroidPayment() => Send(new());
}
