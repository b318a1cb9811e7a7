namespace Data;

/// <summary>For plays that nobody watches: everything happens at once.</summary>
sealed class UnseenGimmicks : IGimmickStage
{
    public static readonly UnseenGimmicks Instance = new();

    public Task Show(GimmickBase gimmick, Func<IReadOnlyList<Tile>> act)
    {
        act();
        return Task.CompletedTask;
    }

    public Task ShowScore(int score) => Task.CompletedTask;
}
