using System.Numerics;

namespace Robot;

/// <summary>Plays boards at a person's pace, and takes pictures of all that moves by itself.</summary>
sealed class PuzzleHands(Driver driver, Player player)
{
    const float Thinking = 0.3f, Moment = 0.25f, Patience = 24;

    public static FieldManager Field => Scenes.AllOf<FieldManager>().Single();

    /// <summary>Whether a skill waits for tiles.</summary>
    public static bool IsPicking => Scenes.AllOf<SkillManager>() is [{ IsPlayerSelect: true }];

    /// <summary>Whether a board is shown that can be played now.</summary>
    public static bool IsOpen => Scenes.AllOf<PuzzleMain>() is [{ Options.Model: { State.CurrentValue: GameState.None, IsHeld.CurrentValue: false, IsPause: false } }];
    bool HasEnded => new[] { "starAcquisitionPerformer", "スターゲット！", "フィーバークリア", "payButton", "acceptButton", "完全に詰んでしまったよ" }.Any(driver.Shows);

    /// <summary>Takes one pair after the other until the play has led to a dialog; staged steps are watched.</summary>
    /// <param name="taken">Told how many pairs have been taken.</param>
    public void TakeAll(Action<int>? taken = null)
    {
        player.Wait("itemButtonPoint");
        var pairs = 0;
        for (float waited = 0; waited < Patience && !HasEnded;)
        {
            player.Read();
            if (!IsOpen || (FindDealtPair() ?? FindPair(driver.Shows("mirrorBall"))) is not { } pair)
            {
                player.Save($"{pairs:00}-{waited:00.00}", rest: Moment);
                waited += Moment;
                continue;
            }
            waited = 0;
            var before = Field.Board.RemainingCount;
            Tap(pair.Tile1);
            Tap(pair.Tile2);
            if (Field.Board.RemainingCount >= before) continue;
            pairs++;
            taken?.Invoke(pairs);
        }
        if (!HasEnded) throw new InvalidOperationException($"The play stood still after {pairs} pairs.");
        player.Save("end");
    }

    /// <summary>Presses a skill or booster, and picks tiles where it asks for them.</summary>
    public void Use(Node button, string name)
    {
        driver.Tap(button.WorldPosition * 100);
        for (var i = 0; i < 10; i++)
        {
            player.Save($"{name}-{i}", rest: Moment);
            if (IsPicking) Tap(Field.Board.Remaining.Where(Field.Board.IsUncovered).ElementAt(i));
        }
    }

    void Tap(Tile tile)
    {
        driver.Tap(PlaceOf(tile));
        driver.Run(seconds: Thinking);
    }

    public static Vector2 PlaceOf(Tile tile) => Field.Node.Scene.Camera.ToScreen(Field.Display(tile).Node.WorldPosition);

    /// <summary>The next pair of the order in which the board was dealt: whoever keeps to it never gets stuck.</summary>
    static PairData? FindDealtPair()
    {
        var dealt = Scenes.AllOf<PuzzleMain>().Single().Options!.Play.Deal.Pairs;
        foreach (var pair in dealt)
            if (pair.Tile1.TileID == pair.Tile2.TileID && Field.Board.IsFree(pair.Tile1) && Field.Board.IsFree(pair.Tile2)) return pair;
        return null;
    }

    /// <summary>A pair as people find it: what lies on top is seen first. In a fever every uncovered tile can be taken.</summary>
    public static PairData? FindPair(bool isFever)
    {
        var food = Field.Board.Remaining.Where(tile => Field.Board.CanTake(tile, isFever)).OrderByDescending(tile => tile.Z)
            .GroupBy(tile => tile.TileID).FirstOrDefault(food => food.Skip(1).Any());
        return food is null ? null : new(food.First(), food.ElementAt(1));
    }
}
