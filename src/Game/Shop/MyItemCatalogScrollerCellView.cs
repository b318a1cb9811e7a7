namespace Game;

/// <summary>One thing that the player owns. Subscriptions have a colour of their own.</summary>
public sealed class MyItemCatalogScrollerCellView : ListRow
{
    static readonly Color SubscriptionColor = Color.Parse("#B2FFFE");

    [Wired] Image frameImage = null!;
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text countText = null!;
    [Wired] CustomButton detailsButton = null!;

    readonly ImageLoader imageLoader = new();
    MyItem thing = null!;

    public void SetData(MyItem thing)
    {
        this.thing = thing;
        itemNameText.Value = thing.Name ?? "";
        countText.Value = thing.CountText;
        itemIcon.SetIconData(thing.Id, thing.ObjectType, imageLoader, isQuantity: false);
        frameImage.Color = thing.ObjectType == ObjectType.Item ? Color.White : SubscriptionColor;
    }

    protected override void OnCreate() =>
        detailsButton.OnClick(() => ItemDetailDialog.Ask(thing.Id, thing.ObjectType, thing.Name, thing.Description, thing.QuantityText));
}
