namespace Game;

/// <summary>Lets the boosters and the partner's skill act on the board, on the tiles that the player chooses.</summary>
public sealed class SkillManager : Component
{
    const int CharacterSkillCount = 100;

    [Wired] FieldManager fieldManager = null!;
    [Wired] SkillStage skillStage = null!;

    PuzzlePlay play = null!;
    SkillPick? pick;

    /// <summary>A pair is being shown to the player.</summary>
    public bool IsHintUse => play.Board.Tiles.Any(tile => tile.IsHint);

    /// <summary>The player is choosing tiles.</summary>
    public bool IsPlayerSelect => pick is { IsPlayerSelect: true, IsComplete: false };

    public void Initialize(PuzzlePlay play) => this.play = play;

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
        var changed = play.Act(skill, prepared);
        DropAction();
        await skillStage.Run(skill.Type, changed);
        return skill.TakesTiles ? changed : [];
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
