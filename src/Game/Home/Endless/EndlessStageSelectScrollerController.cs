namespace Game;

/// <summary>The endless courses, one below the other.</summary>
public sealed class EndlessStageSelectScrollerController : ScrollerControllerBase<EndlessStageSelectScrollerCellView>
{
    List<EndlessStageSelectScrollerCellData> cellList = [];
    Sprite? tokenIcon;

    public void Show(Sprite? tokenIcon)
    {
        var masters = DatabaseManager.Instance;
        var records = UserDataCache.Instance.UserData.SuEndless ?? [];
        this.tokenIcon = tokenIcon;
        cellList = [.. masters.EndlessMasterTable.All.Select(course => EndlessStageSelectScrollerCellData.Of(
            course,
            Array.Find(records, record => record.StageId == course.StageId),
            masters.EndlessStageMasterTable.FindEndlessStageMasters(course.StageId)))];
        Initialize();
    }

    protected override int GetNumberOfCells() => cellList.Count;

    protected override void SetData(EndlessStageSelectScrollerCellView view, int dataIndex) => view.SetData(cellList[dataIndex], tokenIcon);
}
