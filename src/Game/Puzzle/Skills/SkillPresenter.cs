namespace Game;

/// <summary>Lets the player use the boosters and the partner's skill, and stages each use.</summary>
public sealed class SkillPresenter : Component
{
    const string Running = "スキル発動中！";

    [Wired] PuzzleView puzzleView = null!;
    [Wired] FieldManager fieldManager = null!;
    [Wired] SkillManager skillManager = null!;
    [Wired] GimmickManager gimmickManager = null!;
    [Wired] PuzzlePartner partner = null!;
    [Wired] SkillPerformer skillFrame = null!;
    [Wired] SkillCallPerformer skillCall = null!;
    [Wired] SkillBonusView skillBonus = null!;
    [Wired] TapInductionPerformer tapInduction = null!;
    [Wired] ItemEffectPerformer itemEffect = null!;
    [Wired] ClockSkillPerformer clockSkill = null!;

    readonly Subject<IReadOnlyList<Tile>> taken = new();
    readonly List<(SkillData Skill, SkillButtonView Button)> boosters = [];
    PuzzlePlay play = null!;
    PuzzleSteps steps = null!;
    SkillData? partnerSkill;
    bool isTrial;

    /// <summary>The tiles that a skill has taken off the board.</summary>
    public Observable<IReadOnlyList<Tile>> Taken => taken;

    PuzzleModel Model => play.Model;
    bool IsOpen => Model.State.CurrentValue == GameState.None && !Model.IsHeld.CurrentValue && !Model.IsComboFever.CurrentValue;

    /// <param name="isTrial">The boosters cost nothing.</param>
    internal async Task Initialize(PuzzlePlay play, PuzzleSteps steps, PuzzlePartnerData partnerData, IReadOnlyList<SkillData> skills, bool isTrial)
    {
        (this.play, this.steps, this.isTrial) = (play, steps, isTrial);
        skillManager.Initialize(play);
        await skillCall.Initialize(partnerData);
        foreach (var skill in skills)
            if (skill.IsCharacterSkill)
            {
                partnerSkill = skill;
                puzzleView.SkillGauge.SetSkill(
                    skill.SkillMaster.SkillName, await AssetDataLoad.LoadCharacterFaceIcon(partnerData.CharacterId).OrNothing(), UsePartner);
            }
            else boosters.Add((skill, puzzleView.AddBooster(await AssetDataLoad.LoadSkillIcon(skill.SkillId).OrNothing(), skill, button => Use(skill, button))));
        Model.SkillCount.Subscribe(_ => UpdateGauge()).AddTo(this);
        Model.SkillCount.Select(_ => Model.IsUseCharacterSkill).DistinctUntilChanged().Where(isFull => isFull).Subscribe(_ => OnFull()).AddTo(this);
        Model.IsComboFever.Skip(1).Subscribe(_ => UpdateGauge()).AddTo(this);
        Model.IsLastingSkill.Skip(1).Where(isRunning => !isRunning).Subscribe(_ => EndLasting()).AddTo(this);
    }

