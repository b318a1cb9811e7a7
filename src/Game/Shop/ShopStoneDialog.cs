namespace Game;

/// <summary>Sells crystals over another screen, which the player need not leave for them.</summary>
public sealed class ShopStoneDialog : DialogBase, IShop
{
    [Wired] StoneCount stoneCount = null!;
    [Wired] ShopScrollerController scrollerController = null!;

    VokPurchaseManager vokPurchaseManager = null!;
    bool isBought;

    /// <summary>
    /// Reads the packs first; without them, of which the player has been told by then, nothing opens. True when one has been
    /// bought.
    /// </summary>
    public static async Task<bool> Ask()
    {
        if (SceneChange.Instance.Screen is not { } screen) return false;
        var manager = new VokPurchaseManager(screen);
        if (await manager.ShowStoneShop() is not { } packs) return false;
        var dialog = await DialogManager.Instance.ShowDialog<ShopStoneDialog>("Shop/Prefabs/Dialog/ShopStoneDialog", dialog =>
        {
            dialog.vokPurchaseManager = manager;
            dialog.scrollerController.SetCellData(packs.Rows);
        });
        return dialog.isBought;
    }

    public async Task Buy(ShopInfo pack)
    {
        switch (await vokPurchaseManager.SelectedPurchaseProduct(pack.ShopStone!))
        {
            case PurchaseEnd.Bought:
                isBought = true;
                Hide();
                break;
            case PurchaseEnd.Refused when await vokPurchaseManager.ShowStoneShop() is { } packs:
                scrollerController.SetCellData(packs.Rows);
                break;
        }
    }

    protected override Task Initialize()
    {
        stoneCount.Refresh();
        return Task.CompletedTask;
    }
}
