using App;
using Networks;

namespace Puzzles;

/// <summary>Joins rules, board and everything around them: answers taps, stages what follows, and ends the play.</summary>
public sealed class PuzzlePresenter : Component, INetWork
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
    [Wired] SkillPerformer skillFrame = null!;
    [Wired] SkillCallPerformer skillCall = null!;
    [Wired] SkillBonusView skillBonus = null!;
    [Wired] TapInductionPerformer tapInduction = null!;
    [Wired] ItemEffectPerformer itemEffect = null!;
    [Wired] ClockSkillPerformer clockSkill = null!;
    [Wired] EndlessRefreshPerformer endlessRefresh = null!;
    [Wired] PuzzleEnding ending = null!;

    PuzzlePlay play = null!;
    PuzzleSteps steps = null!;
    IDisposable loading = null!;
    bool isTrial, isPauseAsked;

    Component INetWork.GetOwner => this;

    PuzzleModel Model => play.Model;
    Board Board => play.Board;

    /// <summary>Binds the parts of the scene to a dealt play. It stands still until <see cref="GameStart"/>.</summary>
    public async Task Initialize(PuzzlePlay play, PuzzlePartnerData partnerData, IReadOnlyList<SkillData> skills, PuzzleStageData data)
    {
        (this.play, isTrial) = (play, data.Trial is not null);
        steps = new(Model, this);
        loading = Model.Hold(Gone);
        await fieldManager.Initialize(play.Board, play.Foods);
        skillManager.Initialize(play, skills);
        gimmickManager.Initialize(play);
        await Task.WhenAll(partner.Initialize(partnerData), skillCall.Initialize(partnerData));
        MakeRoom();
        for (int i = 0; i < skills.Count; i++) await ShowSkill(i, skills[i], partnerData.CharacterId);
        if (play.Stage.IsEndlessMode) await endlessRefresh.Initialize(PuzzleEnding.TokenId(data));
        ending.Initialize(play, data, Continue);
        Subscribe();
    }

    /// <summary>Plays the cut-in and opens the play.</summary>
    public async Task GameStart()
    {
        fieldManager.SpringUp();
        await puzzleStart.Run();
        loading.Dispose();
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

    /// <summary>Opens the pause over a running play; a staged step is waited for.</summary>
    public void Pause()
    {
        isPauseAsked = Model.IsHeld.CurrentValue;
        if (Model.State.CurrentValue != GameState.None || isPauseAsked || Model.IsPause) return;
        AskInPause().Forget();
    }

    async Task AskInPause()
    {
        SetPause(true);
        if (await PuzzlePauseDialog.Ask(play.Stage)) await SceneCustomBase.Go(SceneName.HOME);
        SetPause(false);
    }

    void Subscribe()
    {
        puzzleView.ButtonSubject.Subscribe(index => PuzzleSkill(index).Forget()).AddTo(this);
        puzzleView.Paused.Subscribe(_ => Pause()).AddTo(this);
        fieldManager.OnSelectTile.Subscribe(OnSelectTile).AddTo(this);
        Model.SelectedTile.Pairwise().Subscribe(change => ShowSelection(change.Previous, change.Current)).AddTo(this);
        Model.DropTilesSubject.Subscribe(pair => TilesTaken([pair.Tile1, pair.Tile2], bySkill: false)).AddTo(this);
        Model.ComboCount.Subscribe(OnCombo).AddTo(this);
        Model.Score.Subscribe(puzzleView.ScoreUpdate).AddTo(this);
        Model.SkillCount.Subscribe(_ => UpdateSkillGauge()).AddTo(this);
        Model.SkillCount.Select(_ => Model.IsUseCharacterSkill).DistinctUntilChanged().Where(isFull => isFull).Subscribe(_ => OnSkillFull()).AddTo(this);
        Model.IsComboFever.Skip(1).Subscribe(OnFever).AddTo(this);
        Model.IsLastingSkill.Skip(1).Where(isRunning => !isRunning).Subscribe(_ => EndLastingSkill()).AddTo(this);
        Model.IsLessTime.Subscribe(OnLessTime).AddTo(this);
        Model.IsGameOver.Skip(1).Subscribe(puzzleStalemate.Show).AddTo(this);
        Model.GameOverTime.Subscribe(puzzleStalemate.Beat).AddTo(this);
        Model.IsHeld.Subscribe(OnHeld).AddTo(this);
        Model.State.Skip(1).Subscribe(OnState).AddTo(this);
    }

    async Task ShowSkill(int index, SkillData skill, int characterId)
    {
        if (skill.IsCharacterSkill)
        {
            puzzleView.SkillGauge.SetSkill(skill.SkillMaster.SkillName, await AssetDataLoad.LoadCharacterFaceIcon(characterId).OrNothing());
            puzzleView.SetSkillButton(index);
            UpdateSkillGauge();
        }
        else puzzleView.SetItemButton(index, await AssetDataLoad.LoadSkillIcon(skill.SkillId).OrNothing(), skill);
    }

    void OnSelectTile(TileDisplay display)
    {
        if (skillManager.IsPlayerSelect)
        {
            if (skillManager.SelectTiles(display)) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SELECT);
            if (!skillManager.IsPlayerSelect) tapInduction.EndPerformer();
            return;
        }
        var result = Model.SelectTile(display.Tile);
        if (result == TapResult.Refused) fieldManager.ShakeRoundTile(display);
        else if (result != TapResult.Ignored) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SELECT);
        if (result != TapResult.ForSkill) return;
        var taken = skillManager.SelectAction(display);
        if (taken.Count > 0) TilesTaken(taken, bySkill: true);
    }

    void ShowSelection(Tile? previous, Tile? current)
    {
        if (previous is { Acquired: false }) fieldManager.Display(previous).SelectTile(false);
        if (current is not null) fieldManager.Display(current).SelectTile(true);
    }

    /// <summary>Everything that follows when tiles have left the board.</summary>
    void TilesTaken(IReadOnlyList<Tile> tiles, bool bySkill)
    {
        if (bySkill) Model.SkillScoreCheck(tiles);
        else skillBonus.Beat();
        foreach (var pair in tiles.OrderBy(tile => tile.TileID).Chunk(2)) Acquire(pair);
        fieldManager.AddTiles(Board.CreateAddStockTile(), gimmickManager.Source);
        fieldManager.SortTileColor();
        var isActive = play.Gimmicks.Check(Board, tiles);
        gimmickManager.ViewUpdate();
        if (isActive) play.Task.SetValue(TaskType.UseGimmick);
        if (isActive && play.Gimmicks.List.Any(gimmick => gimmick.HasAction(Board))) steps.Stage(PlayGimmick).Forget();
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

    async Task PlayGimmick()
    {
        Model.SetHoldFeverClear(true);
        partner.Play(PartnerAction.Gimmick);
        await gimmickManager.Play();
        Board.ResetHistory();
        int score = play.Gimmicks.GetGimmickScore();
        if (score > 0)
        {
            partner.Play(PartnerAction.Fun);
            await gimmickManager.ShowScore(score);
        }
        Model.SetGimmickScore(score);
        skillManager.DropAction();
    }

    async Task PuzzleSkill(int index)
    {
        var skill = skillManager.SkillDataList[index];
        if (Model.IsComboFever.CurrentValue || Model.IsHeld.CurrentValue || Model.State.CurrentValue != GameState.None) return;
        if (skill.IsCharacterSkill && !Model.IsUseCharacterSkill) return;
        if (skillManager.Standby(index) is not { } pick) return;
        await steps.Stage(() => UseSkill(index, skill, pick));
    }

    async Task UseSkill(int index, SkillData skill, SkillPick pick)
    {
        if (!skill.IsCharacterSkill && !await Unpack(index, skill)) return;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SKILL);
        skillFrame.Run(skill.Type);
        if (skill.IsCharacterSkill) await CallPartner(skill);
        Model.SetSkillUseType(skill);
        if (skill.IsCharacterSkill && !pick.IsPlayerSelect) SoundManager.Instance.PlaySE(SkillLook.VoiceOf(skill.Type));
        await clockSkill.Run(skill.Type);
        if (pick.IsPlayerSelect) tapInduction.Run(skill.Type);
        var removed = await skillManager.Play(skill, pick);
        skillBonus.Show(skill.Type, Model.SkillValue);
        if (removed.Count > 0) TilesTaken(removed, bySkill: true);
        if (skill.UseType != SkillUseType.Lasting) skillFrame.EndPerformer();
        fieldManager.SortTileColor();
        UpdateSkillGauge();
    }

    async Task CallPartner(SkillData skill)
    {
        partner.Play(PartnerAction.Skill, skill.AnimationLoop);
        puzzleView.SkillGauge.Spend();
        await skillCall.Run(skill);
    }

    /// <summary>A booster leaves its basket, if the server agrees.</summary>
    async Task<bool> Unpack(int index, SkillData skill)
    {
        Model.ResetSkill();
        if (!await Spend(skill)) return false;
        var button = puzzleView.SkillButtons[index];
        button.UpdateSkillCount(skill.SkillCount);
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ITEMICON);
        itemEffect.Run(button.ItemImage.Sprite, skill.SkillCount + 1, skill.SkillCount);
        await Wait.Seconds(0.5f);
        return true;
    }

    /// <summary>A booster is spent when the server has agreed.</summary>
    async Task<bool> Spend(SkillData skill)
    {
        if (!isTrial)
        {
            var repository = new PuzzleGameItemRepository(this);
            await repository.ApiPuzzleGameItem(skill.SkillId);
            if (repository.IsError()) return false;
        }
        skill.SubSkillCount();
        return true;
    }

    void EndLastingSkill()
    {
        SoundManager.Instance.PlaySE(SeName.SE_SKILL_END);
        skillManager.EndAllPerformer();
        skillBonus.Hide();
        skillFrame.EndPerformer();
        partner.Play(PartnerAction.Idle);
        UpdateSkillGauge();
    }

    void OnCombo(int count)
    {
        puzzleView.ComboCount(count);
        play.Task.SetValue(TaskType.MaxCombo, count);
    }

    void OnSkillFull()
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SKILL_MAX);
        if (!Model.IsComboFever.CurrentValue) partner.Play(PartnerAction.Fun);
    }

    void OnFever(bool isActive)
    {
        if (isActive) play.Task.SetValue(TaskType.UseFever);
        puzzleView.ComboFeverActive(isActive);
        comboFever.Show(isActive);
        partner.Play(isActive ? PartnerAction.Fever : PartnerAction.Idle);
        if (isActive) SoundManager.Instance.PlayBGM(BgmName.BGM_PUZZLE_FEVER_10000003, isLoop: false, fade: false);
        else EndFeverMusic().Forget();
        UpdateSkillGauge();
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

    void UpdateSkillGauge()
    {
        int points = skillManager.SkillDataList.LastOrDefault() is { IsCharacterSkill: true } skill ? skill.SkillMaster.GauseAddPoint : 0;
        puzzleView.SkillGauge.DrawSkillGauge(
            Model.SkillCount.CurrentValue, Model.SkillCountMax, points, Model.IsLastingSkill.CurrentValue, Model.IsComboFever.CurrentValue);
        UpdateButtons();
    }

    void UpdateButtons()
    {
        skillManager.EndHint();
        bool isOpen = Model.State.CurrentValue == GameState.None && !Model.IsHeld.CurrentValue;
        bool isHelpOpen = isOpen && !Model.IsComboFever.CurrentValue && !skillManager.IsHintUse;
        puzzleView.SetMenuEnabled(isOpen);
        puzzleView.SkillGauge.SetEnabled(isHelpOpen && Model.IsUseCharacterSkill && !Model.IsLastingSkill.CurrentValue);
        for (int i = 0; i < puzzleView.SkillButtons.Count; i++)
            puzzleView.SkillButtons[i].SetEnabled(isHelpOpen && skillManager.IsUseSkillItem(i));
    }
}
