namespace Ui.ScrollView;

/// <summary>
/// The base of the controllers of long lists; sits on the <see cref="ListView"/>, beside a template "row".
/// It keeps its rows' data itself and calls <see cref="Initialize"/> once they are there.
/// </summary>
public abstract class ScrollerControllerBase<TRow> : Component, IListSource where TRow : ListRow
{
    [Wired] Template<TRow> row = null!;

    /// <summary>The size of every row along the list.</summary>
    [Setting] public float CellSize { get; set; }

    protected ListView Scroller => field ??= Get<ListView>()!;

    protected abstract int GetNumberOfCells();

    /// <summary>Fills a view with the row of that index. Views are used again: wire their buttons once.</summary>
    protected abstract void SetData(TRow view, int dataIndex);

    /// <summary>Shows the list from its top.</summary>
    public virtual void Initialize()
    {
        Scroller.Source = this;
        Scroller.Reload();
    }

    /// <summary>Shows changed rows, from the top.</summary>
    public void ReloadData() => Scroller.Reload();

    /// <summary>Has the visible rows draw themselves anew.</summary>
    public void RefreshActiveCellViews() => Scroller.Refresh();

    public void JumpToDataIndex(int dataIndex) => Scroller.JumpTo(dataIndex, 1, Ease.InSine);

    int IListSource.Count(ListView list) => GetNumberOfCells();

    float IListSource.RowSize(ListView list, int index) => CellSize;

    ListRow IListSource.Row(ListView list, int index, int shownIndex)
    {
        var view = list.Take(row);
        SetData(view, index);
        return view;
    }
}