    /// <summary>A tap on a tile; false when no skill waits for the player's choice.</summary>
    public bool Choose(TileDisplay display)
    {
        if (!skillManager.IsPlayerSelect) return false;
        if (skillManager.SelectTiles(display)) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SELECT);
        if (!skillManager.IsPlayerSelect) tapInduction.EndPerformer();
        return true;
    }

    /// <summary>A tap while the skill of double taking runs.</summary>
    public void TakeWithPartner(TileDisplay display)
    {
        if (skillManager.SelectAction(display) is { Count: > 0 } pair) taken.OnNext(pair);
    }

    /// <summary>Lets the player press what can act on the board as it lies.</summary>
    public void UpdateButtons()
    {
        skillManager.EndHint();
        var isOpen = IsOpen && !skillManager.IsHintUse;
        var canAct = partnerSkill is not null && play.Prepare(partnerSkill) is not null;
        puzzleView.SkillGauge.SetEnabled(isOpen && canAct && Model.IsUseCharacterSkill && !Model.IsLastingSkill.CurrentValue);
        puzzleView.SkillGauge.SetHint(partnerSkill is null ? "" : Hint(partnerSkill, canAct || play.Board.RemainingCount == 0));
        foreach (var (skill, button) in boosters) button.SetEnabled(isOpen && play.Prepare(skill) is not null);
    }

    /// <summary>What the partner's skill waits for.</summary>
    string Hint(SkillData skill, bool canAct)
    {
        if (Model.SkillCountMax == 0) return "";
        if (Model.IsLastingSkill.CurrentValue) return Running;
        if (!Model.IsUseCharacterSkill)
            return $"あと{(int)MathF.Ceiling((Model.SkillCountMax - Model.SkillCount.CurrentValue) / (float)Math.Max(1, skill.SkillMaster.GaugeAddPoint))}ペアで使えるよ";
        if (Model.IsComboFever.CurrentValue) return "フィーバーのあとで使えるよ";
        if (skillManager.IsHintUse) return "ヒントのペアをとってね";
        return canAct ? "タップして使えるよ！" : skill.Type == SkillType.Undo ? "ペアをとると使えるよ" : "いまは使えないみたい";
    }

    Task UsePartner() => Model.IsUseCharacterSkill ? Use(partnerSkill!, null) : Task.CompletedTask;

    /// <param name="booster">Its button; null for the partner's skill.</param>
    async Task Use(SkillData skill, SkillButtonView? booster)
    {
        if (IsOpen && play.Prepare(skill) is { } pick) await steps.Stage(() => Play(skill, pick, booster));
    }

    async Task Play(SkillData skill, SkillPick pick, SkillButtonView? booster)
    {
        if (booster is not null && !await Unpack(skill, booster)) return;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SKILL);
        skillFrame.Run(skill.Type);
        if (skill.IsCharacterSkill) await CallPartner(skill);
        Model.SetSkillUseType(skill);
        if (skill.IsCharacterSkill && !pick.IsPlayerSelect) SoundManager.Instance.PlaySE(SkillLook.VoiceOf(skill.Type));
        await clockSkill.Run(skill.Type);
        if (pick.IsPlayerSelect) tapInduction.Run(skill.Type);
        var removed = await skillManager.Play(skill, pick);
        skillBonus.Show(skill.Type, Model.SkillValue);
        if (removed.Count > 0) taken.OnNext(removed);
        else gimmickManager.ViewUpdate();
        if (skill.UseType != SkillUseType.Lasting) skillFrame.EndPerformer();
        fieldManager.SortTileColor();
        UpdateGauge();
    }

    async Task CallPartner(SkillData skill)
    {
        partner.Play(PartnerAction.Skill, skill.AnimationLoop);
        puzzleView.SkillGauge.Spend();
        puzzleView.SkillGauge.SetHint(Running);
        await skillCall.Run(skill);
    }

    /// <summary>A booster leaves its basket at once, and acts if the server agrees meanwhile.</summary>
    async Task<bool> Unpack(SkillData skill, SkillButtonView button)
    {
        Model.ResetSkill();
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ITEMICON);
        itemEffect.Run(button.ItemImage.Sprite, skill.SkillCount, skill.SkillCount - 1);
        var spending = Spend(skill);
        await Wait.Seconds(0.5f);
        if (!await spending) return false;
        button.UpdateSkillCount(skill.SkillCount);
        return true;
    }

    /// <summary>A booster is spent when the server has agreed.</summary>
    async Task<bool> Spend(SkillData skill)
    {
        if (!isTrial && await this.Send(new PuzzleGameItemRequest { ItemId = skill.SkillId }) is null) return false;
        skill.SubSkillCount();
        return true;
    }

    void EndLasting()
    {
        SoundManager.Instance.PlaySE(SeName.SE_SKILL_END);
        skillManager.EndAllPerformer();
        skillBonus.Hide();
        skillFrame.EndPerformer();
        partner.Play(PartnerAction.Idle);
        UpdateGauge();
    }

    void OnFull()
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SKILL_MAX);
        if (!Model.IsComboFever.CurrentValue) partner.Play(PartnerAction.Fun);
    }

    void UpdateGauge()
    {
        puzzleView.SkillGauge.DrawSkillGauge(Model.SkillCountMax > 0 ? Math.Min(1, Model.SkillCount.CurrentValue / (float)Model.SkillCountMax) : 0);
        UpdateButtons();
    }
}
