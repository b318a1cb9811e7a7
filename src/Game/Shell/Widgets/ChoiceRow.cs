namespace Game;

/// <summary>Things side by side; in the last row there may be fewer.</summary>
public abstract class ChoiceRow<TCell, T> : ListRow where TCell : Component, IChoiceCell<T> where T : class
{
    [Wired] TCell[] cellViews = null!;

    public void SetData(IReadOnlyList<T> items, int row, ImageLoader imageLoader, Action<T> choose)
    {
        for (var i = 0; i < cellViews.Length; i++) cellViews[i].SetData(items.ElementAtOrDefault(row * cellViews.Length + i), imageLoader, choose);
    }
}
