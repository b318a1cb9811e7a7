namespace Game;

/// <summary>Shows the goods of each tab, and the player's crystals.</summary>
public sealed class ShopView : Component
{
    const float FadeSeconds = 0.2f;

    [Wired] ShopScrollerController[] lists = null!;
    [Wired] Node emptyText = null!;
    [Wired] Node playMoney = null!;
    [Wired] StoneCount stoneCount = null!;

    public void ChangeToTabContents(ShopPanelType tab)
    {
        for (var i = 0; i < lists.Length; i++) lists[i].Node.Visible = i == (int)tab;
        playMoney.Visible = tab == ShopPanelType.Stone;
        emptyText.Visible = false;
    }

    /// <summary>The first goods of a tab fade in. Later ones take the place of those in view without a flicker.</summary>
    public void ShowGoods(ShopPanelType tab, ShopGoods goods)
    {
        var list = lists[(int)tab];
        if (list.IsEmpty)
        {
            list.Node.Alpha = 0;
            list.Node.FadeTo(1, FadeSeconds);
        }
        list.SetCellData(goods.Rows);
        emptyText.Visible = goods.Rows.Length == 0;
    }

    public void UpdateHeader() => stoneCount.Refresh();
}
