using System.Globalization;

namespace Game;

/// <summary>A country's part in an exchange: before it the medals and tokens, after it what is left of the medals.</summary>
public sealed class ExchangeTokenDialogScrollerCellView : ListRow
{
    /// <summary>Countries that give nothing stand back.</summary>
    const float AlphaOfNothing = 0.5f;

    [Wired] Image countryIcon = null!;
    [Wired] Text? fundText = null;
    [Wired] Text? tokenText = null;
    [Wired] Balance? fundBalance = null;

    public void SetData(ExchangeTokenInfo row, ImageLoader imageLoader)
    {
        Node.Alpha = row.InputTokenCount > 0 ? 1 : AlphaOfNothing;
        imageLoader.LoadCountryIcon(row.TokenMaster.PaymentObjectId, countryIcon);
        fundText?.Value = row.Price.ToStringThousandSeparator();
        tokenText?.Value = row.InputTokenCount.ToString(CultureInfo.InvariantCulture);
        fundBalance?.Show(row.Fund, row.Fund - row.Price);
    }
}
