namespace Gallery;

/// <summary>What shows an entry of a list: told when the entry comes into view, leaves it, and goes for good.</summary>
public interface IListItem
{
    void OnItemShow(int index, object? data, ListItemAdapter adapter);
    void OnItemHide(int index, object? data, ListItemAdapter adapter);
    void OnItemRelease(int index, object? data, ListItemAdapter adapter);
}
