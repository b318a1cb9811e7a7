namespace Game;

/// <summary>A list of things of which the player can choose one, with one or several in a row.</summary>
public abstract class ChoiceList<TRow, T> : ScrollerControllerBase<TRow> where TRow : ListRow where T : class
{
    protected virtual int Columns => 1;
    protected ImageLoader ImageLoader { get; } = new();
    protected IReadOnlyList<T> Items { get; private set; } = [];

    /// <summary>Answers a tap on one of them.</summary>
    protected Action<T> Choose { get; private set; } = static _ => { };

    public void Show(IReadOnlyList<T> items, Action<T> choose)
    {
        (Items, Choose) = (items, choose);
        Initialize();
    }

    protected override int GetNumberOfCells() => (Items.Count + Columns - 1) / Columns;
}
