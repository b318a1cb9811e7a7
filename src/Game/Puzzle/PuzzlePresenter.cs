namespace Game;

/// <summary>Joins rules, board and everything around them: answers taps, stages what follows, and ends the play.</summary>
public sealed class PuzzlePresenter : Component, IGimmickStage
{
    [Wired] PuzzleView puzzleView = null!;
    [Wired] FieldManager fieldManager = null!;
    [Wired] SkillManager skillManager = null!;
    [Wired] GimmickManager gimmickManager = null!;
    [Wired] PuzzlePartner partner = null!;
    [Wired] TileAcquisitionPerformer tileAcquisition = null!;
    [Wired] PuzzleStartPerformer puzzleStart = null!;
    [Wired] PuzzleStalematePerformer puzzleStalemate = null!;
    [Wired] ComboFeverPerformer comboFever = null!;
    [Wired] SkillBonusView skillBonus = null!;
    [Wired] EndlessRefreshPerformer endlessRefresh = null!;
    [Wired] PuzzleEnding ending = null!;

    SkillPresenter skills = null!;
    PuzzleTutorial tutorial = null!;
    PuzzlePlay play = null!;
    PuzzleSteps steps = null!;
    IDisposable loading = null!;
    bool isPauseAsked, isTrial, isExplaining;

    PuzzleModel Model => play.Model;
    Board Board => play.Board;

    protected override void OnCreate()
    {
        puzzleView.MenuButton.OnClick(AskInPause);
        puzzleView.MenuButton.Interactable = false;
    }

    /// <summary>Binds the parts of the scene to a dealt play. It stands still until <see cref="GameStart"/>.</summary>
    public async Task Initialize(PuzzlePlay play, PuzzlePartnerData partnerData, IReadOnlyList<SkillData> skillData, PuzzleStageData data)
    {
        (this.play, isTrial) = (play, data.Trial is not null);
        steps = new(Model, this);
        loading = Model.Hold(Gone);
        puzzleView.SetCountry(play.Stage.CountryId);
        await fieldManager.Initialize(play.Board, play.Foods);
        gimmickManager.Initialize(play);
        (skills, tutorial) = (Get<SkillPresenter>()!, Get<PuzzleTutorial>()!);
        await Task.WhenAll(
            partner.Initialize(partnerData), skills.Initialize(play, steps, partnerData, skillData, isTrial));
        MakeRoom();
        if (play.Stage.IsEndlessMode) await endlessRefresh.Initialize(PuzzleEnding.TokenId(data), partnerData);
        ending.Initialize(play, data, partner, Continue);
        Subscribe();
        puzzleView.ManualUpdate(Model);
    }

    /// <summary>Explains what is new, plays the cut-in and opens the play.</summary>
    public async Task GameStart()
    {
        await Explain();
        fieldManager.SpringUp();
        await puzzleStart.Run();
        loading.Dispose();
        tutorial.Begin(Model);
    }

    /// <summary>Small boards come closer; a queue takes the place between board and boosters.</summary>
    void MakeRoom()
    {
        fieldManager.Approach(needsTable: play.Gimmicks.List.Any(gimmick => gimmick is not GimmickPelloWindTile));
        partner.StepBack(Board.WaitingCount > 0);
        puzzleView.SkillGauge.JoinBoosters(Board.WaitingCount > 0);
    }

    public void ManualUpdate(float deltaTime)
    {
        Model.ManualUpdate(deltaTime);
        puzzleView.ManualUpdate(Model);
    }

    /// <summary>
    /// Opens the pause over a running play; a staged step is waited for. An explanation waits for its reader by itself. From the tutorial no
    /// way leads out, not even before it speaks.
    /// </summary>
    /// <returns>Whether it opens at once.</returns>
    public bool Pause()
    {
        if (isExplaining || UserDataCache.Instance.IsTutorial) return false;
        isPauseAsked = Model.IsHeld.CurrentValue;
        if (Model.State.CurrentValue != GameState.None || isPauseAsked || Model.IsPause) return false;
        AskInPause().Forget();
        return true;
    }

