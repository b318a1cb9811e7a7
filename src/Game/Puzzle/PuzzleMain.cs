namespace Game;

/// <summary>Plays one stage: reads which, deals it, and hands it to the presenter.</summary>
public sealed class PuzzleMain : SceneCustomBase
{
    [Wired] PuzzlePresenter puzzlePresenter = null!;

    PuzzlePlay? play;
    string? missingRow;

    /// <summary>Null until a play has begun.</summary>
    internal PuzzlePlayOptions? Options { get; private set; }

    protected override async Task Loading()
    {
        var data = Args as PuzzleStageData ?? new(PuzzleGameType.Normal);
        var stageId = PlayedStage.Read(data.PuzzleType);
        if (PuzzleStage.Read(DatabaseManager.Instance.Current, data.PuzzleType, stageId, data.EventId) is not { } stage)
        {
            Log.Error($"There is no {data.PuzzleType} stage {stageId}.");
            return;
        }

        var partner = PuzzlePartnerData.Of(data.Trial?.CharacterId ?? UserDataCache.Instance.UserData.SuUserParam!.CharacterId);
        var skills = SkillManager.OwnedItems(data.Trial?.Items).ToList();
        var characterSkill = SkillManager.CharacterSkill(partner.CharacterId);
        if (characterSkill is not null) skills.Add(characterSkill);
        TellUnknown(stage, skills);

        var sounds = SoundManager.Instance.LoadSE(PuzzleSounds.All);
        var (layouts, addLayout) = await LoadLayouts(stage);
        try
        {
            play = new(DatabaseManager.Instance.Current, stage, layouts, addLayout, new((uint)Loop.Random.Next()), characterSkill?.SkillMaster);
        }
        catch (KeyNotFoundException error)
        {
            Log.Error(missingRow = error.Message);
            return;
        }
        await puzzlePresenter.Initialize(play, partner, skills, data);
        await sounds;
    }

    protected override void Initialize()
    {
        SoundManager.Instance.StopBGM();
        if (play is null)
        {
            TellMissing().Forget();
            return;
        }
        puzzlePresenter.PlayMusic(fade: true);
        OrToTitle(puzzlePresenter.GameStart()).Forget();
        DebugPanel.Add(Options = new(play));
        DebugOptions.Current.OnSkillMaxSubject.Subscribe(_ => play.Model.FillSkillGauge()).AddTo(this);
    }

    protected override void Destroy()
    {
        if (Options is not null) DebugPanel.Remove(Options);
    }

    protected override void ManualUpdate(float deltaTime)
    {
        if (IsInitialize && play is not null) puzzlePresenter.ManualUpdate(deltaTime);
    }

    protected override void OnAndroidBackKeyCustom()
    {
        if (Pause()) SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
    }

    protected override void OnFocusLost() => Pause();

    protected override void OnPause(bool paused)
    {
        if (paused) Pause();
    }

    bool Pause() => play is not null && puzzlePresenter.Pause();

    /// <summary>Without its constants the game works nowhere: the title loads them anew.</summary>
    async Task TellMissing()
    {
        await DialogManager.Instance.ShowCommonDialog("ステージエラー", missingRow ?? "このステージは今遊べません。");
        await Go(missingRow is null ? SceneName.HOME : SceneName.TITLE);
    }

    /// <summary>Newer data may name kinds that this program does not know. The play runs without them.</summary>
    static void TellUnknown(PuzzleStage stage, IEnumerable<SkillData> skills)
    {
        var gimmicks = stage.Boards.SelectMany(board => board.Gimmicks).Select(row => row.GimmickType).Where(type => !Enum.IsDefined((GimmickType)type));
        foreach (var type in gimmicks.Distinct()) Log.Warning($"Gimmicks of kind {type} are unknown and left out.");
        foreach (var skill in skills.Where(skill => SkillEffect.Of(skill.Type) is null)) Log.Warning($"Skill {skill.SkillId} is of the unknown kind {(int)skill.Type}.");
    }

    internal static async Task<(Dictionary<int, FieldInfo> Layouts, FieldInfo AddLayout)> LoadLayouts(PuzzleStage stage)
    {
        var addLayout = AssetDataLoad.LoadAddStage();
        int[] patterns = [.. stage.Boards.Select(board => board.Pattern).Distinct()];
        var layouts = await Task.WhenAll(patterns.Select(AssetDataLoad.LoadStage));
        return (patterns.Zip(layouts).ToDictionary(pair => pair.First, pair => pair.Second!), (await addLayout)!);
    }
}
