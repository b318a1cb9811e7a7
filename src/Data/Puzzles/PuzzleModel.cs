using R3;

namespace Data;

/// <summary>The rules of one play: clock, combo, fever, score, skill gauge, and when it is won or lost.</summary>
public sealed class PuzzleModel
{
    /// <summary>So long the player is told that no pair is free before the count begins, and so long its last number stands.</summary>
    const float Announcement = 3.4f, LastBeat = 0.6f;

    readonly ReactiveProperty<GameState> state = new(GameState.None);
    readonly ReactiveProperty<int> comboCount = new(0);
    readonly ReactiveProperty<bool> isLessTime = new(false);
    readonly ReactiveProperty<bool> isComboFever = new(false);
    readonly ReactiveProperty<int> score = new(0);
    readonly ReactiveProperty<bool> isLastingSkill = new(false);
    readonly ReactiveProperty<int> skillCount = new(0);
    readonly ReactiveProperty<bool> isGameOver = new(false);
    readonly ReactiveProperty<int> gameOverTime = new(-1);
    readonly ReactiveProperty<Tile?> selectedTile = new(null);
    readonly ReactiveProperty<bool> isHeld = new(false);
    readonly Subject<PairData> dropTilesSubject = new();

    readonly PuzzleRules rules;
    readonly SkillMaster? characterSkill;
    readonly bool isEndlessMode;
    float addTime, comboTime, comboFeverTime, clogTime, skillTime, skillTimeMax;
    int comboFeverStartCount, feverComboCount, holds;
    bool isClockAfterFever, isHoldFeverFlag;

    public PuzzleModel(Board board, PuzzleRules rules, StageTime time, SkillMaster? characterSkill = null, bool isEndlessMode = false)
    {
        (Board, this.rules, this.characterSkill, this.isEndlessMode) = (board, rules, characterSkill, isEndlessMode);
        (GameTime, GameMaxTime, GameAddMaxTime) = (time.Limit, time.Limit, time.MaxLimit);
        addTime = time.AddTime ?? rules.AddTime;
    }

    public Board Board { get; }
    public SkillValue SkillValue { get; } = new();

    public ReadOnlyReactiveProperty<GameState> State => state;
    public ReadOnlyReactiveProperty<int> ComboCount => comboCount;
    public ReadOnlyReactiveProperty<bool> IsLessTime => isLessTime;
    public ReadOnlyReactiveProperty<bool> IsComboFever => isComboFever;

    /// <summary>The score without the bonus for time left.</summary>
    public ReadOnlyReactiveProperty<int> Score => score;

    public ReadOnlyReactiveProperty<bool> IsLastingSkill => isLastingSkill;
    public ReadOnlyReactiveProperty<int> SkillCount => skillCount;

    /// <summary>No pair is free.</summary>
    public ReadOnlyReactiveProperty<bool> IsGameOver => isGameOver;

    /// <summary>Counts down on a board without a free pair; -1 until the count begins.</summary>
    public ReadOnlyReactiveProperty<int> GameOverTime => gameOverTime;

    public ReadOnlyReactiveProperty<Tile?> SelectedTile => selectedTile;

    /// <summary>Each pair that the player takes.</summary>
    public Observable<PairData> DropTilesSubject => dropTilesSubject;

    public float GameTime { get; private set; }
    public float GameMaxTime { get; }
    public float GameAddMaxTime { get; }

    /// <summary>Seconds won by clearing the present board of a run.</summary>
    public int ClearRecoverTime { get; set; }

    public int SkillCountMax => characterSkill?.GaugeMaxCount ?? 0;
    public bool IsUseCharacterSkill => SkillCountMax > 0 && skillCount.Value >= SkillCountMax;

    /// <summary>How much of the time to continue the combo is left, or of the fever that holds it, from 1 to 0.</summary>
    public float ComboTimeShare => 1 - (isComboFever.Value ? comboFeverTime / rules.ComboFeverLimitTime : comboTime / rules.ComboLimitTime);

    public bool IsPause { get; set; }

    /// <summary>Newcomers may take their time: the clock stands.</summary>
    public bool IsTutorial { get; set; }

    /// <summary>A staged step runs: clocks stand, and the board waits for its judgement.</summary>
    public ReadOnlyReactiveProperty<bool> IsHeld => isHeld;

