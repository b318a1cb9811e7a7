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
    [Wired] CustomButton closeButton = null!;
    [Wired] PuzzleRankingScrollerController ranking = null!;
    [Wired] Node emptyText = null!;

    Action? closeButtonCallback;
    PuzzleGameType puzzleGameType;
    int stageId;
    int eventId;

    public static PuzzleRankingDialog Provide() =>
        DialogManager.Instance.Provide<PuzzleRankingDialog>("Puzzle/Prefabs/Dialog/PuzzleRankingDialog");

    public void SetStageId(int stageId, PuzzleGameType puzzleGameType, int eventId)
    {
        (this.stageId, this.puzzleGameType, this.eventId) = (stageId, puzzleGameType, eventId);
        var masters = DatabaseManager.Instance;
        if (puzzleGameType == PuzzleGameType.Endless)
            dialogTitle.SetTitleBgColor(Util.GetColor(ScreenDefine.TEXT_COLOR_PINK));
        else if (masters.StageMasterTable.TryFindByStageId(stageId, out var stage)
            && masters.CountryMasterTable.TryFindByCountryId(stage.CountryId, out var country))
            dialogTitle.SetTitleBgColor(Util.GetColor(country.MainColor));
    }

    /// <summary>Decides where closing leads; the dialog does not close by itself.</summary>
    public void SetCloseCallback(Action closeCallback) => closeButtonCallback = closeCallback;

    protected override void OnCreate()
    {
        AndroidBackKeyEvent = () => closeButtonCallback?.Invoke();
        closeButton.OnClick(() => closeButtonCallback?.Invoke());
    }

    protected override async Task Initialize()
    {
        emptyText.Visible = false;
        ranking.SetRows([]);
        var rows = await Fetch() ?? [];
        ranking.SetRows(rows);
        emptyText.Visible = rows.Length == 0;
    }

    /// <summary>No rows after an error, which the player has been told of.</summary>
    async Task<RankingUser[]?> Fetch()
    {
        switch (puzzleGameType)
        {
            case PuzzleGameType.Normal:
                var normal = new PuzzleStageRankingRepository(this);
                await normal.ApiPuzzleStageRanking(stageId);
                return normal.IsError() ? null : normal.Action!.RankingUsers;
            case PuzzleGameType.Endless:
                var endless = new PuzzleStageEndlessRankingRepository(this);
                await endless.ApiPuzzleEndlessStageRanking(stageId);
                return endless.IsError() ? null : endless.Action!.RankingUsers;
            case PuzzleGameType.Event when IsEndlessEvent():
                var ofEvent = new PuzzleEventEndlessRankingRepository(this);
                await ofEvent.ApiPuzzleEventEndlessStageRanking(eventId, stageId);
                return ofEvent.IsError() ? null : ofEvent.Action!.RankingUsers;
            default:
                return null;
        }
    }

    bool IsEndlessEvent() => DatabaseManager.Instance.EventMasterTable.TryFindByEventId(eventId, out var row)
        && row.EventType == (int)Events.EventType.Endless;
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
