using Apis.Puzzle;
using App;
using Database;
using Networks;
using Ui.ScrollView;
using Utility;

namespace Puzzles;

/// <summary>The best scores of the player and friends on a stage.</summary>
public sealed class PuzzleRankingDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] PuzzleRankingScrollerController ranking = null!;
    [Wired] Node emptyText = null!;

    /// <summary>Fetches the places first. After an error, which the player has been told of, the list stays empty.</summary>
    public static async Task Ask(INetWork asker, int stageId, PuzzleGameType type, int eventId = 0)
    {
        var rows = await Fetch(asker, stageId, type, eventId);
        await DialogManager.Instance.ShowDialog<PuzzleRankingDialog>("Puzzle/Prefabs/Dialog/PuzzleRankingDialog", dialog =>
        {
            dialog.SetColor(stageId, type);
            dialog.ranking.SetRows(rows ?? []);
            dialog.emptyText.Visible = rows is { Length: 0 };
        });
    }

    static async Task<RankingUser[]?> Fetch(INetWork asker, int stageId, PuzzleGameType type, int eventId)
    {
        switch (type)
        {
            case PuzzleGameType.Normal:
                var normal = new PuzzleStageRankingRepository(asker);
                await normal.ApiPuzzleStageRanking(stageId);
                return normal.IsError() ? null : normal.Action.RankingUsers ?? [];
            case PuzzleGameType.Endless:
                var endless = new PuzzleStageEndlessRankingRepository(asker);
                await endless.ApiPuzzleEndlessStageRanking(stageId);
                return endless.IsError() ? null : endless.Action.RankingUsers ?? [];
            case PuzzleGameType.Event when IsEndlessEvent(eventId):
                var ofEvent = new PuzzleEventEndlessRankingRepository(asker);
                await ofEvent.ApiPuzzleEventEndlessStageRanking(eventId, stageId);
                return ofEvent.IsError() ? null : ofEvent.Action.RankingUsers ?? [];
            default:
                return [];
        }
    }

    static bool IsEndlessEvent(int eventId) => DatabaseManager.Instance.EventMasterTable.TryFindByEventId(eventId, out var row)
        && row.EventType == (int)Events.EventType.Endless;

    void SetColor(int stageId, PuzzleGameType type)
    {
        var masters = DatabaseManager.Instance;
        if (type == PuzzleGameType.Endless)
            dialogTitle.SetTitleBgColor(Util.GetColor(ScreenDefine.TEXT_COLOR_PINK));
        else if (masters.StageMasterTable.TryFindByStageId(stageId, out var stage)
            && masters.CountryMasterTable.TryFindByCountryId(stage.CountryId, out var country))
            dialogTitle.SetTitleBgColor(Util.GetColor(country.MainColor));
    }
}

/// <summary>The places of a ranking.</summary>
public sealed class PuzzleRankingScrollerController : ScrollerControllerBase<PuzzleRankingDialogView>
{
    const int RANKING_MAX = 31;

    RankingUser[] rows = [];

    public void SetRows(RankingUser[] rows)
    {
        this.rows = rows;
        Initialize();
    }

    protected override int GetNumberOfCells() => Math.Min(rows.Length, RANKING_MAX);

    protected override void SetData(PuzzleRankingDialogView view, int dataIndex)
    {
        var row = rows[dataIndex];
        view.SetRankingData(row.Rank, row.Name ?? "", row.Score, row.IsSelf > 0);
    }
}
