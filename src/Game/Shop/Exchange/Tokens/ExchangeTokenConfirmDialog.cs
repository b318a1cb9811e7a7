using System.Globalization;

namespace Game;

/// <summary>Lists the tokens wanted with the medals they cost, and exchanges them.</summary>
public sealed class ExchangeTokenConfirmDialog : DialogBase
{
    [Wired] Text confirmTokenCount = null!;
    [Wired] Balance tokenBalance = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] ExchangeTokenDialogScrollerController scrollerController = null!;

    IReadOnlyList<ExchangeTokenInfo> rows = [];
    bool isExchanged;

    static int Held => UserDataCache.Instance.UserData.GetTokenCount(ExchangeDefine.EXCHANGE_BASE_TOKEN_ID);

    /// <summary>True when the tokens have come.</summary>
    public static async Task<bool> Ask(IReadOnlyList<ExchangeTokenInfo> rows) => (await DialogManager.Instance.ShowDialog<ExchangeTokenConfirmDialog>(
        "Exchange/Prefabs/Dialog/ExchangeTokenConfirmDialog", dialog => dialog.SetRows(rows))).isExchanged;

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton.OnClick(Exchange);
    }

    void SetRows(IReadOnlyList<ExchangeTokenInfo> rows)
    {
        this.rows = rows;
        var wanted = rows.Sum(row => row.InputTokenCount);
        confirmTokenCount.Value = wanted.ToString(CultureInfo.InvariantCulture);
        tokenBalance.Show(Held, Held + wanted);
        scrollerController.SetCellData(rows);
    }

    async Task Exchange()
    {
        var held = Held;
        var request = new ExchangeToTokenRequest
        {
            ExchangeToTokenContents =
            [
                .. from row in rows
                   where row.InputTokenCount > 0
                   select new ExchangeToTokenContent { ExchangeTokenId = row.TokenMaster.ExchangeTokenId, Quantity = row.InputTokenCount },
            ],
        };
        if (await this.Send(request) is null) return;
        isExchanged = true;
        await ExchangeTokenDoneDialog.Ask(rows, held, Held);
        Hide();
    }
}
