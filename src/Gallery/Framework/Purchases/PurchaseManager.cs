namespace Gallery;

/// <summary>The framework's own way to a store.</summary>
public sealed class PurchaseManager : Component
{
    PurchaseInApp InApp => Get<PurchaseInApp>() ?? Node.Add<PurchaseInApp>();

    public void Initialize(IPurchase? model) => InApp.Initialize(model);

    public void Purchase(string productId) => InApp.Purchase(productId);

    public void Restore() => InApp.Restore();

    public void Consume(string productId) => InApp.Consume(productId);
}
