using System.Numerics;
using System.Text;
using Engine;

/// <summary>Furniture of plain colours, each part narrower than the one behind it: a line through the middle tells what is drawn over what.</summary>
public sealed class FurnitureTests : AssetTest
{
    const int Id = 7;
    const string Folder = "Restaurant/Furnitures/furniture_7";

    static readonly Dictionary<char, Color> paints = new()
    {
        ['P'] = new(1, 1, 1), ['B'] = new(1, 0, 0), ['G'] = new(1, 1, 0), ['F'] = new(0, 0, 1), ['M'] = new(0, 1, 0),
    };

    public FurnitureTests()
    {
        foreach (var facing in (string[])["se", "ne"])
        {
            Paint('P', 160, $"{Folder}/{facing}/furniture_7_png");
            Paint('B', 160, $"{Folder}/{facing}/furniture_7_back_png");
            Paint('F', 80, $"{Folder}/{facing}/furniture_7_front_png");
            Move($"{Folder}/{facing}/furnitureAnimationIdle/furnitureAnimationIdle_7_prefab");
        }
        Paint('M', 20, "moving_png");
        Move($"{Folder}/furnitureAnimation/furnitureAnimationIdle_7_prefab");
        Host.Files[AssetManager.Settings.CatalogFileName] = Host.Catalog;
        AssetManager.Instance.Initialize(() => Progress, Host.Address, 1);
        Driver.Finish(AssetManager.GetAssetManager().UpdateVersion("1"));
    }

    /// <summary>Picture, or back, guest and front of a chair, and what moves at the right edge of the front.</summary>
    [Theory]
    [InlineData(FurnitureType.Chair, FurnitureAnimationType.None, Direction.SE, "BGFGB")]
    [InlineData(FurnitureType.Chair, FurnitureAnimationType.Animation, Direction.NE, "BGFMGB")]
    [InlineData(FurnitureType.Chair, FurnitureAnimationType.Custom, Direction.SE, "BGFMGB")]
    [InlineData(FurnitureType.Chair, FurnitureAnimationType.Custom, Direction.SW, "BGMFGB")]
    [InlineData(FurnitureType.Table, FurnitureAnimationType.None, Direction.SE, "P")]
    [InlineData(FurnitureType.Table, FurnitureAnimationType.Animation, Direction.NE, "M")]
    [InlineData(FurnitureType.Table, FurnitureAnimationType.Custom, Direction.NW, "PMP")]
    public void What_moves_is_drawn_over_the_piece_and_mirrored_with_it(FurnitureType type, FurnitureAnimationType animation, Direction direction, string seen)
    {
        var view = Resources.Template<RestaurantFurnitureViewBase>($"Restaurant/Prefabs/Furnitures/{(type == FurnitureType.Chair ? "Chair" : "Furniture")}View")!.Copy();
        Driver.Finish(view.Initialize(new(
            new() { FurnitureId = Id, Direction = (int)direction }, new() { FurnitureId = Id, Width = 1, Height = 1, Depth = 1, Type = (int)type, AnimationType = (int)animation })));
        if (type == FurnitureType.Chair) view.Include(Guest(view.Node.WorldPosition));
        view.SetDrawOrder(0);
        view.Node.Scene.Camera.Position = view.Node.WorldPosition;
        Driver.Frames(1);

        var picture = Screen.Capture();
        var line = new StringBuilder();
        foreach (var pixel in picture.Pixels.Slice(picture.Height / 2 * picture.Width, picture.Width))
            foreach (var (letter, paint) in paints)
                if (pixel == paint && (line.Length == 0 || line[^1] != letter)) line.Append(letter);
        Assert.Equal(seen, $"{line}");
    }

    static Person Guest(Vector2 place)
    {
        var guest = new Node("guest").Add<Person>();
        (guest.Node.Layer, guest.Node.WorldPosition) = ("Objects", place);
        guest.Node.Add<WorldImage>().Sprite = new("guest", Picture.Decode(Bar('G', 120)));
        return guest;
    }

    void Move(string loadPath) => Host.Add(loadPath, true, """<Animator><WorldImage x="0.4" sprite="@moving_png" /><Clip name="Idle" length="1" loop="yes" /></Animator>"""u8.ToArray(), "moving_png");

    void Paint(char paint, int width, string loadPath) => Host.AddPicture(loadPath, Bar(paint, width));

    static byte[] Bar(char paint, int width)
    {
        var pixels = new Color[width * 20];
        Array.Fill(pixels, paints[paint]);
        return Picture.Of(width, 20, pixels).ToPng();
    }

    sealed class Person : RestaurantContentBase
    {
        public override int drawOrderRange => 3;
        public override void SetDrawOrder(int baseOrder) => Node.Order = baseOrder;
    }
}
