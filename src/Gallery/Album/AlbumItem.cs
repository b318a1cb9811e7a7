/*
 * A list cell that shows a restaurant's name at once and its photograph when the page has loaded
 * it. A long press flashes the photograph and has the page save it as a postcard.
 */
namespace Gallery;

/// <summary>A photograph with the restaurant's name.</summary>
public sealed class AlbumItem : ListItemGeneric<RestaurantMaster>
{
    [Wired] Image photo = null!;
    [Wired] Text nameText = null!;

    protected override void OnCreate() => Get<Button>()!.OnLongPress(Take).IntervalAction = 0.5f;

    protected override void OnItemShow(int index, RestaurantMaster? restaurant)
    {
        nameText.Value = restaurant!.Name!;
        Show(restaurant).Forget();
    }

    protected override void OnItemHide(int index, RestaurantMaster? restaurant) => photo.Sprite = null;
    protected override void OnItemRelease(int index, RestaurantMaster? restaurant) { }

    /// <summary>Flashes as a camera does.</summary>
    void Take()
    {
        SEPlayer.Play("Se_button_positive02");
        photo.Brightness = 0.8f;
        photo.BrightnessTo(0, 0.5f);
        Above<AlbumPage>()!.Save(ItemData!).Forget();
    }

    async Task Show(RestaurantMaster restaurant)
    {
        var loaded = await Wait.For(Above<AlbumPage>()!.Load(restaurant));
        // The cell may have been given another restaurant during the wait; a late photograph must
        // not cover the newer one.
        if (ItemData == restaurant) photo.Sprite = loaded;
    }
}
