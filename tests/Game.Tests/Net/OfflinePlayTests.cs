using Engine;

public sealed class OfflinePlayTests : HomeTest
{
    const int Item = RulesDefine.ITEM_HINT_ID;

    readonly SceneCustomBase screen;

    public OfflinePlayTests()
    {
        Open("Template");
        screen = Scenes.AllOf<SceneCustomBase>().First(main => main is not SystemMain);
        OfflinePlay.Begin(LocalRequest.GetResponse);
    }

    [Fact]
    public void Two_answers_at_once_both_count_and_one_against_the_rules_changes_nothing()
    {
        Player.SuItem = [new() { ItemId = Item, Quantity = 2 }];
        var clock = UtilDateTime.ServerDateDiff;
        var (first, second) = (UseItem(), UseItem());
        Driver.Run(seconds: 0.5f);
        Assert.Equal((2, false), (Player.SuItem[0].Quantity, LoadingManager.Instance.IsShow));
        Driver.Until(() => second.IsCompleted);

        Assert.True(first.Result.Reply is not null && second.Result.Reply is not null);
        Assert.Empty(Player.SuItem);
        Assert.Equal(clock, UtilDateTime.ServerDateDiff);
        Assert.Equal(Player.SuUserParam, Wire.Read<UserData>(FileAccessor.LoadBytes("data/UserData.dat")!)!.SuUserParam);
        Assert.Contains("\"su_item\":[]", FileAccessor.LoadString("data/UserData.json"));

        var third = UseItem();
        Driver.Until(() => Driver.Shows("指定のアイテムを所持していません"));
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");
        Driver.Until(() => third.IsCompleted);
        Assert.Equal((10010, 1, null), (third.Result.Error!.ErrorCode, third.Result.Error.ErrorTransitionId, third.Result.Reply));
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void What_nobody_here_can_know_goes_to_the_server()
    {
        Server["mission/cancel"] = () => ScriptedServer.None(HttpOutcome.NoConnection);
        screen.Send(new MissionCancelRequest { CountryId = 2, MissionId = 12345, MethodType = 1 }).Forget();
        Driver.Until(() => Driver.Shows("リトライ"));
        Assert.Equal(3, Server.Requests.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_program_that_ends_without_its_server_finds_its_preferences_as_they_were(bool isPlain)
    {
        Driver.Dispose();
        var machine = new TestMachine();
        var dishes = new Dictionary<int, string> { [1] = "table" };
        using (new Driver(machine, typeof(SceneCustomBase).Assembly))
        {
            Begin();
            UtilPreferences.Instance.SetInt(PreferencesDefine.CURRENT_COUNTRY, 2);
            UtilPreferences.Instance.SetDict(PreferencesDefine.RESTAURANT_COOKORDER_STATE, dishes);
            OfflinePlay.Begin(LocalRequest.GetResponse);
            UtilPreferences.Instance.SetInt(PreferencesDefine.CURRENT_COUNTRY, 3);
            UtilPreferences.Instance.SetBool(PreferencesDefine.ENDLESS_OPEN, true);
            UtilPreferences.Instance.DeleteKey(PreferencesDefine.RESTAURANT_COOKORDER_STATE);
            machine.Step(0);
        }
        using (new Driver(machine, typeof(SceneCustomBase).Assembly))
        {
            Begin();
            OfflinePlay.End();
            Assert.Equal(2, UtilPreferences.Instance.GetInt(PreferencesDefine.CURRENT_COUNTRY, 0));
            Assert.Equal(dishes, UtilPreferences.Instance.GetDict<int, string>(PreferencesDefine.RESTAURANT_COOKORDER_STATE, null));
            Assert.False(UtilPreferences.Instance.Has(PreferencesDefine.ENDLESS_OPEN));
        }

        void Begin()
        {
            ServerConnection.Current = new(ScriptedServer.Address, new('k', 32));
            if (isPlain) UtilPreferences.Instance = new PreferencesForEditor();
        }
    }

    Task<(PuzzleGameItemResponse? Reply, ErrorInfo? Error)> UseItem() => screen.Try(new PuzzleGameItemRequest { ItemId = Item });
}
