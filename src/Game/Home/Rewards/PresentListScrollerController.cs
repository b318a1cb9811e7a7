namespace Game;

/// <summary>Presents, one below the other.</summary>
public sealed class PresentListScrollerController : ScrollerControllerBase<PresentListScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    UserPresent[] presents = [];
    bool isLimitDisplay;

    /// <param name="isLimitDisplay">They lie in the box: each row tells how long, and can be taken.</param>
    public void SetPresentViewData(UserPresent[] presents, bool isLimitDisplay)
    {
        (this.presents, this.isLimitDisplay) = (presents, isLimitDisplay);
        Initialize();
    }

    public Task HopOff(UserPresent[] gone) => HopOff(index => gone.Contains(presents[index]));

    protected override int GetNumberOfCells() => presents.Length;

    protected override void SetData(PresentListScrollerCellView view, int dataIndex) => view.SetData(presents[dataIndex], imageLoader, isLimitDisplay);
}
