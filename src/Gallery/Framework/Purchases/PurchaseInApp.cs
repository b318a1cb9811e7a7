namespace Gallery;

/// <summary>Stands where a store would: none is built into the framework, and the log says so.</summary>
public sealed class PurchaseInApp : Component
{
    public bool IsInitialized => true;

    public void Initialize(IPurchase? model) => Warn($"{nameof(Initialize)} {model}");

    public void Purchase(string productId) => Warn($"{nameof(Purchase)} {productId}");

    public void Restore() => Warn(nameof(Restore));

    public void Consume(string productId) => Warn($"{nameof(Consume)} {productId}");

    static void Warn(string call) => Log.Warning($"[{nameof(PurchaseInApp)}] {call}: the framework has no store.");
}
