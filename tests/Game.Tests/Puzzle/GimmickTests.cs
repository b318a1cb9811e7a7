using System.Numerics;
using Engine;

/// <summary>Gimmicks that meet something else: the end of a fever, a skill, each other.</summary>
public sealed class GimmickTests : PuzzleTest
{
    const string End = "puzzle/game/end";

    public GimmickTests() => Server[End] = () => ScriptedServer.Good(new PuzzleGameEndResponse { Action = new() });

    [Fact]
    public void A_fever_that_ends_while_the_birds_fly_still_counts_for_the_board()
    {
        Play(Apart(24), GimmickType.PelloWind, GimmickType.Line);
        var queued = Field.Display(Board.Remaining.Single(tile => tile.IsLine)).Node;
        foreach (var food in Plain().GroupBy(tile => tile.TileID).Where(food => food.Count() > 1).Take(10).ToArray())
            foreach (var tile in food.Take(2)) Tap(tile);
        Assert.True(Driver.Shows("mirrorBall"));
        Driver.Run(seconds: 7);
        foreach (var bird in Birds()) Tap(bird);
        Driver.Run(seconds: 3.3f);
        Assert.True(queued.WorldPosition.X < -4, $"The queue's tile is back at {queued.WorldPosition}.");
        Driver.Run(seconds: 0.5f);
        Assert.False(Driver.Shows("mirrorBall") || IsOpen);

        Driver.Until(() => Driver.Shows("フィーバークリア"));
        Assert.Equal(1, Sent(End));
    }

    [Fact]
    public void Birds_whose_picture_comes_late_are_waited_for()
    {
        KeepBirdAway(true);
        Lay(Apart(12), GimmickType.PelloWind);
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, 1);
        Driver.Start("Puzzle");
        Driver.Until(() => Driver.Shows("リトライ"));
        Driver.Run(seconds: 2);
        KeepBirdAway(false);
        Press("リトライ");
        Driver.Until(() => IsOpen);
        Assert.Empty(Errors);
        Assert.Equal(2, Birds().Length);
    }

    [Fact]
    public void A_skill_that_takes_the_last_tiles_with_the_birds_wins_the_board_once_and_the_next_one_comes()
    {
        Play(Apart(8), GimmickType.PelloWind);
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<EndlessMaster>([new() { StageId = 1, PuzzleLimitTime = 60, PuzzleMaxLimitTime = 90, Task1Id = 1, Task2Id = 1, Task3Id = 1 }])
            .ReplaceAll(Enumerable.Range(1, 3).Select(order => new EndlessStageMaster
            {
                Id = order, StageId = 1, StageOrder = order, Pattern = 1, UseTile = 5 - order, GimmickId = (int)GimmickType.PelloWind
            }))
            .ReplaceAll<CharacterMaster>([new() { CharacterId = 1, SkillId = 1 }])
            .ReplaceAll<SkillMaster>([new() { SkillId = 1, SkillType = (int)SkillType.Drop, SelectType = (int)SelectType.FrontRandomPair, SelectCount = 8, GaugeMaxCount = 10 }])
            .Build());
        var first = Board;
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(PuzzleGameType.Endless), FadeType.NormalFade);
        Driver.Until(() => Board != first && IsOpen);

        foreach (var next in new[] { 6, 4 })
        {
            DebugOptions.Current.DebugSkillMax();
            Driver.Run(seconds: 0.3f);
            Driver.Tap("skillButton");
            Driver.Until(() => Board.RemainingCount == 0);
            Driver.Until(() => IsOpen);
            Assert.Equal(next, Board.RemainingCount);
        }
    }

    [Fact]
    public void A_pair_that_fires_car_and_food_box_leaves_the_delivery_to_be_won()
    {
        Play(Apart(8), GimmickType.Line, GimmickType.FoodBox);
        foreach (var tile in Board.Tiles) tile.TileID = Board.FoodBoxTargetId;
        Tap(Board.Remaining.Single(tile => tile.IsLine));
        Tap(Board.Remaining.First(tile => !tile.IsLine));
        Assert.False(IsOpen);
        // A fever may end at any moment of this, and then looks for the display of every tile.
        Driver.Until(() => Field.TileDisplays.All(display => display.Exists()) && IsOpen);
        Assert.Equal((2, 0), (Board.RemainingCount, Sent(End)));

        TakeAll();
        Press("homeButton");
        Reach("Home");
        Assert.Equal(1, Sent(End));
    }

    [Fact]
    public void Delivered_tiles_can_be_taken_while_they_still_fly_in()
    {
        Play(Apart(8));
        var pair = Board.FindPair()!.Value;
        TileDisplay[] displays = [Field.Display(pair.Tile1), Field.Display(pair.Tile2)];
        foreach (var display in displays) display.FlyIn(new(3, -3), delay: 0);
        Driver.Run(seconds: 0.2f);
        Tap(pair.Tile1);
        Tap(pair.Tile2);
        Driver.Run(seconds: 0.4f);
        Assert.InRange(Vector2.Distance(displays[0].Node.WorldPosition, displays[1].Node.WorldPosition), 0.1f, 1.2f);
        Assert.All(displays, display => Assert.True(display.Node.Order >= 1000));
    }

    [Fact]
    public void A_shuffle_between_queue_and_board_leaves_every_tile_where_it_is_seen()
    {
        Play(Apart(24), GimmickType.Line);
        var (queued, lying) = (Board.Remaining.First(tile => tile.IsLine), Board.Remaining.First(tile => !tile.IsLine));
        Board.Swap([queued, lying]);
        Assert.True(lying.IsLine);
        Driver.Finish(Scenes.AllOf<TileShufflePerformer>().Single().Run(Field));

        Assert.All(Field.TileDisplays.Where(display => !display.Tile.IsLine), display => Assert.True(display.Node.IsShown));
        Tap(queued);
        Assert.Equal(queued, Options.Model.SelectedTile.CurrentValue);
    }

    /// <summary>They wobble for 0.7 of 1.6 seconds, and rest in between. A hint that turns them ends at any moment of that.</summary>
    [Fact]
    public void The_birds_tiles_rest_upright_after_a_hint()
    {
        Play(Apart(16), GimmickType.PelloWind);
        var (hints, bird) = (Scenes.AllOf<SkillStage>().Single(), Field.Display(Birds()[0]).Picture);
        for (var i = 0; i < 30; i++)
        {
            hints.ShowPairs(Board);
            Driver.Run(seconds: 1.5f + i * 0.07f);
            hints.EndHints();
            Driver.Run(seconds: 2);
            var upright = 0;
            for (var moment = 0; moment < 32; moment++, Driver.Run(seconds: 0.05f)) upright += Math.Abs(bird.Rotation) < 0.05f ? 1 : 0;
            Assert.True(upright > 10, $"After hint {i} the tile stood upright in {upright} of 32 moments.");
        }
    }

    static IEnumerable<Tile> Plain() => Board.Remaining.Where(tile => tile.TileType == TileType.Normal);

    static Tile[] Birds() => [.. Board.Remaining.Where(tile => tile.TileType == TileType.PelloWind)];
}
