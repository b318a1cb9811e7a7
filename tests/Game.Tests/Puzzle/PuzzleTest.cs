using System.Text.Json;
using Engine;

/// <summary>Plays stage 1 on a layout that the test chooses.</summary>
public abstract class PuzzleTest : HomeTest
{
    readonly AssetHost host = new();
    readonly CatalogItem bird;

    private protected PuzzleTest() => bird = host.Add($"Puzzle/Tiles/gimmicktile_{PuzzleConst.PELLOWIND_TILE_ID}_png");

    private protected static FieldManager Field => Scenes.AllOf<FieldManager>().Single();
    private protected static Board Board => Field.Board;
    private protected static PuzzlePlayOptions Options => Scenes.AllOf<PuzzleMain>().Single().Options!;

    /// <summary>The player may act: nothing is being staged, and the play has not ended.</summary>
    private protected bool IsOpen => Driver.Find<CustomButton>("menuButton").Interactable;

    /// <summary>Tiles that all lie free.</summary>
    private protected static FieldData[] Apart(int count) => [.. Enumerable.Range(0, count).Select(i => new FieldData(4 * (i % 4), 4 * (i / 4), 0, i + 1))];

    /// <summary>Three tiles on each other and one beside them: whoever takes the only pair leaves two that bury each other.</summary>
    private protected static FieldData[] Hopeless => [new(4, 4, 0, 1), new(4, 4, 1, 2), new(4, 4, 2, 3), new(8, 4, 0, 4)];

    /// <summary>Waits until the first tap would count.</summary>
    private protected void Play(FieldData[] layout, params GimmickType[] gimmicks)
    {
        Begin(layout, gimmicks);
        Driver.Until(() => IsOpen);
    }

    /// <summary>Opens the scene; its cut-in still runs.</summary>
    private protected void Begin(FieldData[] layout, params GimmickType[] gimmicks)
    {
        Lay(layout, gimmicks);
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, 1);
        Open("Puzzle");
    }

    /// <summary>The picture of the bird's tiles cannot be fetched, or can again.</summary>
    private protected void KeepBirdAway(bool isAway) => host.Troubles[bird.FileName] = isAway ? Trouble.Missing : Trouble.None;

    /// <summary>Gives the first three stages the layout, the first one also gimmicks.</summary>
    private protected void Lay(FieldData[] layout, params GimmickType[] gimmicks)
    {
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll(Enumerable.Range(1, 3).Select(id => Stage(id) with
            {
                Pattern = 1, UseTile = layout.Length / 2, AddTile = 1, PuzzleLimitTime = 60, PuzzleMaxLimitTime = 90
            }))
            .ReplaceAll(gimmicks.Select(gimmick => new GimmickMaster { StageId = 1, GimmickId = (int)gimmick, GimmickType = (int)gimmick, Param = 1 }))
            .ReplaceAll(Enumerable.Range(1, 3).Select(id => new FieldSettingMaster { StageId = id, GroupId = 1, Weight = 1 }))
            .ReplaceAll(Enumerable.Range(1, 15).Select(id => new FoodMaster { FoodId = id, GroupId = 1 }))
            .ReplaceAll([new SceneMaster { SceneId = "1", Name = "Splash" }, new() { SceneId = "2", Name = "Title" }, new() { SceneId = "4", Name = "Home" },
                new() { SceneId = "5", Name = "Puzzle" }])
            .ReplaceAll(Constants.Select(pair => new UserDefineMaster { DefineKey = pair.Key, Value = pair.Value }))
            .Build());
        Serve("Puzzle/StageData/Stage_1_asset", layout);
        Serve("Puzzle/StageData/Stage_AddBase_asset", Apart(8));
        host.Files[AssetManager.Settings.CatalogFileName] = host.Catalog;
        AssetManager.Instance.Initialize(() => new Progress(), host.Address, 1);
        Driver.Finish(AssetManager.GetAssetManager().UpdateVersion("1"));
    }

    /// <summary>Taps a tile; fails where a player could not.</summary>
    private protected void Tap(Tile tile)
    {
        var node = Field.Display(tile).Node;
        var place = Field.Node.Scene.Camera.ToScreen(node.WorldPosition);
        Assert.Same(node, Input.Hits(place).First().Node);
        Driver.Tap(place);
    }

    private protected void TakePair()
    {
        var pair = Board.FindPair()!.Value;
        Tap(pair.Tile1);
        Tap(pair.Tile2);
    }

    /// <summary>Takes pairs until one of them has called a gimmick.</summary>
    private protected void CallGimmick()
    {
        for (var pairs = Board.RemainingCount / 2; pairs > 0 && IsOpen; pairs--) TakePair();
        Assert.False(IsOpen);
    }

    private protected void TakeAll()
    {
        for (var pairs = Board.RemainingCount / 2; pairs > 0; pairs--) TakePair();
    }

    public override void Dispose()
    {
        base.Dispose();
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    void Serve(string path, FieldData[] layout) =>
        host.Add(path, true, JsonSerializer.SerializeToUtf8Bytes(new FieldInfo(layout), AssetJson.Options));

    static readonly Dictionary<string, string> Constants = new()
    {
        ["PUZZLE_TIME_RECOVER"] = "100", ["PUZZLE_CLOG_TIME"] = "10", ["PUZZLE_COMBO_TIME"] = "5", ["PUZZLE_COMBO_FEVER_TIME"] = "10",
        ["PUZZLE_COMBO_FEVER_START"] = "10", ["PUZZLE_STANDARD_SCORE"] = "10", ["PUZZLE_COMBO_SCORE_RATE"] = "100",
        ["PUZZLE_FEVERCOMBO_SCORE_RATE"] = "100", ["PUZZLE_REMAINING_TIME_SCORE"] = "100", ["GIMMICK_SCORE_MULTIPLIER"] = "10",
        ["GIMMICK_BASE_SCORE_LINE"] = "500", ["GIMMICK_BASE_SCORE_BELTCONVEYOR"] = "400", ["GIMMICK_BASE_SCORE_PELLOWIND"] = "300"
    };
}
