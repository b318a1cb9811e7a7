namespace Gallery;

/// <summary>Plays every effect of the puzzle on a freshly dealt board, as often as one likes.</summary>
public sealed class PuzzlePage : Component
{
    [Wired] Text effectText = null!;
    [Wired] Button previousEffectButton = null!;
    [Wired] Button nextEffectButton = null!;
    [Wired] Button againButton = null!;
    [Wired] TapStartPerformer tapStart = null!;
    [Wired] GimmickTrancePerformer gimmickTrance = null!;

    readonly HintWobble hints = new();
    (string Name, Func<Task> Run)[] effects = [];
    Node stage = null!;
    FieldManager board = null!;
    PuzzlePlay play = null!;
    int effect;
    bool isRunning;

    IReadOnlyList<TileDisplay> Tiles => [.. board.TileDisplays];

    protected override void OnCreate()
    {
        stage = Resources.Template<Node>("Puzzle/Play")!.Copy(Node.Scene.Node);
        board = stage.Find<FieldManager>("fieldManager")!;
        effects =
        [
            ("スタート", () => Part<PuzzleStartPerformer>().Run()),
            ("タップを まつ", tapStart.Run),
            ("ペア", TakePair),
            ("とれない", () => OnTile(board.ShakeRoundTile)),
            ("ヒント", () => OnTile(hints.Run)),
            ("シャッフル", Shuffle),
            ("ことりの タイル", TurnIntoBirds),
            ("ことりの むれ", () => Part<PellowindGimmickPerformer>().Carry(Tiles)),
            ("くるま", () => Part<GimmickLineView>().Carry(Tiles)),
            ("ベルト", () => Part<BeltConveyorPerformer>().Carry(Tiles)),
            ("フィーバー", Fever),
            ("ゆらめく ひかり", () => gimmickTrance.Run(isDuringComboFever: false)),
            ("フィーバーの ひかり", () => gimmickTrance.Run(isDuringComboFever: true)),
            ("ペアが ない", Stalemate),
            ("アイテム", () => Show(() => Part<ItemEffectPerformer>().Run(board.GetItemSprite(play.Foods[0]), 3, 2))),
            ("スキル", () => Show(() => Part<SkillPerformer>().Run(SkillType.ComboUp), Part<SkillPerformer>().EndPerformer)),
            ("スキルの よびごえ", CallSkill),
            ("タイルを えらぶ", () => Show(() => Part<TapInductionPerformer>().Run(SkillType.Slide), Part<TapInductionPerformer>().EndPerformer)),
            ("とけいを とめる", () => Part<ClockSkillPerformer>().Run(SkillType.TimeWait)),
            ("とけいを もどす", () => Part<ClockSkillPerformer>().Run(SkillType.ReverseTime)),
            ("ゆっくり", () => Part<ClockSkillPerformer>().Run(SkillType.SlowMotion)),
            ("つぎの ばん", NextBoard),
            ("タイムアップ", Fail),
            ("クリア", () => Clear("clear")),
            ("フィーバー フィニッシュ", () => Clear("feverClear")),
        ];
        previousEffectButton.Clicked.Add(() => Play(effect - 1).Forget());
        nextEffectButton.Clicked.Add(() => Play(effect + 1).Forget());
        againButton.Clicked.Add(() => Play(effect).Forget());
        Play(0).Forget();
    }

    protected override void OnDestroy() => stage.Destroy();

    T Part<T>() where T : class => stage.All<T>().First();

    async Task Play(int index)
    {
        effect = (index + effects.Length) % effects.Length;
        effectText.Value = effects[effect].Name;
        if (isRunning) return;
        isRunning = true;
        int shown;
        do
        {
            shown = effect;
            await Deal();
            await effects[shown].Run();
        }
        while (shown != effect);
        isRunning = false;
    }

    /// <summary>Another partner each time.</summary>
    async Task CallSkill()
    {
        var partners = DatabaseManager.Instance.CharacterMasterTable.All.Where(one => SkillManager.CharacterSkill(one.CharacterId) is not null);
        var partner = partners.RandomElementAt()!.CharacterId;
        var call = Part<SkillCallPerformer>();
        await call.Initialize(PuzzlePartnerData.Of(partner));
        await call.Run(SkillManager.CharacterSkill(partner)!);
    }

    async Task Deal()
    {
        var master = DatabaseManager.Instance.Current;
        var data = PuzzleStage.Read(master, PuzzleGameType.Normal, master.StageMasterTable.All.First().StageId)!;
        var (layouts, addLayout) = await PuzzleMain.LoadLayouts(data);
        hints.Clear();
        board.Clear();
        play = new(master, data, layouts, addLayout, new((uint)Loop.Random.Next()));
        await board.Initialize(play.Board, play.Foods);
        stage.Find<GimmickManager>("gimmickManager")!.Initialize(play);
        board.SpringUp();
        await Wait.Seconds(0.8f);
    }

    async Task Show(Action begin, Action? end = null)
    {
        begin();
        await Wait.Seconds(1.5f);
        end?.Invoke();
    }

    Task OnTile(Action<TileDisplay> run) => Show(() => run(Tiles[^1]));

    async Task TakePair()
    {
        for (var combo = 1; combo <= 3 && play.Board.FindPair() is { } pair; combo++)
        {
            play.Board.Take(pair.Tile1, pair.Tile2);
            var (first, second) = (board.Display(pair.Tile1), board.Display(pair.Tile2));
            first.AcquireTile();
            second.AcquireTile();
            Part<TileAcquisitionPerformer>().Run(first, second, combo, () => { });
            await Wait.Seconds(0.8f);
        }
    }

    async Task Shuffle()
    {
        play.Board.ResetShuffle();
        await Part<TileShufflePerformer>().Run(board);
    }

    async Task TurnIntoBirds()
    {
        if (play.Board.PlacePelloWind() is { } pair)
            await Part<PellowindTilePerformer>().Change([board.Display(pair.Tile1), board.Display(pair.Tile2)],
                board.GetItemSprite(PuzzleConst.PELLOWIND_TILE_ID));
    }

    async Task Fever()
    {
        var (hud, lights) = (Part<PuzzleView>(), Part<ComboFeverPerformer>());
        hud.ComboFeverActive(true);
        lights.Show(true);
        await Wait.Seconds(3);
        hud.ComboFeverActive(false);
        lights.Show(false);
    }

    async Task Stalemate()
    {
        var performer = Part<PuzzleStalematePerformer>();
        performer.Show(true);
        await Wait.Seconds(3.4f);
        for (var count = 10; count >= 7; count--)
        {
            performer.Beat(count);
            await Wait.Seconds(1);
        }
        performer.Show(false);
    }

    async Task NextBoard()
    {
        var performer = Part<EndlessRefreshPerformer>();
        await performer.Run(10, 5);
        await performer.EndPerformer();
    }

    async Task Fail()
    {
        await Part<PuzzleFailPerformer>().Run("タイムアップ…");
        Part<PuzzleFailPerformer>().Reset();
    }

    async Task Clear(string name)
    {
        var performer = stage.Find<PuzzleClearPerformer>(name)!;
        await performer.Run();
        performer.Node.Visible = false;
    }
}