    async Task AskInPause()
    {
        SetPause(true);
        if (await PuzzlePauseDialog.Ask(ending.StartAnew)) await SceneCustomBase.Go(SceneName.HOME);
        SetPause(false);
    }

    void Subscribe()
    {
        fieldManager.Tapped = OnSelectTile;
        Model.SelectedTile.Pairwise().Subscribe(change => ShowSelection(change.Previous, change.Current)).AddTo(this);
        Model.DropTilesSubject.Subscribe(pair => TilesTaken([pair.Tile1, pair.Tile2], bySkill: false)).AddTo(this);
        skills.Taken.Subscribe(tiles => TilesTaken(tiles, bySkill: true)).AddTo(this);
        Model.ComboCount.Subscribe(puzzleView.ComboCount).AddTo(this);
        Model.Score.Subscribe(puzzleView.ScoreUpdate).AddTo(this);
        Model.IsComboFever.Skip(1).Subscribe(OnFever).AddTo(this);
        Model.IsLessTime.Subscribe(OnLessTime).AddTo(this);
        Model.IsGameOver.Skip(1).Subscribe(puzzleStalemate.Show).AddTo(this);
        Model.GameOverTime.Subscribe(puzzleStalemate.Beat).AddTo(this);
        Model.IsHeld.Subscribe(OnHeld).AddTo(this);
        Model.State.Skip(1).Subscribe(OnState).AddTo(this);
    }

