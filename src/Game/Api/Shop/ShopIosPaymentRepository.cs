/*
 * Sends an iOS payment request that carries no arguments and exposes no reply.
 */
namespace Game;

public sealed class ShopIosPaymentRepository(INetWork owner) : ApiRepository<ShopIosPaymentRequest, ShopIosPaymentResponse>(owner)
{
    public Task ApiShopIosPayment() => Send(new());
}
