namespace Game;

/// <summary>Tells what a thing is.</summary>
public sealed class ItemDetailDialog : DialogBase
{
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] Text countText = null!;
    [Wired] Text detailsText = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask(ShopInfo goods) => Ask(
        goods.ShopId, goods.ObjectType, goods.ShopStone is null ? goods.ItemName : ObjectTypeExtensions.CurrencyName, goods.Description, goods.QuantityText);

    public static Task Ask(long id, ObjectType type, string? name, string? description, string quantity) =>
        DialogManager.Instance.ShowDialog<ItemDetailDialog>("Shop/Prefabs/Dialog/ItemDetailDialog", dialog =>
        {
            dialog.itemIcon.SetIconData(id, type, dialog.imageLoader, isQuantity: false);
            dialog.nameText.Value = name ?? "";
            dialog.countText.Value = quantity;
            dialog.detailsText.Value = description ?? "";
        });
}
