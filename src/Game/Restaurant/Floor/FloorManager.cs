namespace Game;

/// <summary>The restaurant floor: its pictures, its furniture and the people among it.</summary>
public sealed class FloorManager : Component
{
    /// <summary>How high somebody stands, in world units.</summary>
    const float PersonHeight = 1.4f;

    [Wired] FloorCamera floorCamera = null!;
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

    /// <summary>Looks at the house anew, after the window has been turned.</summary>
    public void ChangeOrientation() => floorCamera.Begin();

    /// <summary>Stands still under another screen.</summary>
    public void Pause(bool isPause)
    {
        floorCamera.Enabled = !isPause;
        floorCamera.LetGo();
        contents.Pause(isPause);
    }

    /// <summary>Everybody puts on what he should wear by now.</summary>
    public Task Reload() => contents.Reload();

    /// <summary>Above somebody's head, in canvas units from the middle of the screen.</summary>
    public Vector2 GetScreenPosition(CharacterBase character) => Node.Scene.Camera.ToScreen(character.Position + new Vector2(0, PersonHeight));

    public void Clear()
    {
        contents.Clear();
        IsInitialize = false;
    }

    /// <summary>A missing picture leaves its place empty.</summary>
    static async Task Show(WorldImage image, Task<Sprite?> sprite) => image.Sprite = await sprite.OrNothing();
}
