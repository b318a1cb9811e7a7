/*
 * Tests PuzzleModel: scores, combo, fever, clock, skill gauge, tile choice and the countdown when
 * no pair is free. Open builds a board where nothing blocks, and Take taps pairs on it, so most
 * tests steer only the rules and the time. Time passes solely through ManualUpdate, in steps of
 * about a tenth of a second, so waits are exact up to float rounding and some checks allow a small
 * range.
 */
namespace Data.Tests;

public class PuzzleModelTests
{
    /// <summary>Thirty separate tiles of one food: every tap finds a partner.</summary>
    static PuzzleModel Open(PuzzleRules rules, SkillMaster? skill = null, int tiles = 60, float limit = 50)
    {
        // Tiles stand 3 apart in a row, where a neighbour would have to be 2 away to close a side,
        // and rows are 4 apart. The default of 60 tiles makes 30 pairs; the number must stay even.
        // The clock starts at limit and can rise to 60.
        var board = new Board(new RandomUtil(3));
        board.Deal(new([.. Enumerable.Range(0, tiles).Select(i => new FieldData(3 * (i % 10), 4 * (i / 10), 0, i + 1))]), tiles, [1], new GimmickData());
        return new(board, rules, new(limit, 60), skill);
    }

    static void Take(PuzzleModel model, int pairs)
    {
        for (var i = 0; i < pairs; i++)
        {
            var (first, second) = model.Board.FindPair()!.Value;
            model.SelectTile(first);
            model.SelectTile(second);
        }
    }

    /// <summary>
    /// Up to the tenth pair, pair n is worth 10 × n, together 550. In fever a pair gets 10, plus 10
    /// for each pair before it, plus 10 times its place in the fever: 120, then 140, so twelve
    /// pairs make 810. BestScore must reach the same sum without playing.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(3, 10 + 20 + 30)]
    [InlineData(12, 550 + (10 + 100 + 10) + (10 + 110 + 20))]   // the tenth pair starts the fever, and counts before it
    public void Pairs_score_by_combo_and_fever(int pairs, int score)
    {
        var model = Open(new PuzzleRules());
        Take(model, pairs);
        Assert.Equal(score, model.Score.CurrentValue);
        Assert.Equal(score, new PuzzleRules().BestScore(pairs));
        Assert.Equal(pairs >= 10, model.IsComboFever.CurrentValue);
    }

    [Fact]
    public void The_clock_stands_in_fever_and_the_combo_goes_on_after_it()
    {
        // Starting from 50, ten pairs at one second each bring the clock to its limit of 60.
        var model = Open(new PuzzleRules { AddTime = 1 });
        Take(model, 10);
        Assert.Equal(60, model.GameTime);
        // 9.9 seconds stay just inside the ten of the fever, so clock and combo stand still. The
        // next 0.2 end it, and only then do the combo's five seconds begin to run.
        for (var i = 0; i < 99; i++) model.ManualUpdate(0.1f);
        Assert.True(model is { GameTime: 60, IsComboFever.CurrentValue: true, ComboCount.CurrentValue: 10 });
        model.ManualUpdate(0.2f);
        Assert.False(model.IsComboFever.CurrentValue);
        for (var i = 0; i < 50; i++) model.ManualUpdate(0.1f);
        Assert.Equal(0, model.ComboCount.CurrentValue);
        Assert.InRange(model.GameTime, 54.8f, 55.1f);
    }

    [Fact]
    public void A_skill_scores_like_pairs_and_keeps_the_combo_going()
    {
        var model = Open(new PuzzleRules());
        Take(model, 3);
        Wait(4);
        var (first, second) = model.Board.FindPair()!.Value;
        model.Board.Take(first, second);
        model.SkillScoreCheck([first, second]);
        Wait(4);
        // The skill earns 30, the worth of a pair at combo 3, but does not raise the combo. It
        // does restart the wait: 4 + 4 seconds would otherwise have ended the combo.
        Assert.Equal((3, 10 + 20 + 30 + 30), (model.ComboCount.CurrentValue, model.Score.CurrentValue));
        Wait(2);
        Assert.Equal(0, model.ComboCount.CurrentValue);

        void Wait(int seconds)
        {
            for (var i = 0; i < 10 * seconds; i++) model.ManualUpdate(0.1f);
        }
    }

    [Theory]
    [InlineData(3.9f, 300)]
    [InlineData(0.4f, 0)]
    public void Whole_seconds_left_are_worth_points(float left, int bonus)
    {
        var model = Open(new PuzzleRules { RemainingScore = 100 }, limit: left);
        Assert.Equal(bonus, model.GetResultScore());
        // Four seconds outlast both limits. Once time is up there is no bonus left and taps have
        // no effect.
        for (var i = 0; i < 40; i++) model.ManualUpdate(0.1f);
        Assert.Equal(GameState.GameOverTimeUp, model.State.CurrentValue);
        Assert.Equal(0, model.GetResultScore());
        Assert.Equal(TapResult.Ignored, model.SelectTile(model.Board.Tiles[0]));
    }

