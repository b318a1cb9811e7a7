using Engine;

/// <summary>The exchange of somebody who has cleared every stage.</summary>
public sealed class ExchangeTests : HomeTest
{
    const int Cookie = ExchangeDefine.EXCHANGE_BASE_TOKEN_ID;
    const int EventToken = 20000001;

    public ExchangeTests()
    {
        var masters = DatabaseManager.Instance;
        masters.Preload(masters.Current.ToImmutableBuilder()
            .ReplaceAll<TokenMaster>([new() { TokenId = Cookie, Type = 1, Name = "クッキー" }, new() { TokenId = EventToken, Type = 2, EventId = 101, Name = "コイン" }])
            .ReplaceAll<ExchangeTokenMaster>([TokenOffer(2), TokenOffer(3)])
            .ReplaceAll<PersonMaster>([new() { PersonId = 1, Name = "ミミル" }, new() { PersonId = 2, Name = "トヴリク" }])
            .ReplaceAll<EventMaster>([new() { EventId = 101, Name = "まつり", TokenId = EventToken, StartAt = "2020-01-01 00:00:00", DisplayEndAt = "2099-01-01 00:00:00" }])
            .ReplaceAll<ExchangeProductMaster>([Product(1, Cookie), Product(2, Cookie), Product(3, EventToken)])
            .ReplaceAll<ExchangeRewardMaster>([.. Enumerable.Range(1, 3).Select(id => new ExchangeRewardMaster { ExchangeId = id, RewardObjectType = 1, RewardQuantity = 1 })])
            .Build());
        Player.SuUserParam!.CanPlayEndless = 1;
        Player.SuRestaurant = [new() { CountryId = 2, CountryLevel = 1, Fund = 1000 }, new() { CountryId = 3, CountryLevel = 1, Fund = 250 }];
        Player.SuToken = [new() { TokenId = Cookie, Quantity = 7 }, new() { TokenId = EventToken, Quantity = 30 }];
        Server["exchange/token_list"] = () => ScriptedServer.Good(new ExchangeTokenListResponse
        {
            Action = new() { ExchangeTokens = [new() { ExchangeTokenId = 3 }, new() { ExchangeTokenId = 77 }, new() { ExchangeTokenId = 2 }] },
        });
        Server["exchange/item_list"] = () => ScriptedServer.Good(new ExchangeItemListResponse
        {
            Action = new() { ExchangeProducts = [Offer(2, person: 2), Offer(1, person: 1), Offer(9, person: 1)] },
        });
        Server["exchange/event_item_list"] = () => ScriptedServer.Good(new ExchangeEventItemListResponse
        {
            Action = new() { EventExchanges = [new() { EventId = 101 }], ExchangeProducts = [Offer(3, eventId: 101)] },
        });
    }

    /// <summary>As many as were typed, as the medals pay for, and as the server accepts at once.</summary>
    [Theory]
    [InlineData(1000, 300, 5, 3, 900)]
    [InlineData(100_000, 10, 150, 99, 990)]
    [InlineData(0, 100, 5, 0, 0)]
    [InlineData(500, 100, 5, 5, 500)]
    public void The_medals_limit_the_tokens(int fund, int rate, int typed, int count, int price)
    {
        var row = new ExchangeTokenInfo(new() { PaymentQuantity = rate }, fund) { InputTokenCount = typed };
        Assert.Equal((count, price), (row.InputTokenCount, row.Price));
    }

    [Fact]
    public void Only_wanted_tokens_are_asked_for_and_a_second_exchange_asks_for_its_own()
    {
        Server["exchange/to_token"] = () => ScriptedServer.Good(new ExchangeToTokenResponse
        {
            UserData = new() { SuToken = [new() { TokenId = Cookie, Quantity = 9 }], SuRestaurant = [new() { CountryId = 3, CountryLevel = 1, Fund = 50 }] },
        });
        Open("Exchange");
        Assert.False(Driver.Find<CustomButton>("tokenExchangeButton").Interactable);
        Type(1, "5");
        Assert.Equal("2", Field(1).Value);
        Exchange();
        Assert.Equal("[{\"exchange_token_id\":3,\"quantity\":2}]", Contents());
        Assert.Equal("9", Driver.Find<Text>("possessTokenText").Value);

        Type(0, "4");
        Exchange();
        Assert.Equal("[{\"exchange_token_id\":2,\"quantity\":4}]", Contents());

        string Contents()
        {
            var body = Server.Requests.Last(request => request.Path == "exchange/to_token").Body;
            return body[(body.IndexOf(':') + 1)..(body.IndexOf(']') + 1)];
        }
    }

