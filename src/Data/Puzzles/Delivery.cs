namespace Data;

/// <summary>New tiles that slide in under the stack and lift what lies on their places.</summary>
sealed class Delivery(IReadOnlyList<Tile> board, IEnumerable<FieldData> slots)
{
    readonly List<Tile> lying = [.. board.Where(tile => !tile.Acquired && !tile.IsLine)];
    readonly Stack<List<Tile>> lifts = [];
    readonly FieldData[] slots = [.. slots];

    /// <summary>Makes as many tiles as find room, always an even number: first where nothing lies, then under lower stacks.</summary>
    public List<Tile> Place(int count)
    {
        var added = new List<Tile>();
        for (var layer = 0; layer < PuzzleConst.TILE_Z_MAX; layer++)
            foreach (var slot in slots)
            {
                if (added.Count == count) break;
                if (lying.Any(tile => tile.Z == layer && tile.Overlaps(slot.X, slot.Y))) continue;
                var tile = new Tile(slot.X, slot.Y, 0);
                if (!TryLift(tile)) continue;
                lying.Add(tile);
                added.Add(tile);
            }
        if (added.Count % 2 == 1)
        {
            added.RemoveAt(added.Count - 1);
            LowerLast();
        }
        return added;
    }

    public void TakeBack()
    {
        while (lifts.Count > 0) LowerLast();
    }

    void LowerLast() => lifts.Pop().ForEach(tile => tile.Lift(-1));

    /// <summary>Lifts what lies where the tile goes, and whatever lies on that; not possible when something would leave the top layer.</summary>
    bool TryLift(Tile under)
    {
        var rising = new List<Tile>();
        Add(under, 0);
        for (var i = 0; i < rising.Count; i++) Add(rising[i], rising[i].Z + 1);
        if (rising.Any(tile => tile.Z == PuzzleConst.TILE_Z_MAX - 1)) return false;
        rising.ForEach(tile => tile.Lift(1));
        lifts.Push(rising);
        return true;

        void Add(Tile below, int layer) =>
            rising.AddRange(lying.Where(tile => tile.Z == layer && tile.Overlaps(below) && !rising.Contains(tile)));
    }
}