    void OnSelectTile(TileDisplay display)
    {
        if (tutorial.IsGuarded || skills.Choose(display)) return;
        var result = Model.SelectTile(display.Tile);
        if (result == TapResult.Refused) fieldManager.ShakeRoundTile(display);
        else if (result != TapResult.Ignored) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SELECT);
        if (result == TapResult.ForSkill) skills.TakeWithPartner(display);
    }

    void ShowSelection(Tile? previous, Tile? current)
    {
        if (previous is { Acquired: false }) fieldManager.Display(previous).SelectTile(false);
        if (current is not null) fieldManager.Display(current).SelectTile(true);
    }

    /// <summary>Shows what follows when tiles have left the board.</summary>
    void TilesTaken(IReadOnlyList<Tile> tiles, bool bySkill)
    {
        if (!bySkill) skillBonus.Beat();
        var stock = play.Follow(tiles, bySkill);
        foreach (var pair in tiles.OrderBy(tile => tile.TileID).Chunk(2)) Acquire(pair);
        fieldManager.AddTiles(stock, gimmickManager.Source);
        fieldManager.SortTileColor();
        gimmickManager.ViewUpdate();
        if (play.IsGimmickDue) steps.Stage(PlayGimmicks).Forget();
        else Model.PuzzleStateCheck();
        skillManager.DropAction();
        UpdateButtons();
    }

    void Acquire(Tile[] pair)
    {
        var displays = Array.ConvertAll(pair, fieldManager.Display);
        foreach (var display in displays) display.AcquireTile();
        if (displays.Length == 2)
            tileAcquisition.Run(displays[0], displays[1], Model.ComboCount.CurrentValue, () => Array.ForEach(pair, fieldManager.Return));
        else fieldManager.Return(pair[0]);
    }

    async Task PlayGimmicks()
    {
        partner.Play(PartnerAction.Gimmick);
        await play.PlayGimmicks(this);
        skillManager.DropAction();
    }

    Task IGimmickStage.Show(GimmickBase gimmick, Func<IReadOnlyList<Tile>> act) => gimmickManager.Show(gimmick, act);

    Task IGimmickStage.ShowScore(int score)
    {
        partner.Play(PartnerAction.Fun);
        return gimmickManager.ShowScore(score);
    }

    void OnFever(bool isActive)
    {
        if (isActive) play.Task.SetValue(TaskType.UseFever);
        puzzleView.ComboFeverActive(isActive);
        comboFever.Show(isActive);
        partner.Play(isActive ? PartnerAction.Fever : PartnerAction.Idle);
        if (isActive) SoundManager.Instance.PlayBGM(BgmName.BGM_PUZZLE_FEVER_10000003, isLoop: false, fade: false);
        else EndFeverMusic().Forget();
    }

    /// <summary>The puzzle's own music comes back a second later, if the play still runs then; after a pause, with the play.</summary>
    async Task EndFeverMusic()
    {
        await Wait.RealSeconds(1);
        await Wait.Until(() => !Model.IsPause);
        if (Model.State.CurrentValue is GameState.None or GameState.NextStage && !Model.IsComboFever.CurrentValue) PlayMusic();
    }

    /// <summary>The music always runs at the speed of the clock.</summary>
    public void PlayMusic(bool fade = false) =>
        SoundManager.Instance.PlayBGM(BgmName.DOREK_AND_MAVI, fade: fade, pitch: Model.IsLessTime.CurrentValue ? 2 : 1);

    void OnLessTime(bool isLess)
    {
        puzzleView.SetLessTime(isLess);
        partner.SetHurry(isLess);
        if (!Model.IsComboFever.CurrentValue) SoundManager.Instance.PitchBGM(isLess ? 2 : 1);
    }

    /// <summary>The last hold has ended with the board's judgement: a fever no longer counts for it, and a pause asked for meanwhile opens.</summary>
    void OnHeld(bool isHeld)
    {
        UpdateButtons();
        if (isHeld) return;
        Model.SetHoldFeverClear(false);
        if (isPauseAsked) Pause();
    }

    void OnState(GameState state)
    {
        UpdateButtons();
        if (state == GameState.NextStage) steps.Stage(PlayNextStage).Forget();
        else if (state != GameState.None) ending.End(state, tileAcquisition.Rest()).Forget();
    }

    /// <summary>The cut-in covers the table while the next board is laid.</summary>
    async Task PlayNextStage()
    {
        await endlessRefresh.Run(play.Run.GetClearRecoverTime(), play.Run.GetTokenDifference());
        fieldManager.Clear();
        play.NextBoard();
        fieldManager.CreateTile(Board.Remaining);
        gimmickManager.Initialize(play);
        MakeRoom();
        fieldManager.SpringUp();
        await endlessRefresh.EndPerformer();
        await Explain();
    }

    /// <summary>What the player meets for the first time on this board is explained before the clock runs. A trial is for those who know the game.</summary>
    async Task Explain()
    {
        if (isTrial) return;
        isExplaining = true;
        foreach (var gimmick in play.Run.Current.Gimmicks)
            if (((GimmickType)gimmick.GimmickType).GetSubTutorialName() is { } name) await SubTutorialManager.Show(name);
        isExplaining = false;
    }

    /// <summary>The player has bought off the end. A board without a pair is dealt anew.</summary>
    void Continue(bool isDeadLock)
    {
        Model.Reset(isDeadLock);
        PlayMusic(fade: true);
        if (isDeadLock || Board.FindPair() is null) steps.Stage(skillManager.Shuffle).Forget();
    }

    void SetPause(bool isPause)
    {
        Model.IsPause = isPause;
        fieldManager.SetActiveLayer(!isPause);
        partner.Pause(isPause);
        if (isPause)
        {
            SoundManager.Instance.PauseSE(SoundManager.SUB1_SE_CHANNEL);
            SoundManager.Instance.PauseBGM();
            return;
        }
        SoundManager.Instance.ResumeSE(SoundManager.SUB1_SE_CHANNEL);
        SoundManager.Instance.ResumeBGM();
    }

    void UpdateButtons()
    {
        puzzleView.MenuButton.Interactable = !UserDataCache.Instance.IsTutorial && Model.State.CurrentValue == GameState.None && !Model.IsHeld.CurrentValue;
        skills.UpdateButtons();
    }
}
