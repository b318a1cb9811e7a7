/*
 * Asks the AlbumPage above it for the photograph of its count, and sends that page to the same
 * count when tapped.
 */
namespace Gallery;

/// <summary>A small photograph that leads to its page.</summary>
public sealed class AlbumThumb : ScrollItem
{
    [Wired] Button photoButton = null!;
    [Wired] Image smallPhoto = null!;

    int shown;

    protected override void OnCreate() => photoButton.Clicked.Add(() => Above<AlbumPage>()!.GoTo(shown));

    public override void UpdateItem(int count)
    {
        shown = count;
        smallPhoto.Sprite = null;
        Show(count).Forget();
    }

    async Task Show(int count)
    {
        var album = Above<AlbumPage>()!;
        var loaded = await Wait.For(album.Load(album.Restaurants[count]));
        // The item may have been given another count during the wait; a late photograph is then
        // dropped.
        if (shown == count) smallPhoto.Sprite = loaded;
    }
}
