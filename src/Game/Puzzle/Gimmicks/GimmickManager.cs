using App;

namespace Puzzles;

/// <summary>Shows the gimmicks of the board and stages what they do.</summary>
public sealed class GimmickManager : Component
{
    [Wired] FieldManager fieldManager = null!;
    [Wired] GimmickLineView lineView = null!;
    [Wired] GimmickFoodBoxView foodBoxView = null!;
    [Wired] BeltConveyorPerformer beltConveyor = null!;
    [Wired] PellowindGimmickPerformer pellowind = null!;
    [Wired] Node beltConveyorParent = null!;

    readonly List<GimmickBeltConveyorView> belts = [];
    PuzzlePlay play = null!;

    Board Board => play.Board;

    /// <summary>Shows the gimmicks of a dealt board.</summary>
    public void Initialize(PuzzlePlay play)
    {
        this.play = play;
        lineView.Park(Board.WaitingCount);
        foodBoxView.Node.Visible = FoodBox is not null;
        foodBoxView.SetImage(fieldManager.GetItemSprite(Board.FoodBoxTargetId));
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
        if (FoodBox is { } box) foodBoxView.SetCounts(box.Remaining, Board.StockCount / 2);
    }

    /// <summary>Plays all gimmicks that the last tiles fired, one after the other.</summary>
    public async Task Play()
    {
        foreach (var gimmick in play.Gimmicks.List.Where(gimmick => gimmick.HasAction(Board)).ToArray())
        {
            if (!gimmick.HasAction(Board)) continue;
            if (gimmick is GimmickFoodBox box) await Deliver(() => box.Play(Board));
            else await Carry(gimmick);
        }
        foreach (var box in play.Gimmicks.List.OfType<GimmickFoodBox>()) await Deliver(() => box.FollowUp(Board));
    }

    GimmickFoodBox? FoodBox => play.Gimmicks.List.OfType<GimmickFoodBox>().FirstOrDefault();

    async Task Carry(GimmickBase gimmick)
    {
        TileDisplay[] displays = [.. fieldManager.TileDisplays];
        foreach (var belt in belts.Where(_ => gimmick is GimmickBeltConveyor)) belt.PlayTween();
        await (gimmick switch
        {
            GimmickLine => lineView.Carry(displays),
            GimmickBeltConveyor => beltConveyor.Carry(displays),
            _ => pellowind.Carry(displays)
        });
        gimmick.Play(Board);
        foreach (var display in displays) fieldManager.Return(display.Tile);
    }

    async Task Deliver(Func<IReadOnlyList<Tile>> deliver)
    {
        int stock = Board.StockCount;
        var added = deliver();
        if (added.Count == 0 && Board.StockCount == stock) return;
        fieldManager.AddTiles(added);
        ViewUpdate();
        foodBoxView.Open();
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ADD_TILE);
        if (Board.StockCount > stock) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ADD_TILE_COUNT_INCREASE, channel: SoundManager.SUB1_SE_CHANNEL);
        await Wait.Seconds(0.6f);
    }
}
