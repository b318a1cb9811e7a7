namespace Game;

/// <summary>A list of things of which the player can choose one, with one or several in a row.</summary>
public abstract class ChoiceList<TRow, T> : ScrollerControllerBase<TRow> where TRow : ListRow where T : class
{
    readonly Subject<T> chosen = new();
    Action<T>? choose;

    public Observable<T> Chosen => chosen;

    protected virtual int Columns => 1;
    protected ImageLoader ImageLoader { get; } = new();
    protected IReadOnlyList<T> Items { get; private set; } = [];

    /// <param name="choose">Answers a tap on one of them.</param>
    public void Show(IReadOnlyList<T> items, Action<T>? choose = null)
    {
        (Items, this.choose) = (items, choose);
        Initialize();
    }

    protected void Choose(T item)
    {
        chosen.OnNext(item);
        choose?.Invoke(item);
    }

    protected override int GetNumberOfCells() => (Items.Count + Columns - 1) / Columns;
}
