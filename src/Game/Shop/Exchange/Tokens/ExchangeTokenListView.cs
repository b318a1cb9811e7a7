using System.Globalization;

namespace Game;

/// <summary>The countries' medals, the rate, and what the tokens come to.</summary>
public sealed class ExchangeTokenListView : Component
{
    [Wired] ExchangeTokenScrollerController scrollerController = null!;
    [Wired] Text moneyRateText = null!;
    [Wired] Text tokenRateText = null!;
    [Wired] Image[] tokenIcons = null!;
    [Wired] Balance tokenBalance = null!;
    [Wired] CustomButton tokenExchangeButton = null!;

    public IReadOnlyList<ExchangeTokenInfo> Rows { get; private set; } = [];

    public void Show(IReadOnlyList<ExchangeTokenInfo> rows)
    {
        Rows = rows;
        scrollerController.SetCellData(rows);
        ShowTotal();
    }

    /// <summary>As many tokens as are typed just now.</summary>
    public void ShowTotal()
    {
        var held = UserDataCache.Instance.UserData.GetTokenCount(ExchangeDefine.EXCHANGE_BASE_TOKEN_ID);
        var wanted = Rows.Sum(row => row.InputTokenCount);
        tokenBalance.Show(held, held + wanted);
        tokenExchangeButton.Interactable = wanted > 0;
    }

    protected override void OnCreate()
    {
        const int tokenId = ExchangeDefine.EXCHANGE_BASE_TOKEN_ID;
        var imageLoader = new ImageLoader();
        foreach (var icon in tokenIcons) imageLoader.LoadTokenIcon(tokenId, icon);
        var rate = DatabaseManager.Instance.ExchangeTokenMasterTable.FindByTokenId(tokenId).FirstOrDefault()?.PaymentQuantity ?? 0;
        moneyRateText.Value = rate.ToString(CultureInfo.InvariantCulture);
        tokenRateText.Value = ExchangeDefine.EXCHANGE_BASE_TOKEN_RATE.ToString(CultureInfo.InvariantCulture);
    }
}