    /// <summary>Holds the play; when the last hold ends while the scene lives, the board is judged and the play goes on.</summary>
    public IDisposable Hold(CancellationToken gone)
    {
        holds++;
        isHeld.Value = true;
        return Disposable.Create(() =>
        {
            if (--holds > 0 || gone.IsCancellationRequested) return;
            PuzzleStateCheck();
            if (holds == 0) isHeld.Value = false;
        });
    }

    public void ManualUpdate(float deltaTime)
    {
        if (state.Value != GameState.None || IsPause) return;
        if (isComboFever.Value && (comboFeverTime += deltaTime) >= rules.ComboFeverLimitTime) EndFever();
        if (holds > 0 || state.Value != GameState.None) return;

        if (!isComboFever.Value && comboCount.Value > 0 && (comboTime += deltaTime) >= rules.ComboLimitTime) EndCombo();
        if (!IsTutorial && !isComboFever.Value && (!isGameOver.Value || isClockAfterFever)) RunClock(deltaTime);
        if (isLastingSkill.Value) RunSkill(deltaTime);
        if (isGameOver.Value) RunCountdown(deltaTime);
        isLessTime.Value = GameTime < PuzzleConst.LESSTIME;
    }

    /// <summary>A tile was tapped.</summary>
    public TapResult SelectTile(Tile tile)
    {
        if (state.Value != GameState.None || holds > 0 || IsPause || tile.Acquired) return TapResult.Ignored;
        ForgetSelection();
        if (!Board.CanTake(tile, isComboFever.Value)) return TapResult.Refused;
        if (SkillValue.IsSkillSelect) return TapResult.ForSkill;
        if (selectedTile.Value is { } first && first != tile && first.TileID == tile.TileID)
        {
            TargetDrop(new(first, tile));
            return TapResult.Paired;
        }
        selectedTile.Value = selectedTile.Value == tile ? null : tile;
        return selectedTile.Value is null ? TapResult.Unselected : TapResult.Selected;
    }

    /// <summary>Scores tiles that a skill removed, by whole pairs.</summary>
    public void SkillScoreCheck(IReadOnlyCollection<Tile> tiles)
    {
        score.Value += tiles.Count / 2 * PairScore();
        comboTime = 0;
    }

    public void SetGimmickScore(int points) => score.Value += points;

    /// <summary>A skill begins.</summary>
    public void SetSkillUseType(SkillData skill)
    {
        if (skill.UseType == SkillUseType.Instant && skill.IsCharacterSkill) skillCount.Value = 0;
        if (skill.UseType != SkillUseType.Lasting) return;
        var isFever = skill.Type == SkillType.ComboFever;
        skillTime = skillTimeMax = isFever ? rules.ComboFeverLimitTime : skill.SkillMaster.Time;
        isLastingSkill.Value = true;
        if (isFever) StartFever();
    }

    /// <summary>Ends a lasting skill.</summary>
    public void ResetSkill()
    {
        if (!isLastingSkill.Value) return;
        (skillCount.Value, skillTime) = (0, 0);
        SkillValue.Reset();
        isLastingSkill.Value = false;
    }

    /// <summary>A fever that runs out while a gimmick plays still counts for the finish.</summary>
    public void SetHoldFeverClear(bool isActive)
    {
        if (state.Value != GameState.GameClear) isHoldFeverFlag = isActive && isComboFever.Value;
    }

    public bool GetFeverClear() => isComboFever.Value || isHoldFeverFlag;

    /// <summary>Judges the board after a change.</summary>
    public void PuzzleStateCheck()
    {
        if (state.Value != GameState.None || holds > 0) return;
        ForgetSelection();
        if (Board.CheckAllTileAcquired())
        {
            isGameOver.Value = false;
            if (isEndlessMode) WinBoard();
            else state.Value = GameState.GameClear;
            return;
        }
        var isStuck = !isComboFever.Value && Board.FindPair() is null;
        if (isStuck && isEndlessMode)
        {
            state.Value = GameState.GameOverDeadLock;
            return;
        }
        if (!isStuck) isClockAfterFever = false;
        if (isStuck && !isGameOver.Value) (clogTime, gameOverTime.Value) = (Announcement + rules.ClogTime + LastBeat, -1);
        isGameOver.Value = isStuck;
        if (isStuck && !Board.IsDeadLockContinue()) CallGameOver();
    }

