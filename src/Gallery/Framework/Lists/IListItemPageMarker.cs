namespace Gallery;

/// <summary>Stands for a page of a list, and is told when that page comes and goes.</summary>
public interface IListItemPageMarker
{
    void OnCreateMarker(int page, ListItemAdapter adapter);
    void OnEnableMarker(int page, ListItemAdapter adapter);
    void OnDisableMarker(int page, ListItemAdapter adapter);
}
