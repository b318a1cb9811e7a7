namespace Game;

/// <summary>Shows the board: a display for each tile that lies on it, in the place, order and colour that the rules give it.</summary>
public sealed class FieldManager : Component
{
    /// <summary>The cells of a whole board, and the most by which a smaller one grows.</summary>
    const float Columns = 16, Rows = 24, Closest = 1.4f;

    static readonly Vector2 Middle = TileDisplay.GetPosition(new(7, 10, 0));

    [Wired] Node layerParent = null!;
    [Wired] Node lineTileParent = null!;
    [Wired] TileAcquisitionNgPerformer tileAcquisitionNg = null!;

    readonly Dictionary<Tile, TileDisplay> displays = [];
    readonly Dictionary<int, Sprite> itemImageDic = [];
    Pool<TileDisplay>? tileDisplayPool;
    Vector2 home;

    public Board Board { get; private set; } = null!;

    /// <summary>Answers each tile at the moment in which it is pressed.</summary>
    public Action<TileDisplay>? Tapped { get; set; }

    /// <summary>The displays of all tiles that lie on the board.</summary>
    public IEnumerable<TileDisplay> TileDisplays => Board.Remaining.Select(Display);

    public TileDisplay Display(Tile tile) => displays[tile];

    public Sprite? GetItemSprite(int foodId) => itemImageDic.GetValueOrDefault(foodId);

    protected override void OnCreate() => home = layerParent.Position;

    /// <summary>Loads the pictures of the foods and lays out the dealt board.</summary>
    public async Task Initialize(Board board, IEnumerable<int> foods)
    {
        tileDisplayPool ??= new(Resources.Template<TileDisplay>("Puzzle/Prefabs/TileBasket")!, layerParent);
        await Task.WhenAll(foods.Distinct().Select(id => LoadSprite(id, AssetDataLoad.LoadTileFood))
            .Append(LoadSprite(PuzzleConst.PELLOWIND_TILE_ID, AssetDataLoad.LoadTileGimmick)));
        Board = board; // whoever finds a board here also finds a display for each of its tiles
        CreateTile(board.Remaining);
        SetActiveLayer(false);
    }

    /// <summary>Gives tiles their displays.</summary>
    public void CreateTile(IEnumerable<Tile> tiles)
    {
        foreach (var tile in tiles) Create(tile);
        SortTileColor();
    }

    /// <summary>Brings a small board closer, so that it fills the table like a large one.</summary>
    /// <param name="needsTable">Something drives over the table or lays tiles anywhere on it: all stays where it is.</param>
    public void Approach(bool needsTable)
    {
        var places = Board.Remaining.Where(tile => !tile.IsLine).Select(tile => tile.Place).ToArray();
        var scale = needsTable || places.Length == 0 ? 1 : Math.Clamp(Math.Min(
            Columns / (places.Max(place => place.X) - places.Min(place => place.X) + PuzzleConst.TILEWIDTH),
            Rows / (places.Max(place => place.Y) - places.Min(place => place.Y) + PuzzleConst.TILEHEIGHT)), 1, Closest);
        layerParent.Scale = new(scale);
        // What has grown stands in the middle, or its lowest tiles would lie behind the partner.
        Vector2[] positions = scale > 1 ? [.. places.Select(TileDisplay.GetPosition)] : [Middle];
        layerParent.Position = home + Middle - scale / 2 * (positions.Aggregate(Vector2.Min) + positions.Aggregate(Vector2.Max));
    }

    /// <summary>The whole board grows out of the table, layer after layer.</summary>
    public void SpringUp()
    {
        SetActiveLayer(true);
        foreach (var display in TileDisplays)
            if (!display.Tile.IsLine) display.AddAction(0.16f * display.Tile.Z + 0.012f * (display.Tile.X + display.Tile.Y));
    }

    /// <summary>New tiles fly in, or grow where they lie; those that they lifted follow.</summary>
    public void AddTiles(IReadOnlyCollection<Tile> added, Vector2? from = null)
    {
        if (added.Count == 0) return;
        CreateTile(added);
        var flying = 0;
        foreach (var tile in added)
        {
            if (from is { } place) Display(tile).FlyIn(place, 0.05f * flying++);
            else Display(tile).AddAction();
        }
        foreach (var display in TileDisplays.Where(display => !display.Tile.IsLine && !added.Contains(display.Tile))) Follow(display);
    }

    /// <summary>Clears the table for the next board.</summary>
    public void Clear()
    {
        foreach (var tile in displays.Keys.ToArray()) Return(tile);
    }

    /// <summary>Shows which tiles are covered, and lets the queue move up. A shuffle may have brought tiles from one to the other.</summary>
    public void SortTileColor()
    {
        foreach (var tile in Board.Remaining)
        {
            Hang(Display(tile));
            Display(tile).SortColor(Board.IsUncovered(tile));
        }
        var place = 0;
        foreach (var tile in Board.Remaining.Where(tile => tile.IsLine).OrderBy(tile => tile.Place.QueueOrder)) Display(tile).Queue(place++);
    }

    /// <summary>Lets displays glide to where their tiles lie now.</summary>
    public void MoveTiles(IEnumerable<Tile> tiles)
    {
        foreach (var tile in tiles) Follow(Display(tile));
        SortTileColor();
    }

    /// <summary>A tile left the board and its effect is over: the display waits for the next one.</summary>
    public void Return(Tile tile)
    {
        if (!displays.Remove(tile, out var display) || !display.Exists()) return;
        display.StopTweens();
        display.Node.Visible = false;
        tileDisplayPool!.Return(display);
    }

    /// <summary>Brings taken tiles back with displays like new ones.</summary>
    public void PutBack(IEnumerable<Tile> tiles)
    {
        foreach (var tile in tiles)
        {
            Return(tile);
            Create(tile).UndoAction();
        }
        SortTileColor();
    }

    /// <summary>Refuses a tapped tile; those that hold it down or in show themselves.</summary>
    public void ShakeRoundTile(TileDisplay display)
    {
        tileAcquisitionNg.Run(display);
        foreach (var holder in Board.HoldersOf(display.Tile)) Display(holder).Hop();
    }

    public void ColorReset()
    {
        foreach (var display in TileDisplays) display.GrayOut(false);
    }

    public void SetActiveLayer(bool isActive) => layerParent.Visible = lineTileParent.Visible = isActive;

    TileDisplay Create(Tile tile)
    {
        var display = displays[tile] = tileDisplayPool!.Rent();
        display.Node.SetParent(tile.IsLine ? lineTileParent : layerParent);
        display.Initialize(tile, GetItemSprite(tile.TileID));
        display.ResetGridPosition();
        display.Tapped ??= () => Tapped?.Invoke(display);
        return display;
    }

    /// <summary>Board and queue hang apart. Only in the queue some tiles are out of sight.</summary>
    void Hang(TileDisplay display)
    {
        var parent = display.Tile.IsLine ? lineTileParent : layerParent;
        if (display.Node.Parent != parent) display.Node.SetParent(parent, keepWorldPlace: true);
        if (!display.Tile.IsLine) display.Node.Visible = true;
    }

    void Follow(TileDisplay display)
    {
        Hang(display);
        display.SortValue();
        display.TilePositionMove();
    }

    /// <summary>A tile without its picture stays blank, and the play runs.</summary>
    async Task LoadSprite(int id, Func<int, Task<Sprite?>> load)
    {
        if (await load(id).OrNothing() is { } sprite) itemImageDic[id] = sprite;
    }
}
