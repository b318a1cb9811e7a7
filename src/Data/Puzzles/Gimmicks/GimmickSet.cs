namespace Data;

/// <summary>The gimmicks of the present board, and the tally of those completed in the whole play.</summary>
public sealed class GimmickSet(PuzzleRules rules)
{
    readonly List<GimmickBase> gimmickList = [];
    readonly List<GimmickBase> finished = [];

    public IReadOnlyList<GimmickBase> List => gimmickList;

    /// <summary>What the deal must prepare.</summary>
    public GimmickData GimmickData { get; } = new();

    /// <summary>Builds the gimmicks of a board from its rows. The bird's tiles can always come up.</summary>
    /// <param name="addTile">Deliveries of the food box.</param>
    public void Initialize(IEnumerable<GimmickMaster> rows, int addTile)
    {
        finished.AddRange(gimmickList.Where(gimmick => gimmick.IsDone));
        gimmickList.Clear();
        GimmickData.Reset();
        gimmickList.Add(new GimmickPelloWindTile(rules));
        GimmickMaster[] known = [.. rows.Where(row => (GimmickType)row.GimmickType is > GimmickType.None and <= GimmickType.FoodBox)];
        Strip[] strips = [.. known.Where(row => (GimmickType)row.GimmickType == GimmickType.BeltConveyor)
            .Select(row => new Strip(row.PosX * PuzzleConst.TILEWIDTH, row.PosY * PuzzleConst.TILEHEIGHT, row.Param * PuzzleConst.TILEWIDTH))];
        foreach (var row in known.DistinctBy(row => row.GimmickType))
        {
            var type = (GimmickType)row.GimmickType;
            GimmickData.SetValue(type, type == GimmickType.FoodBox ? addTile : row.Param);
            if (type == GimmickType.Line) gimmickList.Add(new GimmickLine(rules));
            if (type == GimmickType.BeltConveyor) gimmickList.Add(new GimmickBeltConveyor(rules, strips));
            if (type == GimmickType.FoodBox) gimmickList.Add(new GimmickFoodBox(rules, addTile, 2 * row.Param));
        }
    }

    /// <summary>Binds them to the dealt board.</summary>
    public void GimmickInitialize(Board board) =>
        board.Strips = [.. gimmickList.OfType<GimmickBeltConveyor>().SelectMany(gimmick => gimmick.Strips)];

    /// <summary>Asks each gimmick whether the tiles just taken fire it.</summary>
    public bool Check(Board board, IReadOnlyList<Tile> taken)
    {
        var isActive = false;
        foreach (var gimmick in gimmickList.Where(gimmick => !gimmick.IsDone)) isActive |= gimmick.Check(board, taken);
        return isActive;
    }

    public bool HasAction(Board board) => gimmickList.Exists(gimmick => gimmick.HasAction(board));

    /// <summary>All that is due after a check, one after the other. What is fired by another one's sweep is not due.</summary>
    public async Task Play(Board board, IGimmickStage stage)
    {
        foreach (var gimmick in gimmickList.FindAll(gimmick => gimmick.HasAction(board)))
            if (gimmick.HasAction(board)) await stage.Show(gimmick, () => gimmick.Play(board));
        foreach (var box in gimmickList.OfType<GimmickFoodBox>()) await stage.Show(box, () => box.FollowUp(board));
    }

    /// <summary>New bird's tiles need a gimmick that has not fired yet.</summary>
    public void AddPelloWindBox()
    {
        if (!gimmickList.Any(gimmick => gimmick is GimmickPelloWindTile { IsDone: false })) gimmickList.Add(new GimmickPelloWindTile(rules, isAdded: true));
    }

    public int GetGimmickScore() => gimmickList.Sum(gimmick => gimmick.GetScore());

    /// <summary>How many gimmicks of each kind were completed.</summary>
    public PuzzleEndGimmick[] GetGimmickCount() =>
        [.. finished.Concat(gimmickList.Where(gimmick => gimmick.IsDone)).GroupBy(gimmick => gimmick.Type)
            .Select(kind => new PuzzleEndGimmick { GimmickType = (int)kind.Key, Num = kind.Count() })];
}
