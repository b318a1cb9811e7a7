namespace Game;

/// <summary>The restaurant floor: its pictures, its furniture and the camera over it.</summary>
public sealed class FloorManager : Component
{
    const float CAMERA_ORTHO_DEFAULT_SIZE = 8;
    const float CAMERA_ORTHO_MIN_SIZE = 4;
    const float CAMERA_ORTHO_MAX_SIZE = 9.8f;
    const float CAMERA_SWIPE_MAGNIFICATION = 0.01f;

    /// <summary>How high somebody stands, in world units.</summary>
    const float PersonHeight = 1.4f;

    /// <summary>The background in world units; its middle lies above the near corner of the floor.</summary>
    static readonly Rect Background = new(-11.685096f, -6.056154f, 23.370192f, 19.692308f);

    /// <summary>Upright the garden belongs to the picture; lying there is only room for the house.</summary>
    static readonly Vector2 UprightStart = new(0, 1.95f), LyingStart = new(0, 3.1f);

    [Wired] TouchEventHandler touchEventHandler = null!;
    [Wired] FieldContents contents = null!;
    [Wired] Node room = null!;
    [Wired] WorldImage backGroundBottomLeft = null!;
    [Wired] WorldImage backGroundBottomRight = null!;
    [Wired] WorldImage backGroundTopLeft = null!;
    [Wired] WorldImage backGroundTopRight = null!;
    [Wired] WorldImage floorLeft = null!;
    [Wired] WorldImage floorRight = null!;
    [Wired] WorldImage wallLeft = null!;
    [Wired] WorldImage wallRight = null!;
    [Wired] WorldImage album = null!;
    [Wired] Particles leaves = null!;

    /// <summary>True once a floor stands.</summary>
    public bool IsInitialize { get; private set; }

    Camera Camera => Node.Scene.Camera;

    protected override void OnCreate()
    {
        touchEventHandler.OnSwipe.Subscribe(Swipe).AddTo(this);
        touchEventHandler.OnPinch.Subscribe(Pinch).AddTo(this);
        ChangeOrientation(Screen.Lying);
    }

    /// <summary>Shows one level of a country's restaurant; returns when every picture is there.</summary>
    /// <param name="model">The life on it; none shows the room alone.</param>
    public async Task Load(RestaurantMaster restaurant, FurnitureManager furnitureManager, RestaurantModel? model = null)
    {
        leaves.Sprite = Resources.Get<Sprite>($"home/leaf{restaurant.CountryId}");
        await Task.WhenAll(
            Show(floorLeft, AssetDataLoad.LoadFloorLeft(restaurant.FloorImgId)),
            Show(floorRight, AssetDataLoad.LoadFloorRight(restaurant.FloorImgId)),
            Show(wallLeft, AssetDataLoad.LoadWallLeft(restaurant.WallImgId)),
            Show(wallRight, AssetDataLoad.LoadWallRight(restaurant.WallImgId)),
            Show(backGroundBottomLeft, AssetDataLoad.LoadBackGroundBottomLeft(restaurant.BackgroundImgId)),
            Show(backGroundBottomRight, AssetDataLoad.LoadBackGroundBottomRight(restaurant.BackgroundImgId)),
            Show(backGroundTopLeft, AssetDataLoad.LoadBackGroundTopLeft(restaurant.BackgroundImgId)),
            Show(backGroundTopRight, AssetDataLoad.LoadBackGroundTopRight(restaurant.BackgroundImgId)),
            contents.Load(furnitureManager, model));

        var hasFloor = floorLeft.Sprite is not null && floorRight.Sprite is not null;
        if (!hasFloor) await Show(album, AssetDataLoad.LoadAlbumImage(restaurant.RestaurantId));
        (room.Visible, album.Node.Visible) = (hasFloor, !hasFloor);
        contents.SetActive(hasFloor);
        IsInitialize = true;
    }

    /// <summary>Upright the view is as high as it is wide when lying.</summary>
    public void ChangeOrientation(bool lying)
    {
        var ratio = lying ? Screen.Width / Screen.Height : 1;
        (Camera.HalfHeight, Camera.Position) = (CAMERA_ORTHO_DEFAULT_SIZE / ratio, lying ? LyingStart : UprightStart);
        var (min, max) = (CAMERA_ORTHO_MIN_SIZE / ratio, CAMERA_ORTHO_MAX_SIZE / ratio);
        touchEventHandler.SetRange(min, max, present: min + max - Camera.HalfHeight);
        Limit();
    }

    /// <summary>Stands still under another screen.</summary>
    public void Pause(bool isPause)
    {
        touchEventHandler.Enabled = !isPause;
        contents.Pause(isPause);
    }

    /// <summary>Everybody puts on what he should wear by now.</summary>
    public Task Reload() => contents.Reload();

    /// <summary>Above somebody's head, in canvas units from the middle of the screen.</summary>
    public Vector2 GetScreenPosition(CharacterBase character) => Camera.ToScreen(character.Position + new Vector2(0, PersonHeight));

    public void Clear()
    {
        contents.Clear();
        IsInitialize = false;
    }

    void Swipe(Vector2 swipe)
    {
        Camera.Position -= swipe * CAMERA_SWIPE_MAGNIFICATION;
        Limit();
    }

    /// <summary>A larger scale is a closer view.</summary>
    void Pinch(float scale)
    {
        var (min, max) = touchEventHandler.RangeScale;
        Camera.HalfHeight = min + max - scale;
        Limit();
    }

    /// <summary>Never shows what lies beyond the background.</summary>
    void Limit()
    {
        var half = new Vector2(Camera.HalfHeight * Screen.Width / Screen.Height, Camera.HalfHeight);
        var room = Vector2.Max(Background.Size / 2 - half, Vector2.Zero);
        Camera.Position = Vector2.Clamp(Camera.Position, Background.Center - room, Background.Center + room);
    }

    /// <summary>A missing picture leaves its place empty.</summary>
    static async Task Show(WorldImage image, Task<Sprite?> sprite) => image.Sprite = await sprite.OrNothing();
}
