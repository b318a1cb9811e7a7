using System.Numerics;
using Engine;

public sealed class PuzzleTests : PuzzleTest
{
    const string End = "puzzle/game/end", GoOn = "puzzle/game/continue";

    public PuzzleTests()
    {
        Server[End] = () => ScriptedServer.Good(new PuzzleGameEndResponse { Action = new() });
        Server[GoOn] = () => ScriptedServer.Good(new PuzzleGameContinueResponse());
    }

    [Fact]
    public void A_cleared_board_is_reported_once_and_leads_to_its_result()
    {
        Play(Apart(8));
        TakeAll();
        Press("homeButton");
        Reach("Home");
        Assert.Equal(1, Sent(End));
    }

    [Fact]
    public void The_road_leads_from_the_stage_list_through_a_won_stage_to_the_next_one()
    {
        Server["puzzle/stage/select"] = () => ScriptedServer.Good(new PuzzleStageSelectResponse { Action = new() { SuStage = [new() { StageId = 1 }] } });
        Lay(Apart(4));
        Open("Home");
        Press("stageSelectButton");
        Press("2");
        PlayStage(2);
        Press("つぎへ");
        PlayStage(3);

        void PlayStage(int stage)
        {
            Press("startButton");
            Driver.Until(() => Screen == "Puzzle" && IsOpen);
            Assert.Equal(stage, Options.Play.Stage.StageId);
            Assert.Contains($"\"stage_id\":{stage}", Server.Requests.Last(request => request.Path == "puzzle/game/start").Body);
            TakeAll();
        }
    }

    /// <summary>The hurried player taps one spot, seven times a second, and stands before the next stage.</summary>
    [Theory]
    [InlineData(8, 6)]
    [InlineData(24, 8)] // the last pairs fall in a fever
    public void Quick_taps_lead_from_the_last_pair_to_the_next_start(int tiles, float seconds)
    {
        Server[End] = () => ScriptedServer.Good(new PuzzleGameEndResponse { Action = new() { IsClearStar1 = 1, IsFirstClear = 1 } });
        Play(Apart(tiles));
        TakeAll();
        var spot = new Vector2(115, -463);
        var cleared = Time.FrameCount;
        while (!Driver.Shows("startButton") && Time.FrameCount - cleared < 1200)
        {
            Driver.Tap(spot);
            Driver.Frames(8);
        }
        Assert.InRange((Time.FrameCount - cleared) * Driver.FrameTime, 0, seconds);
    }

    [Theory]
    [InlineData("もう一度", 2)]
    [InlineData("レストランへ", 1)]
    public void A_refused_report_can_be_sent_again_or_left(string answer, int sent)
    {
        Server[End] = () => Sent(End) == 1
            ? ScriptedServer.Refusal<PuzzleGameEndResponse>(9)
            : ScriptedServer.Good(new PuzzleGameEndResponse { Action = new() });
        Play(Apart(4));
        TakeAll();
        Press("OK");
        Press(answer);
        if (sent == 2) Press("homeButton");
        Reach("Home");
        Assert.Equal(sent, Sent(End));
    }