    [Theory]
    [InlineData(false, 0, 2)]
    [InlineData(true, 0, 2)]
    [InlineData(true, 2, 1)]
    public void Offers_are_fresh_after_an_exchange_and_after_a_refusal_that_leaves_the_player_there(bool isRefused, int transition, int lists)
    {
        Player.SuToken![0].Quantity = 50;
        Server["exchange/to_product"] = () => isRefused
            ? ScriptedServer.Refusal<ExchangeToProductResponse>(9, transition)
            : ScriptedServer.Good(new ExchangeToProductResponse { Action = new() });
        Open("Exchange");
        TapText("衣装");
        TapText("ミミル");
        TapText("品物1");
        Press("exchangeButton");
        if (!isRefused) Assert.Equal("50", Driver.Find<Text>("tokenBalance/afterText").Value);
        Press("OK");
        Driver.Run(seconds: 1);
        Assert.Equal((1, lists), (Sent("exchange/to_product"), Sent("exchange/item_list")));
        if (transition == 0) Assert.Equal("ミミル", Driver.Find<Text>("selectName").Value);
    }

    [Fact]
    public void An_offer_that_has_ended_does_not_stand_there_any_longer()
    {
        Player.SuToken![0].Quantity = 50;
        Server["exchange/to_product"] = () => ScriptedServer.Refusal<ExchangeToProductResponse>(9);
        Open("Exchange");
        TapText("衣装");
        TapText("ミミル");
        TapText("品物1");
        Server["exchange/item_list"] = () => ScriptedServer.Good(new ExchangeItemListResponse { Action = new() });
        Press("exchangeButton");
        Press("OK");
        Assert.Equal((true, false), (Driver.Shows("selectName"), Driver.Shows("品物1")));
    }

    [Fact]
    public void Escape_does_not_leave_an_exchange_under_way()
    {
        Player.SuToken![0].Quantity = 50;
        var answer = new TaskCompletionSource();
        Server["exchange/to_product"] = async () =>
        {
            await answer.Task;
            return await ScriptedServer.Good(new ExchangeToProductResponse { Action = new() });
        };
        Open("Exchange");
        TapText("衣装");
        TapText("ミミル");
        TapText("品物1");
        Press("exchangeButton");
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Assert.True(Driver.Shows("selectName"));
        answer.SetResult();
        Driver.Until(() => Driver.Shows("交換完了"));
    }

    [Fact]
    public void Too_few_tokens_are_told_without_asking_the_server()
    {
        Open("Exchange");
        TapText("衣装");
        TapText("トヴリク");
        TapText("品物2");
        Press("exchangeButton");
        Assert.True(Driver.Shows("クッキー不足"));
        Press("OK");
        Assert.Equal((0, false), (Sent("exchange/to_product"), Dialogs.IsOpen));
    }

    /// <summary>An event that is listed opens at once, and Escape leads home from there; any other one shows the list.</summary>
    [Theory]
    [InlineData(101, true)]
    [InlineData(55, false)]
    public void An_event_opens_its_own_offers(int eventId, bool isListed)
    {
        Open("Home");
        SceneCustomBase.Go(SceneName.EXCHANGE, new ExchangeSceneData(ExchangeTabType.Event, eventId)).Forget();
        Driver.Until(() => SceneCustomBase.Present == SceneName.EXCHANGE);
        Driver.Run(seconds: 2);
        Assert.Equal((isListed, !isListed), (Driver.Shows("品物3"), Driver.Shows("eventListPresenter")));
        if (isListed) Assert.Equal("30", Driver.Find<Text>("possessTokenText").Value);
        Driver.Key("Escape");
        Driver.Until(() => SceneCustomBase.Present == SceneName.HOME);
    }

    [Fact]
    public void Before_the_last_stage_only_events_are_open()
    {
        Player.SuUserParam!.CanPlayEndless = 0;
        Open("Exchange");
        Assert.True(Driver.Shows("notFoundPreviewObject"));
        TapText("衣装");
        Assert.True(Driver.Shows("notFoundPreviewObject"));
        TapText("イベント");
        Assert.False(Driver.Shows("notFoundPreviewObject"));
        Assert.Equal((0, 0, 1), (Sent("exchange/token_list"), Sent("exchange/item_list"), Sent("exchange/event_item_list")));
    }

    static ExchangeTokenMaster TokenOffer(int country) =>
        new() { ExchangeTokenId = country, TokenId = Cookie, PaymentObjectType = 6, PaymentObjectId = country, PaymentQuantity = 100 };

    static ExchangeProductMaster Product(int id, int token) =>
        new() { ExchangeId = id, Name = $"品物{id}", PaymentObjectType = 11, PaymentObjectId = token, PaymentQuantity = 20, ExchangeLimit = 3 };

    static ExchangeProduct Offer(int id, int person = 0, int eventId = 0) => new() { ExchangeId = id, PersonId = person, EventId = eventId, ExchangeLimit = 3 };

    static CountField Field(int row) => Scenes.AllOf<ExchangeTokenScrollerCellView>().Single(view => view.Index == row).Node.Find<CountField>("inputField")!;

    void Type(int row, string count)
    {
        Driver.Run(seconds: 1);
        Driver.Tap(Field(row).Node.ScreenRect.Center);
        Driver.Type(count);
        Driver.Key("Enter");
    }

    void Exchange()
    {
        Press("tokenExchangeButton");
        Press("okButton");
        Press("closeButton");
    }

    void TapText(string text)
    {
        Driver.Until(() => Driver.Shows(text));
        Driver.Run(seconds: 1);
        Driver.Tap(Driver.Find(text).ScreenRect.Center);
        Driver.Run(seconds: 1);
    }
}