    [Fact]
    public void The_gauge_fills_with_pairs_and_faster_in_fever()
    {
        var model = Open(new PuzzleRules { ComboFeverStart = 2 }, new SkillMaster { GaugeMaxCount = 9, GaugeAddPoint = 2, FeverRate = 50 });
        Take(model, 3);                                       // 2, 2, 2 + half a point for the first pair of the fever, rounded up
        Assert.Equal(7, model.SkillCount.CurrentValue);
        Assert.False(model.IsUseCharacterSkill);
        Take(model, 2);
        Assert.Equal(10, model.SkillCount.CurrentValue);      // 2 + 1 passes the end, and a full gauge gains nothing more
        Assert.True(model.IsUseCharacterSkill);
        // Without a skill there is no gauge to fill, so it can't be ready.
        Assert.False(Open(new PuzzleRules()).IsUseCharacterSkill);
    }

    [Fact]
    public void A_chosen_tile_that_was_moved_under_others_is_forgotten()
    {
        var board = new Board(new RandomUtil(1));
        board.Deal(new([new(0, 0, 0, 1), new(0, 0, 1, 2), new(4, 0, 0, 3), new(8, 0, 0, 4)]), 4, [1, 1], new GimmickData());
        var model = new PuzzleModel(board, new PuzzleRules(), new(60, 60));
        Tile top = board.Tiles[1], bottom = board.Tiles[0], other = board.Tiles[2];
        Assert.Equal(TapResult.Refused, model.SelectTile(bottom));
        Assert.Equal(TapResult.Selected, model.SelectTile(top));
        // The swap puts the chosen tile under the other while the model is held. Had the choice
        // survived, tapping a third tile of the same food would give Paired instead of Selected.
        using (model.Hold(TestContext.Current.CancellationToken)) board.Swap([top, bottom]);
        Assert.Equal(TapResult.Selected, model.SelectTile(other));
        Assert.Equal(TapResult.Paired, model.SelectTile(bottom));
    }

    [Fact]
    public void Without_a_free_pair_a_countdown_runs_and_stands_while_help_is_under_way()
    {
        var board = new Board(new RandomUtil(1));
        board.Deal(new([new(0, 0, 0, 1), new(0, 0, 1, 2), new(4, 0, 0, 3), new(4, 0, 1, 4)]), 4, [1, 2], new GimmickData());
        // Each stack gets one food of its own, so both free tiles on top differ and every partner
        // lies covered.
        board.ChangeTile([board.Tiles[0], board.Tiles[1]], 1);
        board.ChangeTile([board.Tiles[2], board.Tiles[3]], 2);
        var model = new PuzzleModel(board, new PuzzleRules(), new(60, 60));
        model.PuzzleStateCheck();
        Assert.True(model.IsGameOver.CurrentValue);
        // 13.5 seconds bring the shown countdown to 0 while the game clock stands at 60. The round
        // is not yet lost at that point, as the last check of the state requires.
        for (var i = 0; i < 135; i++) model.ManualUpdate(0.1f);
        Assert.True(model is { GameTime: 60, GameOverTime.CurrentValue: 0 });
        using (model.Hold(TestContext.Current.CancellationToken))
        {
            // Another 9.5 seconds pass under Hold without ending the round. The shuffle makes a
            // free pair, and once the hold is released the countdown must be off.
            for (var i = 0; i < 95; i++) model.ManualUpdate(0.1f);
            Assert.NotNull(board.ResetShuffle());
        }
        Assert.False(model.IsGameOver.CurrentValue);
        Assert.Equal(GameState.None, model.State.CurrentValue);
    }

    [Fact]
    public void A_fever_that_leaves_no_pair_lets_the_clock_run_on()
    {
        var model = Open(new PuzzleRules { ComboFeverStart = 1, ComboFeverLimitTime = 1 }, tiles: 12);
        Take(model, 1);
        // Gives each tile a food of its own, so no pair is left while the fever is still running.
        for (var i = 0; i < model.Board.Tiles.Count; i++) model.Board.ChangeTile([model.Board.Tiles[i]], i);
        var before = model.GameTime;
        for (var i = 0; i < 30; i++) model.ManualUpdate(0.1f);
        Assert.True(model.IsGameOver.CurrentValue);
        // Of the 3 seconds, the first belongs to the fever and costs nothing, so about 2 are gone
        // from the clock.
        Assert.InRange(before - model.GameTime, 1.8f, 2.1f);
    }
}
