namespace Gallery;

/// <summary>A purchase that has been made, or has failed.</summary>
public sealed record PurchaseInfo
{
    public enum Error { PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled, PaymentDeclined, Unknown }

    public PurchaseInfo(string productId, string transactionId, string receipt) =>
        (ProductId, TransactionId, Receipt) = (productId, transactionId, receipt);

    public PurchaseInfo(string productId, string transactionId, Error reason) =>
        (ProductId, TransactionId, PurchaseError) = (productId, transactionId, reason);

    public string ProductId { get; }
    public string TransactionId { get; }
    public float Price { get; }
    public string? Receipt { get; }
    public Error PurchaseError { get; }
}