    public void CallGameOver()
    {
        isGameOver.Value = false;
        state.Value = GameState.GameOverDeadLock;
    }

    /// <summary>The next board of a run stands.</summary>
    public void EndlessNextStage() => state.Value = GameState.None;

    /// <summary>The player goes on after the end. Combo, score, gauge and a lasting skill stay.</summary>
    public void Reset(bool isDeadLock)
    {
        if (!isDeadLock) GameTime = GameMaxTime;
        (feverComboCount, comboFeverTime, isClockAfterFever) = (0, 0, false);
        (isComboFever.Value, isGameOver.Value, IsPause, selectedTile.Value) = (false, false, false, null);
        isLessTime.Value = GameTime < PuzzleConst.LESSTIME;
        state.Value = GameState.None;
    }

    /// <summary>Moves the clock, within its limits.</summary>
    public void AddTime(float seconds) => GameTime = Math.Clamp(GameTime + seconds, 0.5f, GameAddMaxTime);

    public void FillSkillGauge() => skillCount.Value = SkillCountMax;

    public int GetResultScore() => score.Value + Math.Max(0, (int)(MathF.Floor(GameTime) * rules.RemainingScore));

    void TargetDrop(PairData pair)
    {
        Board.AddHistory(pair);
        Board.Take(pair.Tile1, pair.Tile2);
        selectedTile.Value = null;
        ScoreCheck();
        if (!isLastingSkill.Value && skillCount.Value < SkillCountMax && characterSkill is { } skill)
            skillCount.Value += skill.GaugeAddPoint + (int)Math.Ceiling(feverComboCount * skill.FeverRate / 100.0);
        GameTime = Math.Clamp(GameTime + addTime + SkillValue.SkillAddTime, 0, GameAddMaxTime);
        dropTilesSubject.OnNext(pair);
    }

    void ScoreCheck()
    {
        if (isComboFever.Value) feverComboCount++;
        else comboFeverStartCount++;
        comboCount.Value += 1 + SkillValue.SkillAddCombo;
        score.Value += PairScore();
        comboTime = 0;
        if (comboFeverStartCount < rules.ComboFeverStart || isComboFever.Value) return;
        ResetSkill();
        StartFever();
    }

    int PairScore() => rules.PairScore(comboCount.Value, feverComboCount);

    void StartFever()
    {
        (comboFeverStartCount, feverComboCount, comboFeverTime, isClockAfterFever) = (0, 0, 0, false);
        isComboFever.Value = true;
        isGameOver.Value = false;
    }

    void EndFever()
    {
        (feverComboCount, comboFeverTime, isClockAfterFever) = (0, 0, true);
        isComboFever.Value = false;
        ForgetSelection();
        PuzzleStateCheck();
    }

    void EndCombo() => (comboTime, comboFeverStartCount, comboCount.Value) = (0, 0, 0);

    void RunClock(float deltaTime)
    {
        GameTime -= SkillValue.SkillTimeRate * deltaTime;
        if (GameTime > 0) return;
        isGameOver.Value = false;
        state.Value = GameState.GameOverTimeUp;
    }

    void RunSkill(float deltaTime)
    {
        skillTime -= deltaTime;
        if (skillTime <= 0 || skillTimeMax <= 0) ResetSkill();
        else skillCount.Value = (int)(SkillCountMax * (skillTime / skillTimeMax));
    }

    void RunCountdown(float deltaTime)
    {
        clogTime -= deltaTime;
        if (clogTime <= rules.ClogTime + LastBeat) gameOverTime.Value = Math.Max(0, (int)MathF.Ceiling(clogTime - LastBeat));
        if (clogTime <= 0) CallGameOver();
    }

    void WinBoard()
    {
        GameTime = Math.Clamp(GameTime + ClearRecoverTime, 0, GameAddMaxTime);
        ResetSkill();
        (comboFeverStartCount, feverComboCount, comboFeverTime, isClockAfterFever) = (0, 0, 0, false);
        isComboFever.Value = false;
        EndCombo();
        state.Value = GameState.NextStage;
    }

    /// <summary>A chosen tile that has been moved, covered or taken is no longer the first of a pair.</summary>
    void ForgetSelection()
    {
        if (selectedTile.Value is { } tile && !Board.CanTake(tile, isComboFever.Value)) selectedTile.Value = null;
    }
}
