namespace Game;

/// <summary>An offer: what it gives, what it costs, and how often it can still be taken.</summary>
public sealed class ExchangeItemScrollerCellView : Component, IChoiceCell<ExchangeInfo>
{
    /// <summary>Offers of this type bear the mark of their kind.</summary>
    const int MarkedType = 2;

    /// <summary>As long as so many are left, nobody needs to know how many.</summary>
    const int PlentyLeft = 100;

    [Wired] ItemIcon itemIcon = null!;
    [Wired] Node viewObject = null!;
    [Wired] CustomButton selectButton = null!;
    [Wired] Node usedUp = null!;
    [Wired] Node price = null!;
    [Wired] Text nameText = null!;
    [Wired] Text limitCount = null!;
    [Wired] Text priceText = null!;
    [Wired] Node newBadge = null!;
    [Wired] Image productTypeImage = null!;
    [Wired] Image tokenImage = null!;

    ExchangeInfo? offer;
    Action<ExchangeInfo> onSelect = null!;

    [Setting] public Sprite? CostumeMark { get; set; }
    [Setting] public Sprite? CharacterMark { get; set; }

    /// <summary>Null leaves the place empty.</summary>
    public void SetData(ExchangeInfo? offer, ImageLoader imageLoader, Action<ExchangeInfo> onSelect)
    {
        (this.offer, this.onSelect) = (offer, onSelect);
        viewObject.Visible = offer is not null;
        if (offer is null) return;

        var product = offer.ProductMaster;
        var isLeft = offer.ExchangeLimitCount > 0;
        selectButton.Interactable = isLeft;
        (price.Visible, usedUp.Visible) = (isLeft, !isLeft);
        nameText.Value = product.Name ?? "";
        priceText.Value = product.PaymentQuantity.ToStringThousandSeparator();
        newBadge.Visible = offer.IsNew;
        imageLoader.LoadTokenIcon(product.PaymentObjectId, tokenImage);
        itemIcon.SetReward(offer.Reward, imageLoader);

        // There is only one of each costume and character: their mark stands in place of a count.
        var mark = (ObjectType)offer.Reward.RewardObjectType switch
        {
            ObjectType.Costume => CostumeMark,
            ObjectType.Character => CharacterMark,
            _ => null,
        };
        limitCount.Value = mark is null && offer.ExchangeLimitCount < PlentyLeft
            ? string.Format(StringDefine.Exchange.EXCHANGE_LIMIT_COUNT_TEXT, offer.ExchangeLimitCount, product.ExchangeLimit)
            : "";
        productTypeImage.Sprite = mark;
        productTypeImage.Node.Visible = mark is not null && product.Type == MarkedType;
    }

    protected override void OnCreate() => selectButton.OnClick(() => onSelect(offer!));
}
