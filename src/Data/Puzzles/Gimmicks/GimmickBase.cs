namespace Data;

/// <summary>A special feature of a board, which acts after tiles have been taken.</summary>
public abstract class GimmickBase(PuzzleRules rules, int gimmickScore)
{
    int targetTileCount;
    bool isScoreCheck;

    public abstract GimmickType Type { get; }

    /// <summary>The last taken tiles fired it.</summary>
    public bool IsActive { get; protected set; }

    public bool IsDone { get; protected set; }

    /// <summary>Playing it now would change something, so there is something to show.</summary>
    public bool HasAction(Board board) => IsActive && !IsDone && Acts(board);

    /// <summary>Looks at tiles that were just taken.</summary>
    public abstract bool Check(Board board, IReadOnlyList<Tile> taken);

    /// <summary>What is earned once, when it has carried the board away.</summary>
    public int GetScore()
    {
        if (!IsDone || isScoreCheck) return 0;
        isScoreCheck = true;
        return gimmickScore + rules.GimmickTileScore * targetTileCount;
    }

    /// <summary>Its step on the board, which by default carries off whatever is left; it answers the tiles that it brings.</summary>
    public virtual IReadOnlyList<Tile> Play(Board board)
    {
        targetTileCount = board.Sweep();
        IsDone = true;
        return [];
    }

    protected virtual bool Acts(Board board) => true;
}
