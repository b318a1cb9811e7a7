/*
 * Gives the puzzle tests a ready PuzzlePlay without real game data. Start turns a seed and some
 * gimmicks into master tables, two random layouts and a stage read from those tables, and hands
 * them to the play. TapPair then plays one move through the model as a player would. The scores
 * expected by other tests rest on the numbers here, so changing a constant or a UseTile changes
 * their results.
 */
namespace Data.Tests;

/// <summary>A small world of master rows, and plays on boards made by chance.</summary>
static class Plays
{
    public const int Stage = 1, Endless = 2;

    /// <summary>
    /// Seven columns by four rows. Since 5 and 28 have no common divisor, 1 + i * 5 % 28 gives each
    /// order from 1 to 28 once but scattered: i = 5 gives 26, i = 6 gives 3.
    /// </summary>
    static readonly FieldInfo AddLayout = new([.. Enumerable.Range(0, 28).Select(i => new FieldData(2 * (i % 7), 4 * (i / 7), 0, 1 + i * 5 % 28))]);

    public static PuzzlePlay Start(uint seed, int stageId = Stage, SkillMaster? skill = null, params GimmickMaster[] gimmicks)
    {
        var random = new RandomUtil(seed);
        var master = Master(gimmicks);
        var type = stageId == Stage ? PuzzleGameType.Normal : PuzzleGameType.Endless;
        // The keys are the Pattern numbers in the stage rows. One random source makes both layouts
        // and then serves the play, so an extra draw here would change every seeded game.
        var layouts = new Dictionary<int, FieldInfo> { [1] = Layouts.Random(random, 60), [2] = Layouts.Random(random, 60) };
        return new(master, PuzzleStage.Read(master, type, stageId)!, layouts, AddLayout, random, skill);
    }

    /// <summary>
    /// The endless rows stand out of StageOrder on purpose of the data: 3, 1, 2, so a reader has to
    /// sort them. UseTile counts pairs: 24 makes a board of 48 tiles.
    /// </summary>
    static MemoryDatabase Master(GimmickMaster[] gimmicks) => MemoryDatabase.Empty.ToImmutableBuilder()
        .ReplaceAll(Constants.Select(pair => new UserDefineMaster { DefineKey = pair.Key, Value = pair.Value }))
        .ReplaceAll([new StageMaster { StageId = Stage, Pattern = 1, UseTile = 24, AddTile = 2, PuzzleLimitTime = 60, PuzzleMaxLimitTime = 90 }])
        .ReplaceAll([new EndlessMaster { StageId = Endless, PuzzleLimitTime = 60, PuzzleMaxLimitTime = 90 }])
        .ReplaceAll(new EndlessStageMaster[]
        {
            new() { Id = 1, StageId = Endless, StageOrder = 3, Pattern = 1, UseTile = 14, ClearRecoverTime = 200, Token = 45, GimmickId = 7, AddTile = 1 },
            new() { Id = 2, StageId = Endless, StageOrder = 1, Pattern = 1, UseTile = 12, ClearRecoverTime = 500, RecoverTime = 150, Token = 10, GimmickId = 7, AddTile = 1 },
            new() { Id = 3, StageId = Endless, StageOrder = 2, Pattern = 2, UseTile = 13, ClearRecoverTime = 300, Token = 25 }
        })
        .ReplaceAll([new FieldSettingMaster { StageId = Stage, GroupId = 1, Weight = 1 }, new FieldSettingMaster { StageId = Endless, GroupId = 1, Weight = 1 }])
        .ReplaceAll(Enumerable.Range(1, 15).Select(id => new FoodMaster { FoodId = id, GroupId = 1 }))
        .ReplaceAll(gimmicks)
        .Build();

    /// <summary>
    /// Values are text, as the tables hold them. The multiplier 10.9 counts as 10 in the gimmick
    /// scores.
    /// </summary>
    static readonly Dictionary<string, string> Constants = new()
    {
        ["PUZZLE_TIME_RECOVER"] = "100", ["PUZZLE_CLOG_TIME"] = "10", ["PUZZLE_COMBO_TIME"] = "5", ["PUZZLE_COMBO_FEVER_TIME"] = "10",
        ["PUZZLE_COMBO_FEVER_START"] = "10", ["PUZZLE_STANDARD_SCORE"] = "10", ["PUZZLE_COMBO_SCORE_RATE"] = "100",
        ["PUZZLE_FEVERCOMBO_SCORE_RATE"] = "100", ["PUZZLE_REMAINING_TIME_SCORE"] = "100", ["GIMMICK_SCORE_MULTIPLIER"] = "10.9",
        ["GIMMICK_BASE_SCORE_LINE"] = "500", ["GIMMICK_BASE_SCORE_BELTCONVEYOR"] = "400", ["GIMMICK_BASE_SCORE_PELLOWIND"] = "300"
    };

    /// <summary>Taps a pair, if one is free.</summary>
    public static void TapPair(this PuzzlePlay play)
    {
        // Settle follows only when the second tap made a pair; a round that has ended ignores
        // taps, and then nothing must be settled.
        if (play.Board.FindPair() is not { } pair) return;
        play.Model.SelectTile(pair.Tile1);
        if (play.Model.SelectTile(pair.Tile2) == TapResult.Paired) play.Settle([pair.Tile1, pair.Tile2]);
    }
}
