namespace Game;

/// <summary>The boosters and the partner's skill: which can act now, and on which tiles.</summary>
public sealed class SkillManager : Component
{
    const int CharacterSkillCount = 100;

    [Wired] FieldManager fieldManager = null!;
    [Wired] SkillStage skillStage = null!;

    readonly List<SkillData> skillDataList = [];
    PuzzlePlay play = null!;
    SkillPick? pick;

    /// <summary>The boosters in the order of their buttons, then the partner's skill.</summary>
    public IReadOnlyList<SkillData> SkillDataList => skillDataList;

    /// <summary>A pair is being shown to the player.</summary>
    public bool IsHintUse => play.Board.Tiles.Any(tile => tile.IsHint);

    /// <summary>The player is choosing tiles.</summary>
    public bool IsPlayerSelect => pick is { IsPlayerSelect: true, IsComplete: false };

    public void Initialize(PuzzlePlay play, IEnumerable<SkillData> skills)
    {
        this.play = play;
        skillDataList.AddRange(skills);
    }

    /// <summary>The boosters that exist, with the number the player owns unless another is given.</summary>
    public static IEnumerable<SkillData> OwnedItems(int? count = null)
    {
        var items = UserDataCache.Instance.UserData.SuItem ?? [];
        return from item in DatabaseManager.Instance.ItemMasterTable.All
               let order = SkillData.GetItemOrder(item.Type)
               where order < 100 && DatabaseManager.Instance.SkillMasterTable.TryFindBySkillId(item.ItemId, out _)
               orderby order
               select new SkillData(DatabaseManager.Instance.SkillMasterTable.FindBySkillId(item.ItemId),
                   count ?? items.FirstOrDefault(owned => owned.ItemId == item.ItemId)?.Quantity ?? 0, false, order);
    }

    public static SkillData? CharacterSkill(int characterId) =>
        DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId(characterId, out var character)
        && DatabaseManager.Instance.SkillMasterTable.TryFindBySkillId(character.SkillId, out var skill)
            ? new(skill, CharacterSkillCount, true)
            : null;

    /// <summary>Whether the skill can act on the board as it lies.</summary>
    public bool IsUseSkillItem(int index) => Standby(index) is not null;

    /// <summary>Prepares a skill; null when it cannot be used now.</summary>
    public SkillPick? Standby(int index)
    {
        if (index >= skillDataList.Count || !skillDataList[index].IsUseSkill) return null;
        var skill = skillDataList[index];
        if (SkillEffect.Of(skill.Type) is not { } effect || !effect.CanUse(play.Board)) return null;
        var prepared = new SkillPick(play.Board, skill.SkillMaster, effect);
        return prepared.CanComplete ? prepared : null;
    }

    /// <summary>A tap while the player chooses tiles. Answers whether the tile was added; one that cannot be chosen is refused.</summary>
    public bool SelectTiles(TileDisplay display)
    {
        if (pick is null) return false;
        if (!pick.CanSelect(display.Tile)) fieldManager.ShakeRoundTile(display);
        var isAdded = pick.Select(display.Tile);
        display.SelectTile(pick.Chosen.Contains(display.Tile));
        return isAdded;
    }

    /// <summary>Lets the player choose where the skill asks for it, acts and stages. Answers the tiles that left the board.</summary>
    public async Task<IReadOnlyList<Tile>> Play(SkillData skill, SkillPick prepared)
    {
        pick = prepared;
        try
        {
            prepared.Choose(play.Random);
            await Wait.Until(() => prepared.IsComplete);
        }
        finally
        {
            pick = null;
        }
        foreach (var tile in prepared.Chosen) fieldManager.Display(tile).SelectTile(false);
        var effect = SkillEffect.Of(skill.Type)!;
        var changed = effect.Action(new(play.Board, skill.SkillMaster, play.Model.SkillValue, prepared.Chosen, prepared.TargetId));
        if (skill.Type == SkillType.PelloWind) play.Gimmicks.AddPelloWindBox();
        DropAction();
        await skillStage.Run(skill.Type, changed);
        return effect.IsDropSelectList ? changed : [];
    }

    /// <summary>A tap while the skill of double taking runs: the tile leaves with its partner.</summary>
    public IReadOnlyList<Tile> SelectAction(TileDisplay display)
    {
        if (play.Board.FindPartner(display.Tile, play.Model.IsComboFever.CurrentValue) is not { } partner) return [];
        play.Board.Take(partner, display.Tile);
        skillStage.Grab(partner, display.Tile);
        return [partner, display.Tile];
    }

    /// <summary>The helper shows what is free after every change.</summary>
    public void DropAction()
    {
        if (play.Model.SkillValue.IsSkillDrop) skillStage.ShowPairs(play.Board);
    }

    /// <summary>Ends a hint whose pair is taken, no longer free, or gone with its board. The helper's hints are its own.</summary>
    public void EndHint()
    {
        if (play.Model.SkillValue.IsSkillDrop || IsHintUse && play.Board.Tiles.Where(tile => tile.IsHint).All(play.Board.IsFree)) return;
        play.Board.ClearHint();
        skillStage.EndHints();
    }

    /// <summary>Deals the tiles that are left anew.</summary>
    public async Task Shuffle()
    {
        if (play.Board.ResetShuffle() is not null) await skillStage.Run(SkillType.Shuffle, []);
    }

    /// <summary>A lasting skill has ended.</summary>
    public void EndAllPerformer()
    {
        skillStage.EndHints();
        fieldManager.ColorReset();
    }
}
