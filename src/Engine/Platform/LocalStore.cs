using System.Text.Json;

namespace Engine;

/// <summary>Sells every product it is asked for, for play money. What has been bought stays pending, also over a restart, until it is confirmed.</summary>
/// <param name="ask">Asks the player for so many yen; answers <see cref="StoreFailure.None"/> to buy.</param>
sealed class LocalStore(IFiles files, Func<StoreProduct, int, Task<StoreFailure>> ask) : IStore
{
    const string Place = FilePaths.Settings + "/purchases";

    readonly Dictionary<string, StoreProduct> products = [];
    List<StorePurchase>? pending;
    bool isBuying;

    public IReadOnlyList<StorePurchase> Pending => Purchases;

    List<StorePurchase> Purchases => pending ??= Read();

    public async Task<IReadOnlyList<StoreProduct>?> SetUp(IReadOnlyList<string> productIds)
    {
        await NextFrame();
        foreach (var id in productIds) products[id] = new(id, id, null, Available: true);
        return [.. productIds.Select(id => products[id])];
    }

    public async Task<StoreResult> Buy(string productId, string? title = null, int yen = 0)
    {
        await NextFrame();
        if (!products.TryGetValue(productId, out var product)) return new(StoreFailure.ProductUnavailable);
        if (isBuying || Purchases.Exists(p => p.ProductId == productId)) return new(StoreFailure.ExistingPurchasePending);
        isBuying = true;
        try
        {
            var failure = await ask(product with { Title = title ?? product.Title }, yen);
            return failure == StoreFailure.None ? new(failure, Add(productId)) : new(failure);
        }
        finally
        {
            isBuying = false;
        }
    }

    public void Confirm(string productId)
    {
        if (Purchases.RemoveAll(p => p.ProductId == productId) > 0) Save();
    }

    /// <summary>Books a purchase as the player's yes does.</summary>
    public StorePurchase Add(string productId)
    {
        var transaction = Guid.NewGuid().ToString("N");
        var receipt = JsonSerializer.Serialize(new Dictionary<string, string> { ["product_id"] = productId, ["transaction_id"] = transaction });
        var purchase = new StorePurchase(productId, transaction, receipt);
        Purchases.Add(purchase);
        Save();
        return purchase;
    }

    static Task NextFrame() => new Waits(default).Frame();

    void Save() => files.Write(Place, JsonSerializer.SerializeToUtf8Bytes(Purchases));

    List<StorePurchase> Read()
    {
        if (!files.Exists(Place)) return [];
        try
        {
            return JsonSerializer.Deserialize<List<StorePurchase>>(files.Read(Place)) ?? [];
        }
        catch (JsonException)
        {
            Log.Error("The store's pending purchases cannot be read and are set aside.");
            files.Move(Place, Place + ".broken");
            return [];
        }
    }
}
