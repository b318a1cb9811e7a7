namespace Gallery;

/// <summary>What a game tells the framework's store, and hears from it.</summary>
public interface IPurchase
{
    string GetPublicKey();
    IReadOnlyList<string> GetProductList();
    void OnInitialized(IReadOnlyList<PurchaseInfo> list);
    void OnInitializeFailed(PurchaseInfo.Error reason);
    void ProcessPurchase(PurchaseInfo info);
    void OnPurchaseFailed(PurchaseInfo info);
    void Restore(IReadOnlyList<PurchaseInfo> list);
    void Consume(PurchaseInfo info);
}
