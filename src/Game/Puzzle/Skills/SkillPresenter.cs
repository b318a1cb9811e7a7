namespace Game;

/// <summary>Lets the player use the boosters and the partner's skill, and stages each use.</summary>
public sealed class SkillPresenter : Component
{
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
    PuzzleModel model = null!;
    PuzzleSteps steps = null!;
    bool isTrial;

    /// <summary>The tiles that a skill has taken off the board.</summary>
    public Observable<IReadOnlyList<Tile>> Taken => taken;

    /// <param name="isTrial">The boosters cost nothing.</param>
    internal async Task Initialize(PuzzlePlay play, PuzzleSteps steps, PuzzlePartnerData partnerData, IReadOnlyList<SkillData> skills, bool isTrial)
    {
        (model, this.steps, this.isTrial) = (play.Model, steps, isTrial);
        skillManager.Initialize(play, skills);
        await skillCall.Initialize(partnerData);
        for (var i = 0; i < skills.Count; i++) await Show(i, skills[i], partnerData.CharacterId);
        puzzleView.ButtonSubject.Subscribe(index => Use(index).Forget()).AddTo(this);
        model.SkillCount.Subscribe(_ => UpdateGauge()).AddTo(this);
        model.SkillCount.Select(_ => model.IsUseCharacterSkill).DistinctUntilChanged().Where(isFull => isFull).Subscribe(_ => OnFull()).AddTo(this);
        model.IsComboFever.Skip(1).Subscribe(_ => UpdateGauge()).AddTo(this);
        model.IsLastingSkill.Skip(1).Where(isRunning => !isRunning).Subscribe(_ => EndLasting()).AddTo(this);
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
        var isOpen = model.State.CurrentValue == GameState.None && !model.IsHeld.CurrentValue
            && !model.IsComboFever.CurrentValue && !skillManager.IsHintUse;
        puzzleView.SkillGauge.SetEnabled(
            isOpen && model.IsUseCharacterSkill && !model.IsLastingSkill.CurrentValue && skillManager.IsUseSkillItem(skillManager.SkillDataList.Count - 1));
        for (var i = 0; i < puzzleView.SkillButtons.Count; i++)
            puzzleView.SkillButtons[i].SetEnabled(isOpen && skillManager.IsUseSkillItem(i));
    }

    async Task Show(int index, SkillData skill, int characterId)
    {
        if (skill.IsCharacterSkill)
        {
            puzzleView.SkillGauge.SetSkill(skill.SkillMaster.SkillName, await AssetDataLoad.LoadCharacterFaceIcon(characterId).OrNothing());
            puzzleView.SetSkillButton(index);
        }
        else puzzleView.SetItemButton(index, await AssetDataLoad.LoadSkillIcon(skill.SkillId).OrNothing(), skill);
    }

    async Task Use(int index)
    {
        var skill = skillManager.SkillDataList[index];
        if (model.IsComboFever.CurrentValue || model.IsHeld.CurrentValue || model.State.CurrentValue != GameState.None) return;
        if (skill.IsCharacterSkill && !model.IsUseCharacterSkill) return;
        if (skillManager.Standby(index) is not { } pick) return;
        await steps.Stage(() => Play(index, skill, pick));
    }

    async Task Play(int index, SkillData skill, SkillPick pick)
    {
        if (!skill.IsCharacterSkill && !await Unpack(index, skill)) return;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SKILL);
        skillFrame.Run(skill.Type);
        if (skill.IsCharacterSkill) await CallPartner(skill);
        model.SetSkillUseType(skill);
        if (skill.IsCharacterSkill && !pick.IsPlayerSelect) SoundManager.Instance.PlaySE(SkillLook.VoiceOf(skill.Type));
        await clockSkill.Run(skill.Type);
        if (pick.IsPlayerSelect) tapInduction.Run(skill.Type);
        var removed = await skillManager.Play(skill, pick);
        skillBonus.Show(skill.Type, model.SkillValue);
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
        await skillCall.Run(skill);
    }

    /// <summary>A booster leaves its basket at once, and acts if the server agrees meanwhile.</summary>
    async Task<bool> Unpack(int index, SkillData skill)
    {
        model.ResetSkill();
        var button = puzzleView.SkillButtons[index];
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
        if (!model.IsComboFever.CurrentValue) partner.Play(PartnerAction.Fun);
    }

    void UpdateGauge()
    {
        var points = skillManager.SkillDataList.LastOrDefault() is { IsCharacterSkill: true } skill ? skill.SkillMaster.GauseAddPoint : 0;
        puzzleView.SkillGauge.DrawSkillGauge(
            model.SkillCount.CurrentValue, model.SkillCountMax, points, model.IsLastingSkill.CurrentValue, model.IsComboFever.CurrentValue);
        UpdateButtons();
    }
}
