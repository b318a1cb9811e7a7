using Engine;

/// <summary>A time-up with 24 crystals, one too few to go on: whatever store and server say, the player has a way on.</summary>
public sealed class StoneDialogTests : PuzzleTest
{
    public static TheoryData<StoreFailure> Failures => [.. Enum.GetValues<StoreFailure>().Where(failure => failure != StoreFailure.None)];

    public StoneDialogTests()
    {
        Player.SuUserParam!.StoneFree = 24;
        Server["shop/buy_stone_confirm"] = () => ScriptedServer.Good(new ShopStoneBuyConfirmResponse());
        Server["shop/buy_stone"] = () => ScriptedServer.Good(new ShopStoneBuyResponse { UserData = new() { SuUserParam = new() { StoneFree = 24, StonePurchase = 10, TutorialStep = RulesDefine.TutorialEndStep } } });
    }

    [Fact]
    public void A_pack_leads_back_to_the_board()
    {
        OpenPacks();
        Press("buyButton");
        Assert.True(Driver.Shows("購入完了"));
        Press("closeButton");
        Assert.IsType<PuzzleGameOverDialog>(Dialogs.CurrentShowDialog);
        Assert.Equal("34", Driver.Find<Text>("balance/beforeText").Value);
    }

    [Theory, MemberData(nameof(Failures))]
    public void A_purchase_that_fails_at_the_store_leads_back_to_the_packs(StoreFailure failure)
    {
        OpenPacks();
        Machine.AskBuyer = () => Task.FromResult(failure);
        Press("buyButton");
        Press("OK");
        Assert.Equal(0, Sent("shop/buy_stone"));
        CloseAndExpectBoard();
    }

    [Fact]
    public void A_pack_that_is_not_sold_any_more_leads_to_a_fresh_list()
    {
        OpenPacks();
        Server["shop/buy_stone_confirm"] = () => ScriptedServer.Refusal<ShopStoneBuyConfirmResponse>(9);
        Press("buyButton");
        Press("OK");
        Assert.Equal(2, Sent("shop/stone_list"));
        CloseAndExpectBoard();
    }

    /// <summary>The next look at the packs tries once more, and opens them all the same.</summary>
    [Fact]
    public void A_receipt_refused_twice_keeps_nobody_from_the_packs_and_is_credited_later()
    {
        Server["shop/buy_stone"] = () => ScriptedServer.Refusal<ShopStoneBuyResponse>(9);
        OpenPacks();
        Press("buyButton");
        Press("OK");
        CloseAndExpectBoard();

        Press("payButton");
        Press("ショップへ");
        Press("OK");
        Press("OK");
        Assert.Equal(2, Sent("shop/buy_stone"));
        CloseAndExpectBoard();

        Server["shop/buy_stone"] = () => ScriptedServer.Good(new ShopStoneBuyResponse { UserData = new() { SuUserParam = new() { StoneFree = 34, TutorialStep = RulesDefine.TutorialEndStep } } });
        Press("payButton");
        Press("ショップへ");
        Press("OK");
        Assert.True(Driver.Shows("復元完了"));
        Press("OK");
        CloseAndExpectBoard();
        Assert.Equal("34", Driver.Find<Text>("balance/beforeText").Value);
        Assert.Empty(Machine.Store.Pending);
    }

    [Fact]
    public void Without_packs_the_board_is_back()
    {
        Server["shop/stone_list"] = () => ScriptedServer.Refusal<ShopStoneListResponse>(9);
        LoseAndGoToShop();
        Press("OK");
        Assert.IsType<PuzzleGameOverDialog>(Dialogs.CurrentShowDialog);
        Assert.False(LoadingManager.Instance.IsShow);
    }

    void OpenPacks()
    {
        LoseAndGoToShop();
        Driver.Until(() => Dialogs.CurrentShowDialog is ShopStoneDialog { IsShow: true });
    }

    void LoseAndGoToShop()
    {
        Play(Apart(8));
        Options.Time = 1;
        Press("payButton");
        Press("ショップへ");
    }

    void CloseAndExpectBoard()
    {
        Assert.IsType<ShopStoneDialog>(Dialogs.CurrentShowDialog);
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Assert.IsType<PuzzleGameOverDialog>(Dialogs.CurrentShowDialog);
    }
}
