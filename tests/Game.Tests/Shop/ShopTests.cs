using Engine;

/// <summary>The shop and the dialog that sells boosters before a stage.</summary>
public sealed class ShopTests : HomeTest
{
    const int Hint = RulesDefine.ITEM_HINT_ID;

    public ShopTests()
    {
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<ItemMaster>([new() { ItemId = Hint, Name = "ヒント" }])
            .ReplaceAll<ShopDirectMaster>([new() { ObjectId = Hint, ObjectType = (int)ObjectType.Item, ShopType = (int)ShopType.Item, ShopId = 30 }])
            .ReplaceAll<ShopItemMaster>([new() { ShopItemId = 30, Type = (int)ProductType.Direct, Price = 8 }])
            .Build());
        Player.SuUserParam!.StoneFree = 1000;
        Server["shop/list"] = () => ScriptedServer.Good(new ShopListResponse { Action = new() { ShopItemList = [.. Enumerable.Range(1, 30).Select(Item)] } });
        Server["shop/buy"] = () => ScriptedServer.Good(new ShopBuyResponse());
    }

    /// <summary>
    /// What is typed or pasted as soon as the dialog has opened, and how many the server is asked for when the button is pressed
    /// straight from typing. It begins with one.
    /// </summary>
    [Theory]
    [InlineData("3", 3)]
    [InlineData("５", 5)]
    [InlineData("-3", 3)]
    [InlineData("1e9", 19)]
    [InlineData("007", 7)]
    [InlineData("12345", 123)]
    [InlineData("0", 0)]
    [InlineData("", 1)]
    [InlineData("たくさん", 1)]
    public void Only_quantities_that_the_shop_accepts_are_asked_for(string typed, int count)
    {
        Open("Home");
        ItemBuyDialog.Ask(Hint).Forget();
        Driver.Until(() => Driver.Shows("itemCount"));
        Driver.Run(seconds: 1);
        Driver.Type(typed);
        Assert.Equal(count > 0, Driver.Find<CustomButton>("buyButton").Interactable);
        if (count == 0) return;
        Press("buyButton");
        Assert.Contains($"\"purchase\":{count},", Server.Requests.Last(request => request.Path == "shop/buy").Body);
    }

    [Fact]
    public void A_row_that_was_scrolled_away_buys_what_it_shows_and_the_list_is_read_anew()
    {
        Open("Shop");
        var list = Driver.Find<ListView>("lists");
        Driver.Run(seconds: 1);
        list.JumpTo(20);
        Driver.Run(seconds: 1);
        Assert.InRange(list.Shown.Count, 1, (int)MathF.Ceiling(list.Node.Size.Y / 168) + 2);
        list.JumpTo(9);
        Driver.Run(seconds: 1);
        var row = list.Shown.First(row => row.Index == 10);
        Driver.Tap(row.Node.Find("buyButton")!.ScreenRect.Center);
        Driver.Run(seconds: 1);
        Press("okButton");
        Assert.Contains("\"shop_item_id\":11,", Server.Requests.Last(request => request.Path == "shop/buy").Body);
        Press("closeButton");
        Assert.Equal(2, Sent("shop/list"));
    }

    /// <summary>The server charges the price on the shelf, and refuses when that has changed meanwhile.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_special_is_bought_at_the_price_that_was_shown(int isSale)
    {
        Server["shop/special_list"] = () => ScriptedServer.Good(new ShopSpecialListResponse
        {
            Action = new() { ShopSpecialList = [new() { ShopSpecialId = 1, ProductType = 1, CanBuy = 1, Price = 10, IsSale = isSale }] },
        });
        Server["shop/buy_special"] = () => ScriptedServer.Good(new ShopSpecialBuyResponse());
        OpenOn(ShopPanelType.Special);
        Press("buyButton");
        Press("okButton");
        Assert.Contains($"\"is_sale\":{isSale}", Server.Requests.Last(request => request.Path == "shop/buy_special").Body);
    }

    [Fact]
    public void Goods_whose_sale_has_ended_are_refused_once_and_then_gone()
    {
        Open("Shop");
        Server["shop/buy"] = () => ScriptedServer.Refusal<ShopBuyResponse>(9);
        Press("buyButton");
        Server["shop/list"] = () => ScriptedServer.Good(new ShopListResponse { Action = new() });
        Press("okButton");
        Press("OK");
        Assert.True(Driver.Shows("emptyText"));
        Assert.Empty(Driver.Find<ListView>("lists").Shown);
    }

    [Fact]
    public void Neither_Escape_nor_a_hidden_window_disturbs_a_purchase()
    {
        Server["shop/buy_stone_confirm"] = () => ScriptedServer.Good(new ShopStoneBuyConfirmResponse());
        OpenOn(ShopPanelType.Stone);
        var answer = new TaskCompletionSource<StoreFailure>();
        Machine.AskBuyer = () => answer.Task;
        Press("buyButton");
        Driver.Key("Escape");
        Driver.Minimise(seconds: 60);
        answer.SetResult(StoreFailure.None);
        Driver.Until(() => Driver.Shows("購入完了"));
        Press("closeButton");
        Assert.Equal(("Shop", 1, 0), (Screen, Sent("shop/buy_stone"), Machine.Store.Pending.Count));
    }

    /// <summary>A subscription that is not held, one that runs, and one that can be extended; a set with and without a limit.</summary>
    [Theory]
    [InlineData(2, 1, "", 0, 0, "購入から1週間 buyButton")]
    [InlineData(2, 0, "2026-04-05 12:00:00", 0, 0, "残り4日 購入済み")]
    [InlineData(2, 1, "2026-04-02 12:00:00", 0, 0, "購入から1週間 残り1日 追加購入 buyButton")]
    [InlineData(1, 1, "", 3, 2, "limitObject buyButton")]
    [InlineData(1, 1, "", 3, 3, "limitObject 購入済み")]
    [InlineData(1, 1, "", 0, 5, "buyButton")]
    public void Special_goods_tell_their_term_or_their_limit(int type, int canBuy, string limitAt, int limit, int bought, string shown)
    {
        Server["shop/special_list"] = () => ScriptedServer.Good(new ShopSpecialListResponse
        {
            Action = new()
            {
                ShopSpecialList = [new()
                {
                    ShopSpecialId = 1, ProductType = type, CanBuy = canBuy, LimitAt = limitAt, PeriodType = (int)PeriodType.Week, Period = 1,
                    LimitQuantity = limit, BoughtQuantity = bought, EndAt = "2099-12-31 23:59:59",
                }],
            },
        });
        OpenOn(ShopPanelType.Special);
        string[] all = ["購入から1週間", "残り4日", "残り1日", "追加購入", "limitObject", "buyButton", "購入済み"];
        Assert.Equal(shown.Split(' '), all.Where(Driver.Shows));
    }

    void OpenOn(ShopPanelType tab)
    {
        Open("Template");
        SceneCustomBase.Go("Shop", new ShopSceneData(tab)).Forget();
        Reach("Shop");
        Driver.Run(seconds: 1);
    }

    static ShopItem Item(int id) => new() { ShopItemId = id, Name = $"{id}", Price = 10, ViewOrder = id };
}
