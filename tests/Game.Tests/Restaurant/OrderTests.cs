using Engine;

/// <summary>Cards, dialogs and cut-ins over the life of a restaurant and the server's rules.</summary>
public sealed class OrderTests : ShellTest
{
    readonly RestaurantPresenter presenter;
    readonly RestaurantView view;
    readonly RestaurantPerformer performer;
    readonly RestaurantLife life;
    Task givingUp = Task.CompletedTask;
    int holds;

    public OrderTests()
    {
        Initializer.Run();
        DatabaseManager.Instance.Preload(RestaurantLifeTests.Masters.Value);
        AssetManager.Instance.Initialize(() => new Progress(), ScriptedServer.Address, 1);
        Open("Template");
        life = new(RestaurantLifeTests.Masters.Value, RestaurantLifeTests.Masters.Value.RestaurantMasterTable.FindByCountryIdAndCountryLevel(2, 9)!, seed: 3, player: UserDataCache.Instance.UserData);
        presenter = Resources.Template<RestaurantPresenter>("Restaurant/Restaurant")!.Copy(Scenes.Active!.Node);
        view = presenter.Find<RestaurantView>("restaurantView")!;
        performer = presenter.Find<RestaurantPerformer>("restaurantPerformer")!;
        performer.Initialize(() =>
        {
            holds++;
            return Disposable.Create(() => holds--);
        });
    }

    static string[] CutIns => [.. ((string[])["newMenu", "specialGuest"]).Where(name => Scenes.Active!.Node.Find(name) is { IsShown: true })];

    /// <summary>Dishes are begun, hurried and given up at random; guests come and go in any order.</summary>
    [Fact]
    public void Every_guest_who_sits_has_his_card_and_all_coins_reach_the_fund()
    {
        var paid = new List<FundPerformData>();
        using var payments = presenter.OnGetRewardFund.Subscribe(paid.Add);
        using var round = new GuestRound(presenter, life.Model, view, performer);
        for (var minute = 0; minute < 40; minute++)
        {
            life.Run(60, () =>
            {
                life.Play();
                if (life.Random.Next(30) == 0) GiveUp();
            });
            Driver.Run(seconds: 6);
            var cards = view.All<MissionIcon>().Where(card => card.Node.IsShown).OrderBy(card => card.Node.Position.X).ToArray();
            var seated = life.Model.CharacterModelList.OfType<CharacterCustomer>().Where(guest => guest is { IsSitting: true, Mission.IsKeyMission: false });
            Assert.Equal(seated.Select(guest => guest.Mission!.MissionId).Order(), cards.Select(card => card.Mission.MissionId).Order());
            Assert.Equal(cards.Select((_, i) => i * 114f), cards.Select(card => card.Node.Position.X));
        }
        var fund = life.State.SuRestaurant!.Single().Fund;
        Assert.True(fund > 0);
        Assert.Equal((fund, fund), (paid.Sum(payment => payment.Fund), paid[^1].UpdateFund));
    }

    [Fact]
    public void A_row_at_rest_allocates_nothing_and_a_new_one_leaves_nothing_behind()
    {
        for (var i = 0; i < 3; i++) BeginDish();
        LifeCounts Round(int rounds)
        {
            for (var i = 0; i < rounds; i++)
            {
                using var round = new GuestRound(presenter, life.Model, view, performer);
                foreach (var mission in life.Model.Missions.NormalMissionDatas) view.Show(mission, isNew: false);
                Driver.Run(seconds: 1.1f);
            }
            return Driver.Counts with { LastFrameBytes = 0 };
        }
        Assert.Equal(Round(2), Round(10));

        using var following = view.Follow(life.Model.Missions);
        foreach (var mission in life.Model.Missions.NormalMissionDatas) view.Show(mission, isNew: false);
        Assert.Equal((5, 3), (view.All<MissionIcon>().Count(), view.All<CookingBalloon>().Count(balloon => balloon.Node.IsShown)));
        Driver.Run(seconds: 2);
        Assert.Equal(0, Driver.LeastFrameBytes());
    }

