using Engine;

/// <summary>What the screens tell of the player's belongings, and what a press is charged with.</summary>
public sealed class BelongingsTests : HomeTest
{
    string Shown(string node) => Driver.Find<Text>(node).Value;

    [Fact]
    public void A_video_refills_a_heart_and_costs_nothing()
    {
        (Player.SuUserParam!.Stamina, Player.SuUserParam.StaminaLastUpdatedAt) = (0, Dates.Write(UtilDateTime.Now));
        Open("Home");
        Press("frameHeart/plusButton");
        Press("advertisingButton");
        Driver.Until(() => Sent("user/recover_stamina") > 0);
        Assert.Contains($"\"type\":{(int)RecoverType.Movie}", Server.Requests.Last(request => request.Path == "user/recover_stamina").Body);
    }

    [Fact]
    public void After_a_purchase_the_player_reads_what_is_left()
    {
        Player.SuUserParam!.StoneFree = 1000;
        Server["shop/list"] = () => ScriptedServer.Good(new ShopListResponse
        {
            Action = new() { ShopItemList = [new() { ShopItemId = 1, Name = "ヒント", Price = 10, LimitQuantity = 3, BoughtQuantity = 1 }] },
        });
        Server["shop/buy"] = () => ScriptedServer.Good(new ShopBuyResponse { UserData = new() { SuUserParam = Player.SuUserParam with { StoneFree = 990 } } });
        Open("Shop");
        Assert.EndsWith("残り2回", Shown("limitText"));
        Press("buyButton");
        Press("okButton");
        Driver.Run(seconds: 1);
        Assert.Equal(("1,000", "990"), (Shown("balance/beforeText"), Shown("balance/afterText")));
    }

    [Fact]
    public void Bought_and_given_crystals_are_told_apart()
    {
        (Player.SuUserParam!.StonePurchase, Player.SuUserParam.StoneFree) = (3, 5);
        Open("Profile");
        Assert.Equal(("3", "5"), (Shown("stonePurchaseText"), Shown("stoneFreeText")));
    }

    [Fact]
    public void Music_and_effects_have_a_switch_each()
    {
        Open("Home");
        OptionDialog.Ask().Forget();
        Press("musicToggle");
        bool IsOn(string key) => UtilPreferences.Instance.GetBool(key, true);
        Assert.Equal((false, true), (IsOn(PreferencesDefine.BGM_MUTE), IsOn(PreferencesDefine.SE_MUTE)));
        Press("effectToggle");
        Assert.Equal((false, false), (IsOn(PreferencesDefine.BGM_MUTE), IsOn(PreferencesDefine.SE_MUTE)));
    }
}
