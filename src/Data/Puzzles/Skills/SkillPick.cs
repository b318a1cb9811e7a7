namespace Data;

/// <summary>The tiles on which a skill acts: picked by the player one by one, or chosen at once.</summary>
public sealed class SkillPick
{
    readonly Board board;
    readonly SkillMaster skill;
    readonly SkillEffect effect;
    readonly List<Tile> chosen = [];

    public SkillPick(Board board, SkillMaster skill, SkillEffect effect)
    {
        (this.board, this.skill, this.effect) = (board, skill, effect);
        TargetId = effect.TargetId(board);
    }

    SelectType Type => (SelectType)skill.SelectType;
    bool IsPair => Type is SelectType.SelectPair or SelectType.RandomPair or SelectType.FrontRandomPair;

    public IReadOnlyList<Tile> Chosen => chosen;
    public int TargetId { get; }
    public bool IsPlayerSelect => Type is SelectType.Select or SelectType.SelectPair;

    /// <summary>Nothing is missing, or nothing more can be added.</summary>
    public bool IsComplete => !IsPlayerSelect || chosen.Count >= skill.SelectCount || !Pickable().Any(tile => !chosen.Contains(tile));

    /// <summary>Whether as many tiles can be picked as the skill asks for.</summary>
    public bool CanComplete => !IsPlayerSelect
        || (IsPair ? Pickable().GroupBy(tile => tile.TileID).Sum(food => food.Count() / 2 * 2) : Pickable().Count()) >= skill.SelectCount;

    public bool CanSelect(Tile tile) => Pickable().Contains(tile);

    /// <summary>The player taps a tile; a second tap gives it back. Answers whether the tile was added.</summary>
    public bool Select(Tile tile)
    {
        if (!CanSelect(tile)) return false;
        if (chosen.Remove(tile)) return false;
        if (IsPair && Unpaired().Count >= OpenPairs && !HasOpenMate(tile)) return false;
        chosen.Add(tile);
        return true;
    }

    /// <summary>Chooses for a skill that leaves the player no choice.</summary>
    public void Choose(RandomUtil random)
    {
        if (IsPlayerSelect) return;
        chosen.Clear();
        Tile[] candidates = [.. board.Remaining.Where(tile => !tile.IsLine && tile.TileType != effect.Excluded && tile.TileID != TargetId)];
        if (Type is SelectType.Front or SelectType.FrontRandom or SelectType.FrontRandomPair) candidates = Array.FindAll(candidates, board.IsUncovered);
        chosen.AddRange(Type switch
        {
            SelectType.None => [],
            SelectType.Front or SelectType.All => candidates,
            SelectType.RandomPair or SelectType.FrontRandomPair => random.Shuffle(candidates.GroupBy(tile => tile.TileID)
                .SelectMany(food => random.Shuffle(food).Chunk(2)).Where(pair => pair.Length == 2))
                .Take((skill.SelectCount + 1) / 2).SelectMany(pair => pair),
            _ => random.Shuffle(candidates).Take(skill.SelectCount)
        });
    }

    int OpenPairs => Math.Max(1, skill.SelectCount / 2 - (chosen.Count - Unpaired().Count) / 2);

    IEnumerable<Tile> Pickable()
    {
        var free = board.Remaining.Where(tile => board.IsUncovered(tile) && effect.CanPick(board, tile));
        return IsPair ? free.GroupBy(tile => tile.TileID).Where(food => food.Count() > 1).SelectMany(food => food) : free;
    }

    List<Tile> Unpaired() => [.. chosen.GroupBy(tile => tile.TileID).Where(food => food.Count() % 2 == 1).Select(food => food.Last())];

    bool HasOpenMate(Tile tile) => Unpaired().Exists(other => other.TileID == tile.TileID);
}