    /// <summary>What can be done for a dish, by how far it has come and whether its foods are there.</summary>
    [Theory]
    [InlineData(StatusType.None, true, "startCookButton")]
    [InlineData(StatusType.None, false, "toStageButton")]
    [InlineData(StatusType.CookingStart, true, "cookingButton")]
    [InlineData(StatusType.CookingFinish, true, "servedIcon")]
    [InlineData(StatusType.Serve, true, "servedIcon")]
    [InlineData(StatusType.Eat, false, "servedIcon")]
    [InlineData(StatusType.CookingEnd, false, "servedIcon")]
    public void A_dish_offers_one_thing(StatusType status, bool hasFoods, string offer)
    {
        var mission = life.Model.Missions.NormalMissionDatas.First();
        if (!hasFoods) UserDataCache.Instance.UserData.SuFood = [];
        mission.CookOrders[0].Status = status;
        MissionDialog.Ask(life.Model, mission).Forget();
        Driver.Run(seconds: 1);

        var row = Driver.Find("cookMissions");
        string[] offers = ["startCookButton", "toStageButton", "cookingButton", "servedIcon"];
        Assert.Equal([offer], offers.Where(name => row.Find(name)!.IsShown));
        var isUnderWay = status is not (StatusType.None or StatusType.CookingEnd);
        Assert.Equal(!isUnderWay && mission.CookOrders.Any(dish => dish.Status == StatusType.None), Driver.Find<CustomButton>("cancelButton").Interactable);
    }

    [Fact]
    public void A_dish_names_the_foods_for_all_its_plates_and_a_cancel_what_is_left_of_the_free_ones()
    {
        var dish = new CookOrder(life.Model.Missions.NormalMissionDatas.First(), new(1, 10200001, 3, 0));
        NeedFoodsDialog.Ask(dish).Forget();
        Driver.Run(seconds: 1);
        var first = life.Database.CookingRecipeMasterTable.FindRangeByCookingId(dish.CookingId).First();
        Assert.Equal($"/ {first.Quantity * dish.Count}", Driver.Find<Text>("needFoodText").Value);
        Driver.Key("Escape");
        Driver.Run(seconds: 1);

        UserDataCache.Instance.UserData.SuUserParam!.FreeMissionCancelCount = 1;
        CancelMissionDialogFree.Ask(_ => Task.FromResult(true)).Forget();
        Driver.Run(seconds: 1);
        Assert.Equal("2/3", Driver.Find<Text>("remainFreeCancelText").Value);
    }

    [Fact]
    public void A_closed_order_hears_of_nothing_any_more()
    {
        Assert.Equal(Subscriptions(rounds: 1), Subscriptions(rounds: 5));

        int Subscriptions(int rounds)
        {
            for (var i = 0; i < rounds; i++)
                foreach (var asked in (ReadOnlySpan<Func<Task>>)[() => MissionDialog.Ask(life.Model, life.Model.Missions.NormalMissionDatas.First()), () => KeyMissionDialog.Ask(life.Model)])
                {
                    asked().Forget();
                    Driver.Run(seconds: 1);
                    Driver.Key("Escape");
                    Driver.Run(seconds: 1);
                }
            return Driver.Counts.Subscriptions;
        }
    }

    /// <summary>The house does not grow while somebody cooks or eats, before the special guest has had everything, or while other restaurants are too small.</summary>
    [Theory]
    [InlineData(StatusType.Eat, StatusType.CookingEnd, false, StringDefine.Restaurant.NOT_YET_COOKING_END_CONFIRM_TITLE)]
    [InlineData(StatusType.None, StatusType.None, false, StringDefine.Restaurant.KEY_MISSION_NOT_YET_ORDER_CONFIRM_TITLE)]
    [InlineData(StatusType.None, StatusType.CookingEnd, true, StringDefine.Restaurant.EXTEND_RESTRICTION_CONFIRM_TITLE)]
    [InlineData(StatusType.None, StatusType.CookingEnd, false, null)]
    public void An_expansion_is_refused_with_its_reason(StatusType ordinary, StatusType special, bool isRestricted, string? reason)
    {
        DatabaseManager.Instance.Preload(RestaurantLifeTests.Masters.Value.ToImmutableBuilder()
            .ReplaceAll<RestaurantExpandRestrictionMaster>(isRestricted ? [new() { CountryId = 2, Level = 10, ExpandConditionId = 1 }] : [])
            .ReplaceAll<RestaurantExpandConditionMaster>([new() { ExpandConditionId = 1, CountryId = 3, Level = 9 }]).Build());
        life.Model.Missions.NormalMissionDatas.First().CookOrders[0].Status = ordinary;
        foreach (var dish in life.Model.Missions.KeyMissionData!.CookOrders) dish.Status = special;
        var asked = KeyMissionDialog.Ask(life.Model);
        Driver.Run(seconds: 1);
        Driver.Tap("restaurantExtendButton");
        Driver.Run(seconds: 1);
        Assert.Equal((reason is null, reason is not null), (asked.IsCompleted, reason is not null && Driver.Shows(reason)));
    }

