namespace Data;

/// <summary>Which cells of the floor are taken, and which of the others can be reached from the entrance.</summary>
public sealed class FloorMap
{
    static readonly Direction[] NeighbourOrder = [Direction.NW, Direction.SW, Direction.SE, Direction.NE];

    readonly int[,] data = new int[FloorGeometry.Size, FloorGeometry.Size];
    readonly HashSet<Cell> activeHashSet = [];

    /// <summary>The type of the furniture on each cell, row by row; 0 is free.</summary>
    public int[,] Data => data;

    /// <summary>The reached cells, the places where an idle character may stand.</summary>
    public IReadOnlyCollection<Cell> Reached => activeHashSet;

    public void ResetValue() => Array.Clear(data);

    public int GetValue(Cell cell) => data[cell.Y, cell.X];

    public bool IsFurniture(int y, int x) => data[y, x] != 0;

    /// <summary>Marks the cells of a footprint; what hangs over the edge marks the edge.</summary>
    public void SetContentValue(RestaurantContentRect rect, int type)
    {
        foreach (var cell in rect.Cells())
            data[Math.Clamp(cell.Y, 0, FloorGeometry.Size - 1), Math.Clamp(cell.X, 0, FloorGeometry.Size - 1)] = type;
    }

    /// <summary>The cells beside one, in the order in which every search looks at them.</summary>
    public static IEnumerable<(Cell Cell, Direction Facing)> Neighbours(Cell cell)
    {
        foreach (var direction in NeighbourOrder)
        {
            var next = cell.Step(direction);
            if (FloorGeometry.Contains(next)) yield return (next, direction);
        }
    }

    /// <summary>Every free cell that can be walked to.</summary>
    public IReadOnlySet<Cell> FindOpen(Cell start)
    {
        var found = new HashSet<Cell> { start };
        var open = new Queue<Cell>([start]);
        while (open.TryDequeue(out var current))
            foreach (var (next, _) in Neighbours(current))
                if (!IsFurniture(next.Y, next.X) && found.Add(next)) open.Enqueue(next);
        return found;
    }

    /// <summary>
    /// Floods the free floor from the entrance. Dead ends, cells whose free neighbours were all taken before them, stay out:
    /// nobody is sent to stand in them.
    /// </summary>
    public void FindReached(Cell start)
    {
        var open = new OpenCells();
        open.Add(start, 0);
        while (open.TryTake(out var current))
            foreach (var (next, _) in Neighbours(current))
            {
                if (open.IsClosed(next)) continue;
                if (IsFurniture(next.Y, next.X))
                {
                    open.Close(next);
                    continue;
                }
                activeHashSet.Add(current);
                open.Add(next, 0);
            }
    }

    /// <summary>A place for somebody who has nowhere to go; only after the floor has been flooded.</summary>
    public Cell RandomEmptyPos(Random random) => activeHashSet.ElementAt(random.Next(activeHashSet.Count));
}
