namespace Studio.Tuning;

/// <summary>Somebody who plays a stage: how long a pair takes to find, how many he compares before he takes one, and how long he first looks at the board.</summary>
sealed record Player(float SecondsForAPair, int Compares, float FirstLook)
{
    public static readonly Player Slow = new(4, 1, 10), Middle = new(2.2f, 2, 3), Quick = new(1.3f, 3, 1);

    const float Step = 0.25f;

    /// <summary>Only with every third pair does anybody see that the partner is ready.</summary>
    const int LooksAtPartner = 3;

    /// <summary>Plays a stage whose clock cannot run out, calls the partner who is ready, and notes what the clock did.</summary>
    public PlayResult Play(PuzzlePlay play, SkillData partner, Random random)
    {
        var (model, board) = (play.Model, play.Board);
        var clock = new List<(float Lost, float Won)>();
        var pace = SecondsForAPair * Form(random);
        Wait(model, FirstLook);
        clock.Add((FirstLook, 0));
        while (model.State.CurrentValue == GameState.None)
        {
            if (model.IsUseCharacterSkill && random.Next(LooksAtPartner) == 0 && play.UseSkill(partner)) continue;
            var before = model.GameTime;
            var tiles = board.Remaining.Where(tile => board.CanTake(tile, model.IsComboFever.CurrentValue)).ToList();
            var foods = tiles.GroupBy(tile => tile.TileID).Where(food => food.Skip(1).Any()).Select(food => food.ToList()).ToList();
            if (foods.Count == 0)
            {
                Wait(model, Step);
                if (!model.IsComboFever.CurrentValue && !model.IsGameOver.CurrentValue) model.PuzzleStateCheck();
                clock.Add((before - model.GameTime, 0));
                continue;
            }
            Wait(model, pace * SearchTime(tiles.Count, foods.Count, random));
            if (model.State.CurrentValue != GameState.None) break;
            var (first, second) = Choose(foods, board, random);
            var found = model.GameTime;
            if (model.SelectTile(first) == TapResult.Refused || model.SelectTile(second) != TapResult.Paired)
            {
                clock.Add((before - model.GameTime, 0));
                continue;
            }
            clock.Add((before - found, model.GameTime - found));
            play.Settle([first, second]);
        }
        return new(model.State.CurrentValue == GameState.GameClear, model.Score.CurrentValue, play.Task.MaxComboCount, clock);
    }

    /// <summary>Nobody is equally quick in every play.</summary>
    static float Form(Random random) => 0.75f + (random.NextSingle() + random.NextSingle()) / 4;

    /// <summary>The fewer pairs there are among the open tiles, the longer the search.</summary>
    float SearchTime(int tiles, int pairs, Random random)
    {
        var crowd = Math.Clamp(0.7f + 0.1f * tiles / pairs, 1, 2.5f);
        return crowd * (0.6f + 0.8f * random.NextSingle());
    }

    /// <summary>Of the pairs compared, the one whose tiles lie highest and in the longest rows.</summary>
    (Tile, Tile) Choose(List<List<Tile>> foods, Board board, Random random)
    {
        (Tile, Tile) best = default;
        var bestWeight = -1;
        for (var i = 0; i < Compares; i++)
        {
            var food = foods[random.Next(foods.Count)];
            int first = random.Next(food.Count), second = (first + 1 + random.Next(food.Count - 1)) % food.Count;
            var weight = Weight(food[first], board) + Weight(food[second], board);
            if (weight > bestWeight) (best, bestWeight) = ((food[first], food[second]), weight);
        }
        return best;
    }

    static int Weight(Tile tile, Board board) => 6 * tile.Z + board.Remaining.Count(other => other.Z == tile.Z && other.Y == tile.Y);

    static void Wait(PuzzleModel model, float seconds)
    {
        for (; seconds > 0 && model.State.CurrentValue == GameState.None; seconds -= Step) model.ManualUpdate(Math.Min(seconds, Step));
    }
}

/// <summary>How a play went, and for each pair what the clock lost while it was sought and won when it was taken.</summary>
sealed record PlayResult(bool IsClear, int Score, int LongestCombo, IReadOnlyList<(float Lost, float Won)> Clock)
{
    /// <summary>The shortest time limit with which the clock would have held out.</summary>
    public float NeededTime { get; } = Need(Clock);

    /// <summary>What is left of a time limit at the end.</summary>
    public float TimeLeft(float limit) => Clock.Aggregate(limit, (time, pair) => Math.Min(limit, time - pair.Lost + pair.Won));

    static float Need(IReadOnlyList<(float Lost, float Won)> clock)
    {
        float need = 0, run = 0;
        foreach (var (lost, won) in clock)
        {
            run += lost;
            need = Math.Max(need, run);
            run = Math.Max(0, run - won);
        }
        return need;
    }
}
