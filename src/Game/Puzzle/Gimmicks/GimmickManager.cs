/*
 * Keeps the gimmick views in step with the board and stages each gimmick when its turn comes.
 * Initialize has to run first, since Board, Source and FoodBox all read the play it stores. Show
 * sends a food box to Deliver and everything else to Carry. Both receive act, which carries out
 * the gimmick's step and returns tiles, and each decides at which moment of the staging it runs.
 */
namespace Game;

/// <summary>Shows the gimmicks of the board and stages what they do.</summary>
public sealed class GimmickManager : Component
{
    [Wired] FieldManager fieldManager = null!;
    [Wired] GimmickLineView lineView = null!;
    [Wired] GimmickFoodBoxView foodBoxView = null!;
    [Wired] BeltConveyorPerformer beltConveyor = null!;
    [Wired] PellowindGimmickPerformer pellowind = null!;
    [Wired] Node beltConveyorParent = null!;
    [Wired] Text bonusText = null!;

    readonly List<GimmickBeltConveyorView> belts = [];
    PuzzlePlay play = null!;

    Board Board => play.Board;

    /// <summary>Where new tiles come from; null without a food box.</summary>
    public Vector2? Source => FoodBox is null ? null : foodBoxView.Node.WorldPosition;

    protected override void OnCreate() => bonusText.Node.Visible = false;

    /// <summary>Shows the gimmicks of a dealt board.</summary>
    public void Initialize(PuzzlePlay play)
    {
        this.play = play;
        // Parking comes before the ViewUpdate at the end, so that the first count of the new board
        // appears without sound.
        lineView.Park(Board.WaitingCount);
        foodBoxView.Node.Visible = FoodBox is not null;
        foodBoxView.Stand(isQueue: Board.WaitingCount > 0);
        foodBoxView.SetImage(fieldManager.GetItemSprite(Board.FoodBoxTargetId));
        // Strips differ from board to board, so the old belts go before new ones are copied.
        foreach (var belt in belts) belt.Node.Destroy();
        belts.Clear();
        foreach (var strip in Board.Strips)
        {
            var belt = Resources.Template<GimmickBeltConveyorView>("Puzzle/Prefabs/Gimmick/BeltConveyorView")!.Copy(beltConveyorParent);
            belt.SetStrip(strip);
            belts.Add(belt);
        }
        ViewUpdate();
    }

    public void ViewUpdate()
    {
        lineView.SetLineCount(Board.WaitingCount);
        if (FoodBox is not { } box) return;
        // The stock is counted in tiles but shown in pairs: 6 tiles read as +3.
        foodBoxView.SetCounts(box.Remaining, Board.StockCount / 2);
        // The food starts midway between the two counted tiles, which are read only while the box
        // is active.
        if (box.IsActive) foodBoxView.Collect((PlaceOf(box.Counted[0]) + PlaceOf(box.Counted[1])) / 2);

        Vector2 PlaceOf(Tile tile) => fieldManager.Display(tile).Node.WorldPosition;
    }

    /// <summary>What a gimmick has earned, big in the middle. When it flies off to the score, that can roll up.</summary>
    public async Task ShowScore(int score)
    {
        var node = bonusText.Node;
        bonusText.Value = $"+{score.ToStringThousandSeparator()}";
        (node.Visible, node.Position, node.Scale) = (true, new(0, 60), new(0.3f));
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        // Waits only for the pop and a short rest, 0.53 seconds together. The flight to the score
        // runs on after the method has returned.
        await Wait.For(Sequence.On(node).Then(node.ScaleTo(1.25f, 0.16f)).Then(node.ScaleTo(1, 0.12f)).Wait(0.25f));
        Sequence.On(node)
            .Then(node.MoveTo(new Vector2(180, 615), 0.2f, Ease.InQuad)).With(node.ScaleTo(0.4f, 0.2f, Ease.InQuad))
            .Done(() => node.Visible = false);
    }

    /// <summary>Shows a gimmick at its step on the board.</summary>
    public Task Show(GimmickBase gimmick, Func<IReadOnlyList<Tile>> act) => gimmick is GimmickFoodBox box ? Deliver(box, act) : Carry(gimmick, act);

    GimmickFoodBox? FoodBox => play.Gimmicks.List.OfType<GimmickFoodBox>().FirstOrDefault();

    async Task Carry(GimmickBase gimmick, Func<IReadOnlyList<Tile>> act)
    {
        // A copy, because the displays are handed back to fieldManager while the loop below walks
        // through them.
        TileDisplay[] displays = [.. fieldManager.TileDisplays];
        // The conveyor's own belts fold as its show starts; with another gimmick they stay until
        // the tiles are gone.
        if (gimmick is GimmickBeltConveyor) FoldBelts();
        await (gimmick switch
        {
            GimmickLine => lineView.Carry(displays),
            GimmickBeltConveyor => beltConveyor.Carry(displays),
            _ => pellowind.Carry(displays)
        });
        // Runs only after the show, and the tiles it returns are not needed here.
        act();
        foreach (var display in displays) fieldManager.Return(display.Tile);
        if (gimmick is not GimmickBeltConveyor) FoldBelts();
    }

    /// <summary>Without tiles there is nothing for them to wait for.</summary>
    void FoldBelts() => belts.ForEach(belt => belt.PlayTween());

    /// <summary>What it has counted flies in first.</summary>
    async Task Deliver(GimmickFoodBox box, Func<IReadOnlyList<Tile>> act)
    {
        // Gives collected food its 0.7 seconds of flight and a little more before the box opens.
        if (box.IsActive) await Wait.Seconds(GimmickFoodBoxView.Collection + 0.1f);
        // Remembered before act, which may raise the stock; the comparisons below depend on it.
        var stock = Board.StockCount;
        var added = act();
        // Neither new tiles nor new stock: the box stays shut and silent.
        if (added.Count == 0 && Board.StockCount == stock) return;
        fieldManager.AddTiles(added, Source);
        ViewUpdate();
        foodBoxView.Open();
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ADD_TILE);
        // Plays on a channel of its own, alongside the sound above.
        if (Board.StockCount > stock) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ADD_TILE_COUNT_INCREASE, channel: SoundManager.SUB1_SE_CHANNEL);
        // The wait grows with the delivery: 10 tiles take 1 second.
        await Wait.Seconds(0.5f + 0.05f * added.Count);
    }
}
