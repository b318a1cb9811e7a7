using App;
using Database;
using Networks;

namespace Puzzles;

/// <summary>The boosters and the partner's skill: who can act now, on which tiles, and how it looks.</summary>
public sealed class SkillManager : Component
{
    const int CharacterSkillCount = 100;
    const float SwapTime = 0.5f, AlterationTime = 1.5f, UndoTime = 0.8f, DigTime = 0.45f;

    [Wired] FieldManager fieldManager = null!;
    [Wired] TileShufflePerformer tileShuffle = null!;
    [Wired] PellowindTileAddictionPerformer pellowindTiles = null!;
    [Wired] EffectPool doubleGet = null!;
    [Wired] EffectPool alteration = null!;
    [Wired] EffectPool foxfire = null!;
    [Wired] EffectPool ripples = null!;
    [Wired] EffectPool exchange = null!;
    [Wired] EffectPool magnifier = null!;
    [Wired] EffectPool landing = null!;
    [Wired] EffectPool leaves = null!;
    [Wired] EffectPool digging = null!;
    [Wired] EffectPool feathers = null!;

    readonly List<SkillData> skillDataList = [];
    readonly HintWobble hints = new();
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

    /// <summary>A tap while the player chooses tiles. Answers whether the tile was added.</summary>
    public bool SelectTiles(TileDisplay display)
    {
        if (pick is null) return false;
        bool isAdded = pick.Select(display.Tile);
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
        await Stage(skill.Type, changed);
        return effect.IsDropSelectList ? changed : [];
    }

    /// <summary>A tap while the skill of double taking runs: the tile leaves with its partner.</summary>
    public IReadOnlyList<Tile> SelectAction(TileDisplay display)
    {
        if (play.Board.FindPartner(display.Tile, play.Model.IsComboFever.CurrentValue) is not { } partner) return [];
        play.Board.Take(partner, display.Tile);
        doubleGet.Run(fieldManager.Display(partner).Node.WorldPosition);
        doubleGet.Run(display.Node.WorldPosition);
        return [partner, display.Tile];
    }

    /// <summary>The helper shows every pair that is free, and lets the others step back.</summary>
    public void DropAction()
    {
        if (!play.Model.SkillValue.IsSkillDrop) return;
        hints.Clear();
        foreach (var display in fieldManager.TileDisplays) display.GrayOut(true);
        var pairs = play.Board.Remaining.Where(play.Board.IsFree).GroupBy(tile => tile.TileID).Where(food => food.Count() > 1);
        foreach (var display in pairs.SelectMany(food => food).Select(fieldManager.Display))
        {
            display.GrayOut(false);
            hints.Run(display);
        }
    }

    /// <summary>Ends a hint whose pair is taken, no longer free, or gone with its board. The helper's hints are its own.</summary>
    public void EndHint()
    {
        if (play.Model.SkillValue.IsSkillDrop || IsHintUse && play.Board.Tiles.Where(tile => tile.IsHint).All(play.Board.IsFree)) return;
        play.Board.ClearHint();
        hints.Clear();
    }

    /// <summary>Deals the tiles that are left anew.</summary>
    public async Task Shuffle()
    {
        if (play.Board.ResetShuffle() is not null) await tileShuffle.Run(fieldManager);
    }

    /// <summary>A lasting skill has ended.</summary>
    public void EndAllPerformer()
    {
        hints.Clear();
        fieldManager.ColorReset();
    }

    async Task Stage(SkillType type, IReadOnlyList<Tile> changed)
    {
        switch (type)
        {
            case SkillType.Undo:
                fieldManager.PutBack(changed);
                await Wait.Seconds(UndoTime);
                Burst(landing, changed);
                break;
            case SkillType.Shuffle:
                await tileShuffle.Run(fieldManager);
                break;
            case SkillType.Swap or SkillType.Slide:
                SoundManager.Instance.PlaySE(type == SkillType.Swap ? SeName.SE_PUZZLE_CHANGE : SkillLook.VoiceOf(type));
                if (type == SkillType.Slide) Burst(leaves, changed);
                fieldManager.MoveTiles(changed);
                foreach (var tile in changed) Lift(fieldManager.Display(tile).Picture);
                await Wait.Seconds(SwapTime);
                if (type == SkillType.Swap) Burst(exchange, changed);
                break;
            case SkillType.Hint:
                SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_TIPS);
                foreach (var tile in changed) hints.Run(fieldManager.Display(tile));
                Burst(magnifier, changed);
                break;
            case SkillType.PelloWind:
                play.Gimmicks.AddPelloWindBox();
                await pellowindTiles.Change([.. changed.Select(fieldManager.Display)], fieldManager.GetItemSprite(PuzzleConst.PELLOWIND_TILE_ID));
                break;
            case SkillType.Drop:
                Burst(digging, changed);
                foreach (var display in changed.Select(fieldManager.Display))
                {
                    display.Shine(true);
                    display.Picture.ShakeTurn(12, 14, DigTime);
                }
                await Wait.Seconds(DigTime);
                break;
            case SkillType.TileChange:
                if (changed.Count > 0)
                    await Task.WhenAll([Wait.Seconds(AlterationTime), .. changed.Select((tile, i) => Alter(fieldManager.Display(tile), i * 0.1f))]);
                break;
            case SkillType.DoubleGet:
                Trail(doubleGet, 7, i => new(-2.7f + 0.9f * i, -1.6f + 0.6f * i + (i % 2 == 0 ? 0.5f : -0.5f))).Forget();
                break;
            case SkillType.ComboFever:
                Trail(foxfire, 12, i => new(3 * MathF.Sin(i * MathF.Tau / 12), 0.6f - 3.9f * MathF.Cos(i * MathF.Tau / 12))).Forget();
                break;
            case SkillType.ComboUp:
                Trail(ripples, 7, i => new(-2.4f + 0.4f * i + (i % 2 == 0 ? 0.4f : -0.4f), -3.8f + 1.4f * i)).Forget();
                break;
            case SkillType.Helper:
                DropAction();
                Burst(feathers, hints.Tiles);
                break;
        }
    }

    void Burst(EffectPool effect, IEnumerable<Tile> tiles)
    {
        foreach (var tile in tiles) effect.Run(fieldManager.Display(tile).Node.WorldPosition);
    }

    /// <summary>The partner crosses the table and leaves its marks: paws over the board, fires around it, hops up to the combo.</summary>
    async Task Trail(EffectPool marks, int steps, Func<int, Vector2> place)
    {
        for (int i = 0; i < steps; i++)
        {
            marks.Run(place(i));
            await Wait.Seconds(0.07f);
        }
    }

    static void Lift(Node picture) =>
        Sequence.On(picture).Then(picture.ScaleTo(1.2f, SwapTime * 0.4f, Ease.OutQuad)).Then(picture.ScaleTo(1, SwapTime * 0.5f, Ease.OutBack));

    /// <summary>The tile trembles, is clawed, turns over and shows its new food.</summary>
    async Task Alter(TileDisplay display, float delay)
    {
        const float half = 0.14f, tremble = 0.35f;
        display.Shine(true);
        display.Picture.ShakeTurn(10, 10, tremble + delay);
        await Wait.Seconds(tremble + delay);
        alteration.Run(display.Node.WorldPosition);
        await Wait.Seconds(0.12f);
        await Wait.For(display.Picture.ScaleXTo(0, half, Ease.InQuad));
        display.SetItemImage(fieldManager.GetItemSprite(display.Tile.TileID));
        await Wait.For(display.Picture.ScaleXTo(1, half, Ease.OutBack));
        await Wait.Seconds(0.2f);
        display.Shine(false);
    }
}
