/*
 * Tests the four gimmicks of a stage, alone and together, on plays made by Plays.Start. Most tests
 * take tiles straight from the Board and then call Settle, which lets the gimmicks react; this
 * goes round the tap rules and the points for tapped pairs, so the scores checked are the
 * gimmicks' own. The last test plays hundreds of random games by taps and skills to see that none
 * gets stuck.
 */
namespace Data.Tests;

public class GimmickTests
{
    static readonly GimmickMaster Queue = new() { StageId = Plays.Stage, GimmickId = 1, GimmickType = 1, Param = 6 };
    static readonly GimmickMaster Belt = new() { StageId = Plays.Stage, GimmickId = 2, GimmickType = 2, PosX = 2, PosY = 1, Param = 2 };
    static readonly GimmickMaster Birds = new() { StageId = Plays.Stage, GimmickId = 3, GimmickType = 3, Param = 1 };
    static readonly GimmickMaster Box = new() { StageId = Plays.Stage, GimmickId = 4, GimmickType = 4, Param = 2 };

    [Fact]
    public void The_last_tile_of_the_queue_sends_the_car()
    {
        var play = Plays.Start(5, gimmicks: Queue);
        var taken = 0;
        // Each round takes one waiting tile with a partner from the field, whether or not that
        // partner lies free, because Board.Take is called directly.
        while (play.Board.WaitingCount > 0)
        {
            var waiting = play.Board.Remaining.First(tile => tile.IsLine);
            var partner = play.Board.Remaining.First(tile => !tile.IsLine && tile.TileID == waiting.TileID);
            play.Board.Take(waiting, partner);
            taken += 2;
            play.Settle([waiting, partner]);
        }
        Assert.Equal(GameState.GameClear, play.Model.State.CurrentValue);
        // The stage has 24 pairs, so 48 tiles. The score is the queue's base of 500 plus 10 for
        // each tile still there: with 12 taken, 500 + 10 × 36 = 860.
        Assert.Equal(500 + 10 * (48 - taken), play.Model.Score.CurrentValue);
        Assert.Equal([(1, 1)], play.Gimmicks.GetGimmickCount().Select(kind => (kind.GimmickType, kind.Num)));
        Assert.Equal(0, play.Gimmicks.GetGimmickScore());
    }

    [Fact]
    public void The_belt_starts_when_it_lies_free_and_not_before()
    {
        var play = Plays.Start(9, gimmicks: Belt);
        var strip = Assert.Single(play.Board.Strips);
        while (play.Model.State.CurrentValue == GameState.None)
        {
            // While the round is open the belt must still carry a tile. Emptying it has to win the
            // round at once, or this check fails on the next turn.
            Assert.Contains(play.Board.Remaining, strip.Carries);
            var next = play.Board.Remaining.GroupBy(tile => tile.TileID).First(food => food.Any(strip.Carries)).Take(2).ToArray();
            play.Board.Take(next);
            play.Settle(next);
        }
        Assert.Equal(GameState.GameClear, play.Model.State.CurrentValue);
        Assert.Equal(2, Assert.Single(play.Gimmicks.GetGimmickCount()).GimmickType);
    }

    [Fact]
    public void Birds_made_by_a_skill_fire_too()
    {
        var play = Plays.Start(11);
        // PlacePelloWind only turns a pair into birds; AddPelloWindBox then lets the gimmicks know
        // of them. This stage has no bird gimmick of its own.
        var (first, second) = play.Board.PlacePelloWind()!.Value;
        play.Gimmicks.AddPelloWindBox();
        play.Board.Take(first, second);
        play.Settle([first, second], bySkill: true);
        Assert.Equal(GameState.GameClear, play.Model.State.CurrentValue);
        Assert.Equal(300 + 10 * 46, play.Model.Score.CurrentValue);
    }

