/*
 * Checks home and what opens from it: the choice of the next stage, the start of a play with its
 * refusals and refill, the menu's dialogs, the Escape key and the long stage list. Two tests ask
 * the model directly; the others open the screen and drive it as a player would. Server answers
 * and player data are set first, since home reads them while it opens, and are changed in between
 * where a test needs another state.
 */
using Engine;

public sealed class HomeTests : HomeTest
{
    [Theory]
    [InlineData(null, new int[0], 1)]
    [InlineData(2, new[] { 1 }, 2)]
    [InlineData(2, new[] { 1, 2 }, 3)]
    [InlineData(4, new[] { 1, 2, 3, 4 }, 4)]
    public void The_next_stage_follows_the_last_cleared_one(int? progress, int[] cleared, int next)
    {
        // Without progress the first stage is next. Progress on 2 stays at 2 until 2 itself is
        // cleared and then gives 3. After 4 none follows, so 4 remains.
        Player.SuStageProgress = progress is { } id ? [new() { CountryId = 2, StageId = id }] : null;
        Player.SuStage = [.. cleared.Select(stage => new UserStage { StageId = stage })];
        Assert.Equal(next, HomeModel.GetNextStage());
    }

    [Fact]
    public void A_course_has_cleared_stages_one_to_play_and_locked_ones()
    {
        var stages = DatabaseManager.Instance.StageMasterTable.All;
        // Writes a course as one letter a stage: c cleared, p playable, - locked. With 1 and 3
        // cleared it reads "cpc-": only the first uncleared stage is open, and 4 stays locked
        // although 3 is cleared.
        string Look(params int[] cleared) => string.Concat(StageSelectData.Course(stages, [.. cleared.Select(id => new UserStage { StageId = id })])
            .Select(row => row.IsCleared ? 'c' : row.IsPlayable ? 'p' : '-'));
        Assert.Equal(["p---", "cpc-", "cccc"], [Look(), Look(1, 3), Look(1, 2, 3, 4)]);
    }

    [Fact]
    public void Home_opens_without_pictures_and_in_a_foreign_country()
    {
        // Country 5 is not in the database, so home must fall back to 2, where the player's
        // restaurant is.
        UtilPreferences.Instance.SetInt(PreferencesDefine.CURRENT_COUNTRY, 5);
        Open("Home");
        Assert.Equal(2, RestaurantLocalSaveData.GetCurrentCountryId());
        Assert.Equal("1", Driver.Find<Text>("puzzleCountText").Value);
        Assert.Equal(1, Sent("home"));
    }

    [Fact]
    public void Without_an_answer_home_offers_the_way_to_the_title()
    {
        Server["home"] = () => ScriptedServer.Refusal<HomeResponse>(5);
        Driver.Start("Home");
        Press("OK");
        // A payment comes between the two dialogs, while home has no answer from the server. The
        // way to the title must hold and no error be logged.
        Scenes.AllOf<RestaurantPresenter>().Single().PayFund(new(default, 10, 10, 0.1f));
        Press("OK");
        Reach("Title");
        Assert.Empty(Errors);
    }

    [Fact]
    public void Two_quick_presses_start_one_play_and_a_refusal_brings_the_dialog_back()
    {
        Server["puzzle/game/start"] = () => ScriptedServer.Refusal<PuzzleGameStartResponse>(9);
        Open("Home");
        Press("puzzleButton");
        // Driver.Tap does not wait as Press does, so the second tap follows at once. It has to
        // throw, as the button no longer takes taps.
        Driver.Tap("startButton");
        Assert.Throws<InvalidOperationException>(() => Driver.Tap("startButton"));
        Driver.Run(seconds: 1);
        Assert.Equal(1, Sent("puzzle/game/start"));
        Press("OK");
        Assert.IsType<StageStartDialog>(Dialogs.CurrentShowDialog);
    }

    [Theory]
    [InlineData(0, "Home")]
    [InlineData(2, "Title")]
    public void After_a_refusal_the_player_stands_where_the_server_says(int transition, string screen)
    {
        // The second argument decides where OK leads: 0 stays on home with a dialog open, 2 goes
        // to the title, where none is.
        Server["puzzle/game/start"] = () => ScriptedServer.Refusal<PuzzleGameStartResponse>(9, transition);
        Open("Home");
        Press("puzzleButton");
        Press("startButton");
        Assert.True(Driver.Shows("できません"));
        Press("OK");
        Driver.Run(seconds: 2);
        Assert.Equal((screen, screen == "Home"), (Screen, Dialogs.IsOpen));
    }

    [Fact]
    public void Without_a_heart_the_start_leads_to_the_refill_and_back()
    {
        Player.SuUserParam!.Stamina = 0;
        // Stamina counts from this moment, so no heart has grown back by the time home opens.
        Player.SuUserParam.StaminaLastUpdatedAt = Dates.Write(UtilDateTime.Now);
        // One stone short of the price of 60: paying leads to the shop's dialog instead of a
        // refill.
        Player.SuUserParam.StoneFree = 59;
        Open("Home");
        Press("puzzleButton");
        Press("startButton");
        // The start must not reach the server without a heart.
        Assert.Equal(0, Sent("puzzle/game/start"));
        Assert.Equal("59", Driver.Find<Text>("balance/beforeText").Value);
        Press("payButton");
        Assert.True(Driver.Shows("ショップへ"));
        Press("とじる");

        // Exactly enough, so the balance goes from 60 to 0. The refill dialog is closed and opened
        // anew to read the changed amount.
        Player.SuUserParam.StoneFree = 60;
        Press("closeButton");
        Press("startButton");
        Assert.Equal(("60", "0"), (Driver.Find<Text>("balance/beforeText").Value, Driver.Find<Text>("balance/afterText").Value));
        Press("payButton");
        Assert.Equal(1, Sent("user/recover_stamina"));
        Press("closeButton");
        Assert.IsType<StageStartDialog>(Dialogs.CurrentShowDialog);
    }

