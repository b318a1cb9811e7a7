namespace Game;

/// <summary>
/// Shows one tile. The outer node carries place and tap box and is moved by the board alone; effects play on the picture
/// inside and leave it at rest.
/// </summary>
public sealed class TileDisplay : Component
{
    const int ChosenOrder = 175, ShadowOrder = 80, LayerOrder = 100;
    const int DROP_SORT_ORDER = 1000;
    const float ChosenScale = 1.05f, MoveTime = 0.5f, UncoverTime = 0.18f, UncoverLight = 0.2f, FlightTime = 0.42f;

    [Wired] Node picture = null!;
    [Wired] WorldImage shadow = null!;
    [Wired] WorldImage glow = null!;
    [Wired] WorldImage face = null!;
    [Wired] WorldImage cover = null!;
    [Wired] WorldImage line = null!;
    [Setting] public Sprite? ShadowLow { get; set; }
    [Setting] public Sprite? ShadowHigh { get; set; }

    TileLook look = TileLook.Plain;
    Tween? lookChange;
    bool isFront = true, isGray;
    int queuePlace;

    public Tile Tile { get; private set; } = null!;

    /// <summary>Runs at the press, in the same frame.</summary>
    internal Action? Tapped { get; set; }

    /// <summary>What effects may shake, turn, scale and tint.</summary>
    public Node Picture => picture;

    public WorldImage ItemRenderer => face;

    /// <summary>Its place on the board or in the queue, seen from the parent of either.</summary>
    public Vector2 TilePosition => Tile.IsLine ? QueuePosition(queuePlace) : GetPosition(Tile.Place);

    protected override void OnCreate() => Pointer.Down.Subscribe(_ => Tapped?.Invoke()).AddTo(this);

    public static Vector2 GetPosition(Place place) => new(
        0.375f * place.X - 0.15f * place.Z - PuzzleConst.TILE_ADJUST_X,
        0.3125f * place.Y - 0.15f * place.Z - PuzzleConst.TILE_ADJUST_Y);

    /// <summary>Places in the queue are counted from 0, the front.</summary>
    public static Vector2 QueuePosition(int place) => new(0.75f * place + 0.25f, -0.05f);

    /// <summary>Moves up in the queue; only its first tiles are seen.</summary>
    public void Queue(int place)
    {
        Node.Visible = place < PuzzleConst.LINE_GIMMICK_TILE_MAX;
        if (queuePlace == place && Node.Position == TilePosition) return;
        queuePlace = place;
        TilePositionMove();
    }

    /// <summary>Shows a tile as if nothing had happened to this display before.</summary>
    public void Initialize(Tile tile, Sprite? food)
    {
        Tile = tile;
        (isFront, isGray, queuePlace) = (true, false, tile.Place.QueueOrder - 1);
        lookChange?.Stop();
        Show(TileLook.Plain);
        Rest();
        face.Sprite = food;
        face.Color = Color.White;
        face.Brightness = 0;
        shadow.Node.Visible = true;
        shadow.Node.Alpha = 1;
        Node.Alpha = 1;
        Pointer.Enabled = true;
        SelectTile(false);
        SortValue();
    }

    /// <summary>Lets it glow as part of a hint.</summary>
    public void Shine(bool isHinted) => glow.Node.Visible = isHinted;

    public void SetItemImage(Sprite? food) => face.Sprite = food;

    /// <summary>Brings the picture back to its place, angle and size.</summary>
    public void Rest()
    {
        picture.Position = default;
        picture.Rotation = 0;
        picture.Scale = Vector2.One;
        Node.Scale = Vector2.One;
        Node.Rotation = 0;
        shadow.Node.Position = default;
    }

    /// <summary>Takes the drawing order of the tile's place.</summary>
    public void SortValue()
    {
        Node.Order = Tile.SortValue;
        shadow.Node.Order = Tile.IsLine ? 0 : LayerOrder * Tile.Z + ShadowOrder;
        shadow.Sprite = Tile.Z == 0 ? ShadowLow : ShadowHigh;
    }

    /// <summary>Marks the first tile of a pair; the tile rises a little and glows.</summary>
    public void SelectTile(bool select)
    {
        glow.Node.Visible = line.Node.Visible = select;
        if (Tile.Acquired) return;
        Node.Order = select && !Tile.IsLine ? LayerOrder * Tile.Z + ChosenOrder : Tile.SortValue;
        picture.ScaleTo(select ? ChosenScale : 1, 0.08f, Ease.OutBack);
    }

