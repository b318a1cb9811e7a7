namespace Data;

/// <summary>What a kind of skill does: when it can be used, and its one step on the board and the rules.</summary>
public sealed record SkillEffect(SkillUseType UseType)
{
    const int NecessaryTile = 4;

    static readonly Dictionary<SkillType, SkillEffect> Effects = new()
    {
        [SkillType.Undo] = new(SkillUseType.Instant)
        {
            CanUse = board => board.CheckHistory(),
            Action = use => use.Board.Undo() is { } pair ? [pair.Tile1, pair.Tile2] : []
        },
        [SkillType.Shuffle] = new(SkillUseType.Instant)
        {
            CanUse = board => Plain(board) >= NecessaryTile && board.CanShuffle(),
            Action = use => use.Board.ResetShuffle() is null ? [] : [.. use.Board.Remaining]
        },
        [SkillType.Swap] = new(SkillUseType.Instant)
        {
            CanUse = board => board.Remaining.Count(tile => !tile.IsLine) >= NecessaryTile,
            Action = use =>
            {
                use.Board.Swap(use.Chosen);
                return use.Chosen;
            }
        },
        [SkillType.Hint] = new(SkillUseType.Instant)
        {
            CanUse = board => board.IsDeadLockContinue() && board.FindPair() is not null,
            Action = use => use.Board.MarkHint() is { } pair ? [pair.Tile1, pair.Tile2] : []
        },
        [SkillType.PelloWind] = new(SkillUseType.Instant)
        {
            Excluded = TileType.PelloWind,
            CanUse = board => board.CheckPlacePelloWindTile() && Plain(board) >= NecessaryTile && board.FindPair() is not null,
            Action = use => use.Board.PlacePelloWind() is { } pair ? [pair.Tile1, pair.Tile2] : []
        },
        [SkillType.ComboFever] = new(SkillUseType.Lasting),
        [SkillType.TimeWait] = Modifier((value, amount) => value.SetValue(timeRate: amount)),
        [SkillType.SlowMotion] = Modifier((value, amount) => value.SetValue(timeRate: amount)),
        [SkillType.ComboUp] = Modifier((value, amount) => value.SetValue(addCombo: (int)amount)),
        [SkillType.ReverseTime] = Modifier((value, amount) => value.SetValue(addTime: (int)amount)),
        [SkillType.DoubleGet] = Modifier((value, _) => value.SetValue(isSkillSelect: true)),
        [SkillType.Helper] = Modifier((value, _) => value.SetValue(isSkillDrop: true)),
        [SkillType.Slide] = new(SkillUseType.Instant)
        {
            CanPick = (board, tile) => board.CanSlide(tile),
            Action = use => [.. use.Chosen.SelectMany(use.Board.Slide).Distinct()]
        },
        [SkillType.Drop] = new(SkillUseType.Instant)
        {
            IsDropSelectList = true,
            CanUse = board => board.HasUncoveredPair(),
            Action = use =>
            {
                use.Board.Take([.. use.Chosen]);
                use.Board.ResetHistory();
                return use.Chosen;
            }
        },
        [SkillType.TileChange] = new(SkillUseType.Instant)
        {
            Excluded = TileType.PelloWind,
            CanUse = board => Plain(board) >= NecessaryTile,
            TargetId = board => board.Remaining.FirstOrDefault(tile => tile.TileType == TileType.Normal)?.TileID ?? -1,
            Action = use =>
            {
                Tile[] changed = [.. use.Chosen.Where(tile => tile.TileID != use.TargetId)];
                use.Board.ChangeTile(changed, use.TargetId);
                return changed;
            }
        }
    };

    /// <summary>Whether the skill can act on the board as it lies.</summary>
    public Func<Board, bool> CanUse { get; private init; } = _ => true;

    /// <summary>The food into which the skill turns others; they are not chosen for it.</summary>
    public Func<Board, int> TargetId { get; private init; } = _ => -1;

    /// <summary>The step itself; it answers the tiles that it changed.</summary>
    public Func<SkillUse, IReadOnlyList<Tile>> Action { get; private init; } = _ => [];

    /// <summary>A type of tile that is never chosen for it.</summary>
    public TileType Excluded { get; private init; } = TileType.None;

    /// <summary>Whether the player can choose a tile for it.</summary>
    public Func<Board, Tile, bool> CanPick { get; private init; } = (_, _) => true;

    /// <summary>The chosen tiles leave the board, and count as taken by a skill.</summary>
    public bool IsDropSelectList { get; private init; }

    /// <summary>The effect of a kind of skill; null for a kind that does not exist.</summary>
    public static SkillEffect? Of(SkillType type) => Effects.GetValueOrDefault(type);

    static SkillEffect Modifier(Action<SkillValue, float> set) => new(SkillUseType.Lasting)
    {
        Action = use =>
        {
            set(use.Value, use.Skill.GetValue());
            return [];
        }
    };

    static int Plain(Board board) => board.Remaining.Count(tile => tile.TileType == TileType.Normal);
}

/// <summary>One use of a skill: on which board and tiles it acts.</summary>
public sealed record SkillUse(Board Board, SkillMaster Skill, SkillValue Value, IReadOnlyList<Tile> Chosen, int TargetId);
