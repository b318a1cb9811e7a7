/*
 * Drives a list of restaurant photographs and a strip whose frame marks those on the current page.
 * The list's page event and Choose both end in ShowPage, which moves frame and strip and sets the
 * page number and photograph address as runtime values. The list's cells call back into Load for a
 * photograph and Save for a postcard. Load needs the asset manager that OnStart sets up.
 */
namespace Gallery;

/// <summary>Photographs of all restaurants, to leaf through. One that is held becomes a postcard in the profile.</summary>
public sealed class AlbumPage : Component
{
    const int Page = 1, Address = 2, Seconds = 3;
    const float Strength = 10;

    readonly Dictionary<RestaurantMaster, Task<Sprite?>> photos = [];

    [Wired] ListItemAdapter photoList = null!;
    [Wired] Scroll stripView = null!;
    [Wired] ScrollViewController photoStrip = null!;
    [Wired] Node pageFrame = null!;
    [Wired] Button[] fitButtons = null!;
    [Wired] CustomToggle loopToggle = null!;
    [Wired] ScreenCapture postcard = null!;
    [Wired] Image postcardPhoto = null!;
    [Wired] Text postcardText = null!;
    [Wired] Node savedNote = null!;
    [Wired] Text savedText = null!;

    SceneAssetManager assets = null!;
    int second = -1;

    public IReadOnlyList<RestaurantMaster> Restaurants { get; } = DatabaseManager.Instance.RestaurantMasterTable.All;

    /// <summary>Each photograph is loaded once, and given back when the page goes.</summary>
    public Task<Sprite?> Load(RestaurantMaster restaurant)
    {
        if (photos.TryGetValue(restaurant, out var photo)) return photo;
        // Keeps the task, not the sprite, so that a second request during loading shares the
        // first.
        return photos[restaurant] = assets.LoadImmediatelyAsync<Sprite>(AddressOf(restaurant)).OrNothing();
    }

    public void GoTo(int index)
    {
        // Whole division finds the page, counted from 0: index 7 at 3 a page is on page 2.
        if (photoList.IsPageFit) photoList.SmoothScrollByPage(index / photoList.ItemPerPage);
        else photoList.SmoothScroll(index);
    }

    public async Task Save(RestaurantMaster restaurant)
    {
        postcardPhoto.Sprite = await Wait.For(Load(restaurant));
        postcardText.Value = restaurant.Name!;
        await Wait.For(postcard.RenderTextureCapture($"{Platform.Files.DataFolder}/album/{restaurant.RestaurantId}.png"));
        savedText.Value = $"「{restaurant.Name}」を ほぞんしました。";
        // A fade left from an earlier save would otherwise go on dimming the new note.
        savedNote.StopTweens();
        savedNote.Alpha = 1;
        savedNote.FadeTo(0, 0.4f).Delay(2);
    }

    protected override void OnStart()
    {
        assets = Node.Add<SceneAssetManager>();
        assets.Initialize(AssetManager.GetAssetManager());
        photoStrip.Initialize(Restaurants.Count);
        pageFrame.ToFront();
        photoList.OnPageChanged += ShowPage;
        for (var i = 0; i < fitButtons.Length; i++)
        {
            // The buttons must stand in the order of FitType's values. Each handler keeps its own
            // fit, but reads the loop setting only when clicked.
            var fit = (ListItemAdapter.FitType)i;
            fitButtons[i].Clicked.Add(() => Choose(fit, photoList.IsLoop));
        }
        // Version 2.5.13 becomes 2005013.
        RuntimeValue.Set(RuntimeValueSetting.Convert("Version"), NumberOf(Platform.Device.Version.Split('.')));
        loopToggle.Initialize(isLoop => Choose(photoList.Fit, isLoop), isActive: false);
    }

    protected override void OnUpdate(float dt)
    {
        // Sets the value once a second instead of each frame; starting from -1 lets the first
        // update through.
        if ((int)Time.RealNow == second) return;
        second = (int)Time.RealNow;
        RuntimeValue.Set(Seconds, second);
    }

    /// <summary>Three digits for each part.</summary>
    static int NumberOf(string[] version) => (version.Parse<int>(0) * 1000 + version.Parse<int>(1)) * 1000 + version.Parse<int>(2);

    static string AddressOf(RestaurantMaster restaurant) => AssetDataLoad.Address(AssetAddress.TEXTURE_ALBUM_IMAGE, restaurant.RestaurantId);

    /// <summary>Another way to move, from the same page.</summary>
    void Choose(ListItemAdapter.FitType fit, bool isLoop)
    {
        // Taken before the list is created anew, so that ScrollByPage can return to it. The page
        // number is kept, not the restaurant, if the new fit has another number of items per page.
        var page = photoList.PageIndex;
        (photoList.Fit, photoList.ListLoop) = (fit, isLoop);
        // A flick turns one page; lines run on for a while.
        photoList.ScrollStopMomentum = fit == ListItemAdapter.FitType.PageFit ? float.PositiveInfinity : 700;
        photoList.Create(Restaurants);
        photoList.ScrollByPage(page);
        for (var i = 0; i < fitButtons.Length; i++) fitButtons[i].Interactable = i != (int)fit;
        ShowPage();
    }

    void ShowPage()
    {
        var first = photoList.PageIndex * photoList.ItemPerPage;
        RuntimeValue.Set(Page, photoList.PageIndex + 1);
        RuntimeValue.Set(Address, AddressOf(Restaurants[first]));
        var place = first * photoStrip.ItemScale;
        // The last page may be short: of 10 restaurants at 4 a page, page index 2 holds 2, and the
        // frame is 2 items wide.
        pageFrame.Size = pageFrame.Size with { X = Math.Min(photoList.ItemPerPage, Restaurants.Count - first) * photoStrip.ItemScale };
        LerpTween.Begin(pageFrame, new(place, pageFrame.Position.Y), Strength);
        // The strip follows the frame's place, but is held within its room so that it stops at its
        // end.
        LerpTween.Begin(stripView.Node, new((float)Math.Clamp(place, 0, stripView.Room), 0), Strength);
    }
}
