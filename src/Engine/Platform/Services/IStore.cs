namespace Engine;

public sealed record StoreProduct(string Id, string Title, string? Price, bool Available);

public sealed record StorePurchase(string ProductId, string TransactionId, string Receipt);

public enum StoreFailure
{
    None, PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid,
    UserCancelled, PaymentDeclined, DuplicateTransaction, Unknown,
}

public sealed record StoreResult(StoreFailure Failure, StorePurchase? Purchase = null);

public interface IStore
{
    /// <summary>Null when the store cannot be set up.</summary>
    Task<IReadOnlyList<StoreProduct>?> SetUp(IReadOnlyList<string> productIds);
    IReadOnlyList<StorePurchase> Pending { get; }
    /// <param name="title">What the player reads; null: the store's own title.</param>
    /// <param name="yen">What a store asks that has no prices of its own.</param>
    Task<StoreResult> Buy(string productId, string? title = null, int yen = 0);
    void Confirm(string productId);
}