    [Fact]
    public void A_belt_that_the_birds_have_emptied_earns_nothing()
    {
        var play = Plays.Start(11, gimmicks: [Belt, Birds]);
        var strip = Assert.Single(play.Board.Strips);
        // Tiles on the belt are sorted to the front, so at least one of the two taken comes from
        // it. That leaves a belt already begun when the birds fly.
        Take([.. play.Board.Remaining.Where(tile => tile.TileType == TileType.Normal).GroupBy(tile => tile.TileID)
            .First(food => food.Any(strip.Carries) && food.Count() > 1).OrderByDescending(strip.Carries).Take(2)]);
        Take([.. play.Board.Remaining.Where(tile => tile.TileType == TileType.PelloWind)]);
        Assert.Equal(GameState.GameClear, play.Model.State.CurrentValue);
        // Two pairs are gone, so 44 tiles count: 300 + 440 = 740. The belt's base of 400 must not
        // be in the sum.
        Assert.Equal(300 + 10 * 44, play.Model.Score.CurrentValue);

        void Take(Tile[] tiles)
        {
            play.Board.Take(tiles);
            play.Settle(tiles);
        }
    }

    [Fact]
    public void The_food_box_delivers_for_each_pair_of_its_food()
    {
        var play = Plays.Start(13, gimmicks: Box);
        var box = Assert.Single(play.Gimmicks.List.OfType<GimmickFoodBox>());
        for (var left = 1; left >= 0; left--)
        {
            var before = play.Board.RemainingCount + play.Board.StockCount;
            Tile[] pair = [.. play.Board.Remaining.Where(tile => tile.TileID == play.Board.FoodBoxTargetId).Take(2)];
            play.Board.Take(pair);
            play.Settle(pair);
            Assert.Equal(left, box.Remaining);
            // Two tiles leave with the pair and four come in. The stock is counted too, as not
            // every delivered tile need find a place on the board.
            Assert.Equal(before - 2 + 4, play.Board.RemainingCount + play.Board.StockCount);
        }
        Assert.True(box.IsDone);
    }

    /// <summary>Players who see only what is free, use the shuffle when stuck, and now and then a skill.</summary>
    [Fact]
    public void Every_play_comes_to_its_end()
    {
        var ends = new Dictionary<GameState, int>();
        GimmickMaster[] all = [Queue, Belt, Birds, Box];
        for (uint seed = 1; seed <= 400; seed++)
        {
            var random = new RandomUtil(seed);
            GimmickMaster[] gimmicks = [.. all.Where(_ => random.Range(0, 2) == 0)];
            var play = Plays.Start(seed, gimmicks: gimmicks);
            var model = play.Model;
            // The limit of 2000 steps turns an endless game into a failed test. At half a second a
            // step that is 1000 seconds of play.
            for (var step = 0; step < 2000 && model.State.CurrentValue == GameState.None; step++)
            {
                if (random.Range(0, 9) == 0) UseSkill(play, random);
                else play.TapPair();
                // After every step something must be able to move the game on: a free pair, a
                // running fever or a running countdown. Otherwise the round must have ended.
                Assert.True(model.State.CurrentValue != GameState.None || model.IsComboFever.CurrentValue || model.IsGameOver.CurrentValue
                    || play.Board.FindPair() is not null, $"Seed {seed}: nothing can be done, and nothing runs.");
                model.ManualUpdate(0.5f);
            }
            Assert.NotEqual(GameState.None, model.State.CurrentValue);
            ends[model.State.CurrentValue] = ends.GetValueOrDefault(model.State.CurrentValue) + 1;
        }
        // Guards against a test that passes because nearly all games are lost: more than half of
        // the 400 must be won, and the message shows the tally.
        Assert.True(ends.GetValueOrDefault(GameState.GameClear) > 200, string.Join(", ", ends));
    }

    static void UseSkill(PuzzlePlay play, RandomUtil random)
    {
        var skill = new SkillMaster { SkillType = random.Range(1, 15), SelectType = random.Range(0, 1) == 0 ? 5 : 9, SelectCount = 4, Time = 5, Value = 100 };
        play.Model.ResetSkill();
        play.UseSkill(new(skill, 1, false));
        // A skill that waits for the player to choose tiles is called off here, so that the next
        // step can tap as usual.
        if (play.Model.SkillValue.IsSkillSelect) play.Model.ResetSkill();
    }
}
