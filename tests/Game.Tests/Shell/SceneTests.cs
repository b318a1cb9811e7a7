using Engine;

public sealed class SceneTests : ShellTest
{
    [Fact]
    public void No_screen_registers_before_the_system_has_started()
    {
        Driver.Start("Template");
        Driver.Until(() =>
        {
            var isRegistered = SceneTransitioner.Instance.CurrentScene is TemplateMain;
            Assert.True(SystemSceneLoader.Instance.IsStart || !isRegistered);
            return isRegistered;
        });
    }

    [Fact]
    public void Two_changes_in_one_frame_make_one()
    {
        Open("Template");
        var main = Scenes.AllOf<TemplateMain>()[0];

        main.ChangeScene("Blank", FadeType.NormalFade);
        main.ChangeScene("Splash", FadeType.NormalFade);

        Reach("Blank");
        Assert.DoesNotContain(Scenes.All, scene => scene.Name is "Splash" or "Template");
    }

    [Fact]
    public void A_record_reaches_its_screen_while_a_background_scene_loads()
    {
        Open("Template");
        var main = Scenes.AllOf<TemplateMain>()[0];
        var boot = new GameBootData();

        main.AddSubScene("Splash");
        main.ChangeScene("Title", boot, FadeType.None);

        Reach("Title");
        Assert.Same(boot, Scenes.AllOf<TitleMain>()[0].Args);
        Driver.Run(seconds: 1);
        Assert.Equal(["System", "Title"], Scenes.All.Select(scene => scene.Name));
    }

    [Fact]
    public void The_way_back_takes_along_what_was_loaded_behind_the_screens_that_it_passes()
    {
        Open("Template");
        var way = SceneTransitioner.Instance;
        way.NextScene("TestApi", args: null);
        Reach("TestApi");
        Scenes.AllOf<SceneCustomBase>().Last().LoadBackgroundScene("ModelCheck").Forget();
        Driver.Until(() => GameManager.Instance.PermanentSceneInfos is [{ IsLoaded: true }]);
        way.NextScene("Title", args: null);
        Driver.Until(() => !way.IsSceneLoading);
        Scenes.AllOf<TitleMain>()[0].LoadBackgroundScene("Profile").Forget();
        Assert.True(way.HasPrev("Template") && way.PrevSceneName == "TestApi");
        Assert.False(way.PrevScene("Shop", args: null));

        Assert.True(way.PrevScene("Template", "record"));

        Driver.Until(() => !way.IsSceneLoading);
        Driver.Run(seconds: 1);
        Assert.Equal(["System", "Template"], Scenes.All.Select(scene => scene.Name));
        Assert.Equal("record", Scenes.AllOf<TemplateMain>()[0].Args);
        Assert.Empty(GameManager.Instance.PermanentSceneInfos);
        Assert.False(way.PrevScene(sceneName: null, args: null));
    }

    [Fact]
    public void A_screen_that_replaces_all_others_has_no_way_back()
    {
        Open("Template");
        Scenes.AllOf<TemplateMain>()[0].ChangeScene("ModelCheck", FadeType.None);
        Reach("ModelCheck");
        SceneTransitioner.Instance.PrevScene(sceneName: null, args: null);
        Driver.Run(seconds: 1);
        Assert.Equal("ModelCheck", Screen);
    }

    [Fact]
    public void A_screen_may_lead_on_as_soon_as_it_is_there()
    {
        Server.IsPrompt = true;
        Open("Splash");
        Reach("Title");
    }

    [Fact]
    public void A_screen_that_cannot_load_leads_back_to_the_title()
    {
        Server["game/boot"] = () => throw new InvalidOperationException("broken");
        Driver.Start("Title");
        Driver.Until(() => Driver.Shows(StringDefine.TITLE_TRANSITION_MESSAGE));

        Server["game/boot"] = () => ScriptedServer.Good(new GameBootResponse { Action = new() });
        Driver.Run(seconds: 0.5f);
        Driver.Tap("acceptButton");

        Driver.Until(() => Driver.Shows("versionText") && Driver.Find<Text>("versionText").Value != "");
    }

    [Fact]
    public void A_missing_scene_leaves_the_player_where_they_are_and_one_line_in_the_log()
    {
        Open("Template");
        Scenes.AllOf<TemplateMain>()[0].ChangeScene("NoSuchScene", FadeType.NormalFade);
        Driver.Run(seconds: 1);

        Assert.Contains("NoSuchScene", Assert.Single(Errors));
        Assert.False(Fade.Instance.Find("cover")!.Visible);
        Assert.Equal("Template", Screen);
    }
}
