/*
 * Marks a page by swapping sprite and tint on the Image of its own node; a new marker starts
 * unlit, because creation takes the same path as disabling.
 */
namespace Gallery;

/// <summary>A dot that is lit on its page.</summary>
public sealed class AlbumMarker : Component, IListItemPageMarker
{
    static readonly Color Unlit = Color.Parse("#DDBB88");

    public void OnCreateMarker(int page, ListItemAdapter adapter) => OnDisableMarker(page, adapter);
    public void OnEnableMarker(int page, ListItemAdapter adapter) => Show("ui/dotOn", Color.White);
    public void OnDisableMarker(int page, ListItemAdapter adapter) => Show("ui/dot", Unlit);

    void Show(string picture, Color color)
    {
        var dot = Get<Image>()!;
        (dot.Sprite, dot.Color) = (Resources.Get<Sprite>(picture), color);
    }
}
