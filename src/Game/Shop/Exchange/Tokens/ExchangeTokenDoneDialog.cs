namespace Game;

/// <summary>Tells how many tokens have come, and what is left of the medals.</summary>
public sealed class ExchangeTokenDoneDialog : DialogBase
{
    [Wired] Balance tokenBalance = null!;
    [Wired] ExchangeTokenDialogScrollerController scrollerController = null!;

    public static Task Ask(IReadOnlyList<ExchangeTokenInfo> rows, int currentToken, int sumToken) =>
        DialogManager.Instance.ShowDialog<ExchangeTokenDoneDialog>("Exchange/Prefabs/Dialog/ExchangeTokenDoneDialog", dialog =>
        {
            SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
            dialog.tokenBalance.Show(currentToken, sumToken);
            dialog.scrollerController.SetCellData(rows);
        });
}
