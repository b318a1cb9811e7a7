/*
 * Fetches the ranking of a stage and lists it in a dialog. Ask waits for the reply before it opens
 * anything, then colours the title, hands the rows to the scroller and decides on the text for an
 * empty list. The scroller passes each row to a PuzzleRankingDialogView and limits how many are
 * shown.
 */
namespace Game;

/// <summary>The best scores of the player and friends on a stage.</summary>
public sealed class PuzzleRankingDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] PuzzleRankingScrollerController ranking = null!;
    [Wired] Node emptyText = null!;

    /// <summary>Fetches the places first. After an error, which the player has been told of, the list stays empty.</summary>
    public static async Task Ask(Component asker, PuzzleStage stage)
    {
        var rows = await Fetch(asker, stage);
        await DialogManager.Instance.ShowDialog<PuzzleRankingDialog>("Puzzle/Prefabs/Dialog/PuzzleRankingDialog", dialog =>
        {
            dialog.SetColor(stage);
            dialog.ranking.SetRows(rows ?? []);
            // Null means that no ranking came, an empty array that nobody has a place yet. Only
            // the second shows the text, so an error is not passed off as an empty ranking.
            dialog.emptyText.Visible = rows is { Length: 0 };
        });
    }

    /// <summary>
    /// Each game type has its own request, and an event also needs its event id. Types other than
    /// Endless and Event use the ordinary stage ranking. A missing reply gives null.
    /// </summary>
    static async Task<RankingUser[]?> Fetch(Component asker, PuzzleStage stage) => stage.PuzzleGameType switch
    {
        PuzzleGameType.Endless => (await asker.Send(new PuzzleStageEndlessRankingRequest { StageId = stage.StageId }))?.Action.RankingUsers,
        PuzzleGameType.Event => (await asker.Send(new PuzzleEventEndlessRankingRequest { EventId = stage.EventId, StageId = stage.StageId }))?.Action.RankingUsers,
        _ => (await asker.Send(new PuzzleStageRankingRequest { StageId = stage.StageId }))?.Action.RankingUsers
    };

    void SetColor(PuzzleStage stage)
    {
        var masters = DatabaseManager.Instance;
        // Endless has a fixed colour; other stages take that of their country, found through the
        // stage's master row. If either row is missing, the title keeps the colour it has.
        if (stage.PuzzleGameType == PuzzleGameType.Endless)
            dialogTitle.SetTitleBgColor(Util.GetColor(ScreenDefine.TEXT_COLOR_PINK));
        else if (masters.StageMasterTable.TryFindByStageId(stage.StageId, out var row)
            && masters.CountryMasterTable.TryFindByCountryId(row.CountryId, out var country))
            dialogTitle.SetTitleBgColor(Util.GetColor(country.MainColor));
    }
}

/// <summary>The places of a ranking.</summary>
public sealed class PuzzleRankingScrollerController : ScrollerControllerBase<PuzzleRankingDialogView>
{
    /// <summary>
    /// The most rows shown: a reply with 40 gives 31 cells, one with 5 gives 5.
    /// </summary>
    const int RANKING_MAX = 31;

    RankingUser[] rows = [];

    public void SetRows(RankingUser[] rows)
    {
        // Replaced before Initialize, so that the list is built from the new rows.
        this.rows = rows;
        Initialize();
    }

    protected override int GetNumberOfCells() => Math.Min(rows.Length, RANKING_MAX);

    protected override void SetData(PuzzleRankingDialogView view, int dataIndex)
    {
        var row = rows[dataIndex];
        // The place comes from the row itself, not from its index, so the numbers shown are those
        // the server has given.
        view.SetRankingData(row.Rank, row.Name ?? "", row.Score, row.IsSelf.ToBool());
    }
}
