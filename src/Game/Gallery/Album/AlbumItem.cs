/*
 * Shows a restaurant's name at once and its photograph when the AlbumPage above has loaded it; a
 * long press has that page save the photograph's restaurant.
 */
using Brisolen;
using Brisolen.Extensions;
using Database.Restaurants;

namespace Gallery;

/// <summary>A photograph with the restaurant's name.</summary>
public sealed class AlbumItem : ListItemGeneric<RestaurantMaster>
{
    [Wired] Image photo = null!;
    [Wired] Text nameText = null!;

    protected override void OnCreate() => Get<Button>().OnLongPress(() => Above<AlbumPage>()!.Save(ItemData!).Forget());

    protected override void OnItemShow(int index, RestaurantMaster? restaurant)
    {
        nameText.Value = restaurant!.Name!;
        Show(restaurant).Forget();
    }

    protected override void OnItemHide(int index, RestaurantMaster? restaurant) => photo.Sprite = null;
    protected override void OnItemRelease(int index, RestaurantMaster? restaurant) { }

    async Task Show(RestaurantMaster restaurant)
    {
        var loaded = await Wait.For(Above<AlbumPage>()!.Load(restaurant));
        // The item may have been given another restaurant during the load; a late photograph is
        // then dropped, or it would stand above the wrong name.
        if (ItemData == restaurant) photo.Sprite = loaded;
    }
}