    /// <summary>Shows whether another tile lies on it; one that comes free lights up.</summary>
    public void SortColor(bool isFront)
    {
        if (isFront && !this.isFront)
        {
            face.Brightness = UncoverLight;
            face.BrightnessTo(0, 2 * UncoverTime);
        }
        this.isFront = isFront;
        ChangeLook();
    }

    public void GrayOut(bool isDisplay)
    {
        isGray = isDisplay;
        ChangeLook();
    }

    /// <summary>Leaves the board's order: it is drawn above everything and takes no more taps.</summary>
    public void AcquireTile()
    {
        this.StopTweens();
        SelectTile(false);
        Pointer.Enabled = false;
        shadow.Node.Visible = false;
        Node.Order = DROP_SORT_ORDER;
    }

    /// <summary>Shows how far it is off the table: the higher, the farther off and paler its shadow falls.</summary>
    public void Hover(float height, float seconds)
    {
        shadow.MoveTo(new Vector2(0.14f, -0.42f) * height, seconds);
        shadow.Node.FadeTo(1 - 0.45f * height, seconds);
    }

    /// <summary>Rises from the board: it glows, grows, and its shadow falls on what lies below.</summary>
    public void Lift(float seconds)
    {
        glow.Node.Visible = shadow.Node.Visible = true;
        shadow.Sprite = ShadowHigh;
        shadow.Node.Order = DROP_SORT_ORDER - 1;
        shadow.MoveTo(new Vector2(0.08f, -0.18f), seconds, Ease.OutQuad);
        picture.ScaleTo(1.14f, seconds, Ease.OutBack);
    }

    public void ResetGridPosition() => Node.Position = TilePosition;

    /// <summary>Glides to the tile's place.</summary>
    public Tween TilePositionMove() => Node.MoveTo(TilePosition, MoveTime, Ease.OutCubic);

    /// <summary>Grows where it stands.</summary>
    public void AddAction(float delay = 0)
    {
        ResetGridPosition();
        picture.Scale = default;
        picture.ScaleTo(1, 0.3f, Ease.OutBack).Delay(delay);
        shadow.Node.Alpha = 0;
        shadow.FadeTo(1, 0.2f).Delay(delay + 0.15f);
    }

    /// <summary>Springs out of a box into its place.</summary>
    public void FlyIn(Vector2 worldPlace, float delay)
    {
        Node.WorldPosition = worldPlace;
        Node.Order = DROP_SORT_ORDER;
        picture.Scale = default;
        shadow.Node.Alpha = 0;
        Sequence.On(this)
            .At(delay, Node.JumpTo(TilePosition, 1.2f, 1, FlightTime, Ease.OutSine))
            .At(delay, picture.ScaleTo(1.15f, FlightTime))
            .At(delay + FlightTime, SortValue)
            .At(delay + FlightTime, picture.ScaleTo(1, 0.15f, Ease.OutBack))
            .At(delay + FlightTime, shadow.Node.FadeTo(1, 0.1f));
    }

    /// <summary>Draws the eye without leaving its place.</summary>
    public void Hop() => Sequence.On(this).Then(picture.MoveYTo(0.15f, 0.1f, Ease.OutQuad)).Then(picture.MoveYTo(0, 0.14f, Ease.InQuad));

    /// <summary>Jumps back from below the screen.</summary>
    public void UndoAction()
    {
        Node.Position = new(Loop.Random.Next(10) - 5, -10);
        Node.Scale = new(1.2f);
        Node.JumpTo(TilePosition, 5, 1, 0.8f, Ease.OutQuad);
        Node.ScaleTo(1, 0.8f);
    }

    void ChangeLook()
    {
        var goal = isGray ? TileLook.Gray : isFront ? TileLook.Plain : TileLook.Covered(Tile.Z);
        if (goal == look) return;
        var start = Current;
        look = goal;
        lookChange?.Stop();
        lookChange = Tween.Value(0, 1, UncoverTime, share => Paint(TileLook.Lerp(start, goal, share)));
    }

    TileLook Current => new(face.Tint, face.MaskAmount, cover.Node.Visible ? cover.Node.Alpha : 0);

    void Show(TileLook shown)
    {
        look = shown;
        Paint(shown);
    }

    void Paint(TileLook shown)
    {
        (face.Tint, face.Mask, face.MaskAmount) = (shown.Tint, TileLook.Mask, shown.MaskAmount);
        (cover.Node.Visible, cover.Node.Alpha) = (shown.Glass > 0, shown.Glass);
    }
}
