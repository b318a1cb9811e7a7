namespace Game;

/// <summary>A country's medals, and the number of tokens wanted for them.</summary>
public sealed class ExchangeTokenScrollerCellView : ListRow
{
    [Wired] Image iconImage = null!;
    [Wired] Text nameText = null!;
    [Wired] Text possessionMoneyText = null!;
    [Wired] Text priceText = null!;
    [Wired] Image tokenIcon = null!;
    [Wired] CountField inputField = null!;

    ExchangeTokenInfo? row;

    public void SetData(ExchangeTokenInfo row, ImageLoader imageLoader)
    {
        this.row = row;
        var country = row.TokenMaster.PaymentObjectId;
        nameText.Value = DatabaseManager.Instance.CountryMasterTable.TryFindByCountryId(country, out var master) ? master.Name ?? "" : "";
        possessionMoneyText.Value = row.Fund.ToStringThousandSeparator();
        imageLoader.LoadCountryIcon(country, iconImage);
        imageLoader.LoadTokenIcon(row.TokenMaster.TokenId, tokenIcon);
        inputField.Count = row.InputTokenCount;
        ShowPrice();
    }

    /// <summary>The number counts while it is typed, so that a tap on the button finds it; the field is set right afterwards.</summary>
    protected override void OnCreate()
    {
        inputField.Changed.Subscribe(_ => Take()).AddTo(this);
        inputField.EndEdit.Subscribe(_ => inputField.Count = row?.InputTokenCount ?? 0).AddTo(this);
    }

    void Take()
    {
        if (row is null || row.InputTokenCount == inputField.Count) return;
        row.InputTokenCount = inputField.Count;
        ShowPrice();
        Above<ExchangeTokenListView>()!.ShowTotal();
    }

    void ShowPrice() => priceText.Value = row!.Price.ToStringThousandSeparator();
}
