namespace Data;

/// <summary>Lets the player see what gimmicks do. The play goes on when it has ended.</summary>
public interface IGimmickStage
{
    /// <param name="act">The gimmick's step on the board; it answers the tiles that it brings.</param>
    Task Show(GimmickBase gimmick, Func<IReadOnlyList<Tile>> act);

    /// <summary>Shows what they have earned, before it counts.</summary>
    Task ShowScore(int score);
}
