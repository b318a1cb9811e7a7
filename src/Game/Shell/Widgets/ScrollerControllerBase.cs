namespace Game;

/// <summary>
/// The base of the controllers of long lists; sits on the <see cref="ListView"/>, beside a template "row".
/// It keeps its rows' data itself and calls <see cref="Initialize"/> once they are there.
/// </summary>
public abstract class ScrollerControllerBase<TRow> : Component, IListSource where TRow : ListRow
{
    const float HopHeight = 26;
    const float HopSeconds = 0.14f;
    const float HopInterval = 0.05f;
    const float CloseUpSeconds = 0.3f;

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

    /// <summary>Rows that have been taken hop off, one after the other. Their places stay empty until the list is shown anew.</summary>
    protected async Task HopOff(Predicate<int> isTaken)
    {
        // A leaving row must not be taken twice.
        CustomButton.StaticDelay(ButtonDelayType.Long);
        Sequence? last = null;
        var start = 0f;
        foreach (var view in Scroller.Shown.Where(view => isTaken(view.Index)))
        {
            last = HopOff(view.Node, start);
            start += HopInterval;
        }
        if (last is not null) await Wait.For(last);
    }

    /// <summary>The list, shown anew without its first rows, moves up into their places.</summary>
    protected void CloseUp(int rows)
    {
        var content = Scroller.Content;
        var place = content.Position;
        content.Position = place - new Vector2(0, Math.Min(rows * (CellSize + Scroller.Spacing), Scroller.Node.Size.Y));
        content.MoveTo(place, CloseUpSeconds, Ease.OutCubic);
    }

    int IListSource.Count(ListView list) => GetNumberOfCells();

    float IListSource.RowSize(ListView list, int index) => CellSize;

    ListRow IListSource.Row(ListView list, int index, int shownIndex)
    {
        var view = list.Take(row);
        SetData(view, index);
        return view;
    }

    /// <summary>The view may be used again right after.</summary>
    static Sequence HopOff(Node view, float start) => Sequence.On(view)
        .Wait(start)
        .Then(view.MoveBy(new(0, HopHeight), HopSeconds)).With(view.ScaleTo(1.03f, HopSeconds))
        .Then(view.ScaleTo(0.6f, HopSeconds, Ease.InQuad)).With(view.FadeTo(0, HopSeconds))
        .Do(() =>
        {
            view.Visible = false;
            (view.Scale, view.Alpha) = (Vector2.One, 1);
        });
}