    /// <summary>Five minutes cost 15 crystals. With one less the shop is offered, and the dialog comes back.</summary>
    [Theory]
    [InlineData(15, true)]
    [InlineData(14, false)]
    public void A_dish_is_finished_at_once_for_crystals(int stones, bool isDone)
    {
        var dish = BeginDish();
        var finish = Dates.Write(life.Now.AddSeconds(300));
        foreach (var state in (UserData[])[life.State, UserDataCache.Instance.UserData])
        {
            (state.SuUserParam!.StonePurchase, state.SuUserParam.StoneFree) = (stones, 0);
            state.SuRestaurantCooking = [.. state.SuRestaurantCooking!.Select(dish => dish with { CookingFinishAt = finish })];
        }
        UserDataCache.Instance.UserData.UpdateIncremental(new(), life.Now);
        CookingDialog.Ask(life.Model, dish).Forget();
        Driver.Run(seconds: 1);
        Assert.Equal($"{stones - 15}", Driver.Find<Text>("balance/afterText").Value);
        Driver.Tap("skipButton");
        for (var i = 0; i < 10; i++)
        {
            life.Run(0.2);
            Keep(life.Now);
            Driver.Run(seconds: 0.2f);
        }
        Assert.Equal((isDone, !isDone), (!dish.IsCooking(UtilDateTime.Now), Driver.Shows("購入する")));
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Assert.Equal(!isDone, Dialogs.CurrentShowDialog is CookingDialog);
    }

    /// <summary>However a video ends, the cooks go on with their work and the player stands where he should.</summary>
    [Theory]
    [InlineData("watched", true, false, true)]
    [InlineData("none to show", false, false, false)]
    [InlineData("refused by the server", true, true, false)]
    public void Cooks_go_on_after_a_video(string how, bool canShow, bool isRefused, bool isDone)
    {
        var dish = BeginDish();
        Machine.Video.CanShow = canShow;
        CookingDialog.Ask(life.Model, dish).Forget();
        Driver.Run(seconds: 1);
        life.Refusals = isRefused.ToInt();
        Driver.Tap("skipByAdsButton");
        Assert.True(life.Model.IsStartAd, how);
        for (var i = 0; i < 20; i++)
        {
            life.Run(0.2);
            Keep(life.Now);
            Driver.Run(seconds: 0.2f);
        }
        if (Driver.Shows("acceptButton")) Driver.Tap("acceptButton");
        Driver.Run(seconds: 1);
        Assert.False(life.Model.IsStartAd, how);
        Assert.Equal((isDone, !isDone), (!dish.IsCooking(UtilDateTime.Now), Dialogs.CurrentShowDialog is CookingDialog));
    }

    /// <summary>Its refusal tells no time, and without another reply the same dish would be done too early again.</summary>
    [Fact]
    public void A_dish_that_is_not_done_by_the_server_puts_the_clock_right()
    {
        Server["mission/cooking/finish"] = () => ScriptedServer.Refusal<MissionCookingFinishResponse>(ErrorCodeDefine.Common.IllegalError);
        Server["user/home"] = () => ScriptedServer.Good(new UserHomeResponse());
        var before = UtilDateTime.ServerDateDiff;
        UtilDateTime.ServerDateDiff += TimeSpan.FromDays(1);
        var asked = new MissionServer(presenter).FinishCooking(life.Model.Missions.GetAllCookOrder()[0]);
        Driver.Until(() => Driver.Shows("acceptButton"));
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");
        Assert.False(Driver.Finish(asked));
        Assert.Equal(before.TotalMinutes, UtilDateTime.ServerDateDiff.TotalMinutes, tolerance: 1);
    }

    [Fact]
    public void Whoever_gives_up_a_lost_connection_is_not_asked_again()
    {
        Server["mission/cooking/finish"] = () => ScriptedServer.None(HttpOutcome.NoConnection);
        Server["user/home"] = () => ScriptedServer.None(HttpOutcome.NoConnection);
        var asked = new MissionServer(presenter).FinishCooking(life.Model.Missions.GetAllCookOrder()[0]);
        Driver.Until(() => Driver.Shows(ErrorDefine.RetryButton));
        Driver.Run(seconds: 1);
        Driver.Tap("cancelButton");
        Assert.False(Driver.Finish(asked));
        Assert.DoesNotContain("user/home", Server.Paths);
    }

