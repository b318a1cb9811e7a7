/*
 * Passes the adapter's untyped calls on as typed ones, casting each entry to T, and keeps the
 * index and adapter of the last show so that ItemData can reach that entry.
 */
namespace Gallery;

/// <summary>Shows entries of one type.</summary>
public abstract class ListItemGeneric<T> : Component, IListItem
{
    int index = -1;
    ListItemAdapter adapter = null!;

    /// <summary>The entry that it shows now.</summary>
    public T? ItemData
    {
        get => adapter.GetItem<T>(index);
        // The adapter's indexer stores the value and then calls OnItemShow again, so setting this
        // unconditionally inside OnItemShow would never end.
        set => adapter[index] = value;
    }

    void IListItem.OnItemShow(int index, object? data, ListItemAdapter adapter)
    {
        (this.index, this.adapter) = (index, adapter);
        OnItemShow(index, (T?)data);
    }

    void IListItem.OnItemHide(int index, object? data, ListItemAdapter adapter) => OnItemHide(index, (T?)data);
    void IListItem.OnItemRelease(int index, object? data, ListItemAdapter adapter) => OnItemRelease(index, (T?)data);

    protected abstract void OnItemShow(int index, T? data);
    protected abstract void OnItemHide(int index, T? data);
    protected abstract void OnItemRelease(int index, T? data);
}
