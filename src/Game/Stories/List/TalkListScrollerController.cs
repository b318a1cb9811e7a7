/*
 * Fills the rows of a list and reports a tap as the data of the row: the controller hands its
 * Choose to each row it fills, and the row calls it with the cell data it holds.
 */
namespace Game;

/// <summary>A list of courses or of stories.</summary>
public sealed class TalkListScrollerController : ChoiceList<TalkListCellView, TalkListCellData>
{
    protected override void SetData(TalkListCellView view, int dataIndex) => view.SetData(Items[dataIndex], ImageLoader, Choose);
}

/// <summary>One row; its template leaves out what its kind does not show.</summary>
public sealed class TalkListCellView : ListRow
{
    [Wired] CustomButton selectItemButton = null!;
    [Wired] Image picture = null!;
    [Wired] Text? headerText = null;
    [Wired] Text? titleText = null;

    TalkListCellData? cellData;
    Action<TalkListCellData>? onSelect;

    /// <summary>
    /// The click handler is attached once, in OnCreate, and reads the two fields at the moment of
    /// the tap, so filling a row again also changes what its tap reports.
    /// </summary>
    public void SetData(TalkListCellData cellData, ImageLoader imageLoader, Action<TalkListCellData> onSelect)
    {
        (this.cellData, this.onSelect) = (cellData, onSelect);
        headerText?.Value = cellData.HeaderText;
        titleText?.Value = cellData.Title;
        imageLoader.CacheLoad(cellData.Picture, picture);
        picture.Node.Scale = new(cellData.PictureScale);
    }

    protected override void OnCreate() => selectItemButton.OnClick(() => onSelect!(cellData!));
}