    [Fact]
    public void Who_goes_to_the_title_without_a_connection_is_asked_nothing_there()
    {
        Server[End] = () => ScriptedServer.None(HttpOutcome.NoConnection);
        Play(Apart(4));
        TakeAll();
        Press("タイトルへ");
        Reach("Title");
        Driver.Run(seconds: 1);
        Assert.False(Driver.Shows("もう一度"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_board_that_cannot_be_won_is_never_sold_a_continue(bool isTimeUp)
    {
        Play(Hopeless);
        if (isTimeUp) Options.Time = 1;
        else TakePair();
        Driver.Until(() => Driver.Shows("完全に詰んでしまったよ"));
        Assert.False(Driver.Shows("payButton"));

        Server[End] = () => ScriptedServer.Refusal<PuzzleGameEndResponse>(9);
        Press("あきらめる");
        Press("OK");
        Assert.True(Driver.Shows("完全に詰んでしまったよ"));
    }

    [Fact]
    public void After_a_time_up_crystals_bring_the_clock_back_and_without_them_nothing_is_spent()
    {
        Player.SuUserParam!.StoneFree = 24;
        Play(Apart(8));
        Options.Time = 1;
        Press("payButton");
        Press("とじる");
        Assert.Equal(0, Sent(GoOn));
        Assert.Equal("advertisingButton", Driver.Find("payOrWatch").Children[0].Name);

        Player.SuUserParam.StoneFree = 25;
        Press("payButton");
        Press("closeButton");
        Driver.Until(() => IsOpen);
        Assert.InRange(Options.Time, 55, 60);
        Driver.Key("Escape");
        Press("cancelButton");
        Driver.Until(() => IsOpen);
        TakeAll();
        Press("homeButton");
        Assert.Equal((1, 1), (Sent(GoOn), Sent(End)));
    }

    [Fact]
    public void A_trial_goes_on_without_crystals_or_requests()
    {
        Player.SuUserParam!.StoneFree = 0;
        Play(Apart(8));
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(PuzzleGameType.Normal, Trial: new(1, 1)), FadeType.NormalFade);
        Driver.Run(seconds: 3);
        Driver.Until(() => IsOpen);
        Options.Time = 1;
        Press("payButton");
        Press("closeButton");
        Driver.Until(() => IsOpen);
        TakeAll();
        Press("nextButton");
        Press("homeButton");
        Assert.Equal((0, 0), (Sent(GoOn), Sent(End)));
    }

    [Fact]
    public void After_a_dead_lock_a_continue_deals_the_rest_anew_and_keeps_the_clock()
    {
        Player.SuUserParam!.StoneFree = 25;
        Play([.. Enumerable.Range(0, 8).Select(i => new FieldData(4 * (i / 2), 4, i % 2, i + 1)), new(0, 12, 0, 9), new(8, 12, 0, 10)]);
        foreach (var tile in Board.Tiles) tile.TileID = tile.Y == 12 ? 1 : tile.X + 2;      // every tile lies on its own partner
        TakePair();
        Driver.Until(() => Driver.Shows("payButton"), atMost: 40);
        var time = Options.Time;
        Press("payButton");
        Driver.Until(() => IsOpen);
        Assert.Equal(time, Options.Time, tolerance: 1.5f);
        TakeAll();
        Press("homeButton");
        Assert.Equal((1, 1), (Sent(GoOn), Sent(End)));
    }

    [Theory]
    [InlineData("start")]
    [InlineData("play")]
    [InlineData("delivery")]
    [InlineData("fever")]
    public void Escape_pauses_in_every_phase_and_leads_back(string phase)
    {
        if (phase == "start") Begin(Apart(24));
        else Play(Apart(24), phase == "delivery" ? GimmickType.FoodBox : GimmickType.None);
        if (phase == "delivery") CallGimmick();
        if (phase == "fever") for (var i = 0; i < 10; i++) TakePair();
        Driver.Key("Escape");
        Driver.Until(() => Driver.Shows("一時停止中"));
        Assert.False(Driver.Shows("layerParent"));

        var time = Options.Time;
        Driver.Run(seconds: 15);
        Assert.Equal(time, Options.Time);
        Driver.Key("Escape");
        Driver.Until(() => Driver.Shows("layerParent") && IsOpen && !DialogManager.Instance.IsShow);
        TakePair();
    }

    [Fact]
    public void A_play_that_was_minimised_has_lost_no_second_and_waits_under_its_pause_dialog()
    {
        Play(Apart(24));
        var time = Options.Model.GameTime;
        Driver.Minimise(seconds: 60);
        Driver.Until(() => Driver.Shows("一時停止中"));
        Assert.False(Driver.Shows("layerParent"));
        Assert.Equal(time, Options.Model.GameTime, tolerance: 0.1f);
        Press("cancelButton");
        Driver.Until(() => IsOpen);
        TakePair();
    }

    [Fact]
    public void Another_window_pauses_a_running_play_but_nobody_who_reads_an_explanation()
    {
        Play(Apart(24));
        Driver.LoseFocus();
        Press("cancelButton");
        Driver.Until(() => IsOpen);

        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<GimmickMaster>([new() { StageId = 1, GimmickId = 1, GimmickType = (int)GimmickType.Line, Param = 1 }])
            .ReplaceAll<TutorialExplainMaster>([new() { SecId = 1, ExplainId = SubTutorial.LINE_EXPLAIN_ID, Description = "ならんでいるよ" }])
            .Build());
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(PuzzleGameType.Normal), FadeType.NormalFade);
        Driver.Until(() => Driver.Shows("ならんでいるよ"));
        Driver.LoseFocus();
        Driver.Minimise(seconds: 60);
        Press("tapButton");
        Driver.Until(() => IsOpen);
        Assert.False(DialogManager.Instance.IsShow);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_run_is_praised_for_its_boards_and_not_for_its_end(int boards, bool isPraised)
    {
        Server["puzzle/endless/end"] = () => ScriptedServer.Good(new PuzzleEndlessEndResponse
        {
            Action = new(), UserData = new() { SuEndless = [new() { StageId = 1, HighScore = 10 }] }
        });
        Play(Apart(4));
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<EndlessMaster>([new() { StageId = 1, PuzzleLimitTime = 60, PuzzleMaxLimitTime = 90, Task1Id = 1, Task2Id = 1, Task3Id = 1 }])
            .ReplaceAll<EndlessStageMaster>([new() { Id = 1, StageId = 1, StageOrder = 1, Pattern = 1, UseTile = 2 }])
            .Build());
        var first = Board;
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(PuzzleGameType.Endless), FadeType.NormalFade);
        Driver.Until(() => Board != first && IsOpen);
        for (var i = 0; i < boards; i++) TakeAll();
        Driver.Until(() => IsOpen);
        TakePair();
        Options.Time = 1;
        Driver.Until(() => Driver.Shows("タイムアップ…") || Driver.Shows("clear"));
        Assert.Equal(isPraised, Driver.Shows("clear"));
        Driver.Until(() => Driver.Shows("starAcquisitionPerformer"));
        Driver.Run(seconds: 3);
        Assert.Equal(isPraised, Driver.Shows("ベスト更新！"));
    }

    [Fact]
    public void Quick_taps_all_count_while_earlier_pairs_are_still_in_the_air()
    {
        Play(Apart(12));
        for (var i = 0; i < 5; i++) TakePair();
        Assert.Equal(2, Board.RemainingCount);
    }

    [Fact]
    public void A_pair_that_comes_back_while_it_still_flies_away_can_be_taken_again()
    {
        Play(Apart(8));
        TakePair();
        var pair = Board.Undo()!.Value;
        Field.PutBack([pair.Tile1, pair.Tile2]);
        Driver.Run(seconds: 1.5f);
        Tap(pair.Tile1);
        Tap(pair.Tile2);
        Assert.Equal(6, Board.RemainingCount);
    }

    [Fact]
    public void Plays_leave_nothing_behind_and_a_waiting_board_allocates_nothing()
    {
        Play(Apart(24));
        var left = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            TakePair();
            GameManager.Instance.SystemMain.ChangeScene(SceneName.HOME, FadeType.NormalFade);
            Reach("Home");
            Driver.Run(seconds: 3);
            var counts = Driver.Counts;
            left.Add($"{counts.Nodes} nodes, {counts.Tweens} tweens, {counts.Subscriptions} subscriptions");
            GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, FadeType.NormalFade);
            Reach("Puzzle");
            Driver.Until(() => IsOpen);
        }
        Assert.Equal(left[1], left[3]);

        Driver.Run(seconds: 2);
        Assert.Equal(0, Driver.LeastFrameBytes());
    }

    [Theory]
    [InlineData(PuzzleGameType.Normal, 7)]      // no such stage
    [InlineData(PuzzleGameType.Normal, 8)]      // its layout is missing
    [InlineData(PuzzleGameType.Endless, 9)]     // a course without boards
    public void A_stage_that_cannot_be_dealt_says_so_and_leads_home(PuzzleGameType type, int stageId)
    {
        Play(Apart(4));
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll([new StageMaster { StageId = 8, CountryId = 2, Pattern = 99, UseTile = 2, Task1Id = 1, Task2Id = 1, Task3Id = 1 }])
            .ReplaceAll([new EndlessMaster { StageId = 9, Task1Id = 1, Task2Id = 1, Task3Id = 1 }])
            .Build());
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, stageId);
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(type), FadeType.NormalFade);
        Driver.Until(() => Driver.Shows("ステージエラー"));
        Press("OK");
        Reach("Home");
    }

    [Fact]
    public void A_gimmick_of_an_unknown_kind_is_left_out_with_one_line()
    {
        List<string> lines = [];
        void Note(LogLevel level, string line) => lines.Add(line);
        Log.Written += Note;
        Play(Apart(4), (GimmickType)9, (GimmickType)9);
        Log.Written -= Note;
        Assert.Single(lines, line => line.Contains("kind 9"));
        TakePair();
        Assert.Equal(2, Board.RemainingCount);
    }

    [Fact]
    public void A_missing_constant_is_named_and_leads_to_the_title()
    {
        Play(Apart(4));
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll(DatabaseManager.Instance.UserDefineMasterTable.All.Where(row => row.DefineKey != "PUZZLE_COMBO_TIME")).Build());
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, FadeType.NormalFade);
        Driver.Until(() => Driver.Shows("OK"));
        Assert.Contains(Errors, line => line.Contains("PUZZLE_COMBO_TIME"));
        Press("OK");
        Reach("Title");
    }

    [Fact]
    public void Whoever_leaves_during_a_sweep_reports_nothing()
    {
        Play(Apart(12), GimmickType.PelloWind);
        foreach (var bird in Board.Remaining.Where(tile => tile.TileType == TileType.PelloWind).ToArray()) Tap(bird);
        Assert.Equal((10, false), (Board.RemainingCount, IsOpen));
        GameManager.Instance.SystemMain.ChangeScene(SceneName.HOME, FadeType.NormalFade);
        Reach("Home");
        Driver.Run(seconds: 6);
        Assert.Equal(0, Sent(End));
    }
}
