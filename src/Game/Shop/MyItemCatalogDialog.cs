namespace Game;

/// <summary>Lists what the player owns: running subscriptions, then items.</summary>
public sealed class MyItemCatalogDialog : DialogBase
{
    [Wired] MyItemCatalogScrollerController scrollViewController = null!;
    [Wired] Node zeroText = null!;

    public static Task Ask() => DialogManager.Instance.ShowDialog<MyItemCatalogDialog>("Shop/Prefabs/Dialog/MyItemCatalogDialog", dialog =>
    {
        var things = MyItem.ReadAll();
        dialog.scrollViewController.SetCellData(things);
        dialog.zeroText.Visible = things.Length == 0;
    });
}
