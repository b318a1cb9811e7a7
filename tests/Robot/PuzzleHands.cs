using App;
using Puzzles;

namespace Robot;

/// <summary>Plays boards at a person's pace, and takes pictures of all that moves by itself.</summary>
sealed class PuzzleHands(Driver driver, Player player)
{
    const float Thinking = 0.3f, Moment = 0.25f, Patience = 16;

    static FieldManager Field => Scenes.AllOf<FieldManager>().Single();
    static SkillManager Skills => Scenes.AllOf<SkillManager>().Single();

    bool IsOpen => driver.Find<CustomButton>("menuButton").Interactable;
    bool HasEnded => new[] { "ステージクリア！", "スターゲット！", "フィーバークリア", "payButton", "完全に詰んでしまったよ" }.Any(driver.Shows);

    /// <summary>Takes one pair after the other until the play has led to a dialog; staged steps are watched.</summary>
    /// <param name="taken">Told how many pairs have been taken.</param>
    public void TakeAll(Action<int>? taken = null)
    {
        player.Wait("itemButtonPoint");
        int pairs = 0;
        for (float waited = 0; waited < Patience && !HasEnded;)
        {
            if (!IsOpen || FindPair() is not { } pair)
            {
                player.Save($"{pairs:00}-{waited:00.00}", rest: Moment);
                waited += Moment;
                continue;
            }
            waited = 0;
            int before = Field.Board.RemainingCount;
            Tap(pair.Tile1);
            Tap(pair.Tile2);
            if (Field.Board.RemainingCount < before) taken?.Invoke(++pairs);
        }
        if (!HasEnded) throw new InvalidOperationException($"The play stood still after {pairs} pairs.");
        player.Save("end");
    }

    /// <summary>Presses a skill or booster, and picks tiles where it asks for them.</summary>
    public void Use(Node button, string name)
    {
        driver.Tap(button.WorldPosition * 100);
        for (int i = 0; i < 10; i++)
        {
            player.Save($"{name}-{i}", rest: Moment);
            if (Skills.IsPlayerSelect) Tap(Field.Board.Remaining.Where(Field.Board.IsUncovered).ElementAt(i));
        }
    }

    void Tap(Tile tile)
    {
        driver.Tap(Field.Node.Scene.Camera.ToScreen(Field.Display(tile).Node.WorldPosition));
        driver.Run(seconds: Thinking);
    }

    /// <summary>In a fever every uncovered tile can be taken.</summary>
    PairData? FindPair()
    {
        if (Field.Board.FindPair() is { } free) return free;
        if (!driver.Shows("mirrorBall")) return null;
        var open = Field.Board.Remaining.Where(Field.Board.IsUncovered).GroupBy(tile => tile.TileID).FirstOrDefault(food => food.Count() > 1);
        return open is null ? null : new(open.First(), open.ElementAt(1));
    }
}