    [Fact]
    public void Stages_that_do_not_exist_cannot_be_started()
    {
        Open("Home");
        // The database ends at stage 4. The dialog still opens for 99, but its start button is
        // off.
        StageStartDialog.Ask(99, PuzzleGameType.Normal).Forget();
        Driver.Run(seconds: 1);
        Assert.False(Driver.Find<CustomButton>("startButton").Interactable);
    }

    [Fact]
    public void Added_stages_are_told_once()
    {
        // Set before home opens, as this flag is what makes it tell of the added stages.
        UtilPreferences.Instance.SetBool(PreferencesDefine.ENDLESS_OPEN, true);
        Open("Home");
        Driver.Run(seconds: 1);
        Assert.True(Driver.Shows("パズルステージ追加!"));
        Press("OK");
        Driver.Run(seconds: 1);
        Assert.False(Dialogs.IsOpen);
        // The default is true, so false can only come from a stored value and not from a missing
        // one.
        Assert.False(UtilPreferences.Instance.GetBool(PreferencesDefine.ENDLESS_OPEN, true));
    }

    [Fact]
    public void Escape_turns_the_window_back_before_it_asks_whether_to_quit()
    {
        Open("Home");
        Driver.Run(seconds: 1);
        Engine.Screen.Turn(true);
        Driver.Until(() => Engine.Screen.Lying);
        Driver.Run(seconds: 1);
        Driver.Key("Escape");
        Driver.Until(() => !Engine.Screen.Lying);
        // Leaves time for a dialog to show up, to prove that the first Escape did nothing but turn
        // the screen.
        Driver.Run(seconds: 1);
        Assert.False(Dialogs.IsOpen);
        Driver.Key("Escape");
        Driver.Until(() => Dialogs.IsOpen);
    }

    /// <summary>What each control of the start dialog opens, and that closing leads back.</summary>
    [Theory]
    [InlineData("starButton", "スターゲット条件", "closeButton")]
    [InlineData("starButton", "スターゲット条件", "Escape")]
    [InlineData("rankingButton", "ハイスコアランキング", "closeButton")]
    [InlineData("rankingButton", "ハイスコアランキング", "Escape")]
    [InlineData("charaSelectButton", "キャラクター設定", "cancelButton")]
    [InlineData("charaSelectButton", "キャラクター設定", "Escape")]
    public void Dialogs_lead_back_to_the_start(string button, string title, string close)
    {
        // Only the ranking rows need this answer; the others leave it unused.
        Server["puzzle/stage/ranking"] = () => ScriptedServer.Good(new PuzzleStageRankingResponse { Action = new() });
        Open("Home");
        Press("puzzleButton");
        Press(button);
        Assert.True(Driver.Shows(title));
        // Escape is a key and not a control, so it cannot go through Press.
        if (close == "Escape") Driver.Key(close);
        else Press(close);
        Driver.Run(seconds: 1);
        Assert.IsType<StageStartDialog>(Dialogs.CurrentShowDialog);
    }

    /// <summary>What the menu opens, and where the player stands after closing it.</summary>
    [Theory]
    [InlineData("お知らせ", "closeButton", nameof(MenuDialog))]
    [InlineData("お知らせ", "Escape", nameof(MenuDialog))]
    [InlineData("食材図鑑", "Escape", nameof(MenuDialog))]
    [InlineData("オプション", "closeButton", null)]
    [InlineData("オプション", "Escape", null)]
    public void Dialogs_of_the_menu_lead_back(string entry, string close, string? then)
    {
        Open("Home");
        Press("menuButton");
        Press(entry);
        Assert.IsNotType<MenuDialog>(Dialogs.CurrentShowDialog);
        if (close == "Escape") Driver.Key(close);
        else Press(close);
        Driver.Run(seconds: 1);
        // A null in the data means that no dialog is left: closing the options closes the menu as
        // well, whereas the other entries return to it.
        Assert.Equal(then, Dialogs.CurrentShowDialog?.GetType().Name);
    }

    [Fact]
    public void A_long_course_has_rows_only_for_what_is_seen()
    {
        var masters = DatabaseManager.Instance;
        // Replaces the four stages by a hundred before the list is built.
        masters.Preload(masters.Current.ToImmutableBuilder().ReplaceAll(Enumerable.Range(1, 100).Select(Stage)).Build());
        Server["puzzle/stage/select"] = () => ScriptedServer.Good(new PuzzleStageSelectResponse { Action = new() { SuStage = [] } });
        Open("Home");
        Press("stageSelectButton");
        Driver.Until(() => Driver.Shows("STAGE SELECT"));
        Driver.Run(seconds: 3);
        var list = Driver.Find<ListView>("stages");
        // Counts 270 for a row. A list 1000 high would fit 3.7 rows, rounded up to 4, and the
        // check below allows two more for those partly seen or kept ready.
        var fitting = (int)MathF.Ceiling(list.Node.Size.Y / 270);
        for (var i = 0; i < 20; i++)
        {
            // Each drag moves 600 units towards the end, and the bound is checked after each, not
            // only when the list has come to rest.
            Driver.Drag(new(0, -300), new(0, 300));
            Assert.InRange(list.Shown.Count, 1, fitting + 2);
        }
        // Index 33 is the thirty-fourth row and the last, so the hundred stages do not get a row
        // each.
        Assert.Equal(33, list.Shown[^1].Index);
    }
}
