namespace Data;

/// <summary>What an endless run earns.</summary>
public static class EndlessTokens
{
    /// <summary>The tokens of the first board, in the order of the table, that the run has reached.</summary>
    public static int Earned(IEnumerable<IEndlessBoard> boards, int clearedBoards) =>
        boards.FirstOrDefault(board => board.StageOrder >= Math.Max(clearedBoards, 1))?.Token ?? 0;

    /// <summary>What every run on a course earns.</summary>
    public static int Least(IEnumerable<IEndlessBoard> boards) => boards.Select(board => board.Token).DefaultIfEmpty().Min();
}