    /// <summary>With the medals for his order, its guest, his card and the cut-in that waits for him go too; all come again with new medals.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Medals_that_are_spent_elsewhere_send_the_special_guest_away(bool isWelcomed)
    {
        using var round = new GuestRound(presenter, life.Model, view, performer);
        bool IsHere() => life.Model.CharacterModelList.OfType<CharacterCustomer>().Any(guest => guest is { IsSitting: true, Mission.IsKeyMission: true });
        void Hold(int fund)
        {
            var player = UserDataCache.Instance.UserData;
            player.SuRestaurant = [player.SuRestaurant![0] with { Fund = fund }];
            player.UpdateIncremental(new(), life.Now);
            life.Run(60);
        }

        Hold(1_000_000);
        Assert.True(IsHere());
        if (isWelcomed) Driver.Finish(performer.Open());
        Assert.Equal(isWelcomed, view.KeyMissionIcon.Node.Visible);

        Hold(0);
        Assert.Equal((false, false), (IsHere(), view.KeyMissionIcon.Node.Visible));
        performer.Open().Forget();
        Driver.Run(seconds: 1.5f);
        Assert.Empty(CutIns);

        Hold(1_000_000);
        Driver.Until(() => CutIns is ["specialGuest"]);
    }

    [Fact]
    public void Cut_ins_wait_for_home_and_dialogs_and_play_one_after_the_other()
    {
        performer.FirstCooking(10200001);
        Driver.Run(seconds: 1);
        Assert.Empty(CutIns);

        Dialogs.ShowCommonDialog("A", "").Forget();
        var seen = performer.Open();
        performer.KeyMissionStart(life.Model.Missions.KeyMissionData!, view.KeyMissionIcon.Node, () => true, () => { });
        Driver.Run(seconds: 1);
        Assert.Equal((0, 0), (CutIns.Length, holds));

        Driver.Tap("acceptButton");
        Driver.Run(seconds: 1.5f);
        Assert.Equal(("newMenu", 1), (CutIns.Single(), holds));

        // Who leaves in the middle sees it when he is back.
        performer.Close();
        Driver.Run(seconds: 10);
        Assert.Equal((0, 0), (CutIns.Length, holds));
        seen = performer.Open();
        Driver.Run(seconds: 1.5f);
        Assert.Equal(("newMenu", 1), (CutIns.Single(), holds));
        Driver.Until(() => CutIns is ["specialGuest"]);
        Driver.Finish(seen);
        Driver.Run(seconds: 0.1f);
        Assert.Equal((0, 0), (CutIns.Length, holds));
    }

    /// <summary>Without the picture the new room shows at once; without the room home begins anew.</summary>
    [Fact]
    public void The_cover_of_an_expansion_opens_whatever_fails()
    {
        var master = RestaurantLifeTests.Masters.Value.RestaurantMasterTable.All.First();
        Driver.Finish(performer.Expand(master, () => Task.CompletedTask));
        Assert.Equal((null, 0), (Scenes.Active!.Node.Find("expansion"), holds));
        Driver.Finish(performer.Expand(master, () => throw new InvalidOperationException("No room.")));
        Assert.Equal(0, holds);
        Assert.True(SceneChange.Instance.IsLeaving);
    }

    public override void Dispose()
    {
        life.Dispose();
        base.Dispose();
    }

    /// <summary>The screens read the same clock as the restaurant.</summary>
    static void Keep(DateTime now) => UtilDateTime.ServerDateDiff += now - UtilDateTime.Now;

    CookOrder BeginDish()
    {
        Keep(life.Now);
        var dish = life.Model.Missions.NormalMissionDatas.Where(mission => !mission.IsBegun()).SelectMany(mission => mission.CookOrders).MaxBy(dish => RestaurantRules.CookingTime(life.Database, dish.CookingId, dish.Count))!;
        life.Model.StartCook(dish).Forget();
        life.Run(1);
        return dish;
    }

    /// <summary>One at a time, as behind a dialog.</summary>
    void GiveUp()
    {
        if (!givingUp.IsCompleted) return;
        if (life.Model.Missions.NormalMissionDatas.FirstOrDefault(mission => life.Model.Missions.CanCancel(mission) && !mission.CookOrders.Any(dish => dish.IsAsking)) is { } mission)
            givingUp = life.Model.ApiMissionCancel(mission, MissionCancelMethodType.Donuts);
    }
}
