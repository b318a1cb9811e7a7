namespace Data;

/// <summary>
/// The cells that a search of the floor has still to look at, the cheapest first. Each keeps its slot while it waits, and a
/// newcomer takes the slot that was freed last; among equally cheap cells the lowest slot comes first.
/// </summary>
sealed class OpenCells
{
    const int Unseen = 0, Closed = -1;

    readonly PriorityQueue<Cell, long> waiting = new();
    readonly Stack<int> free = [];
    readonly int[] slots = new int[FloorGeometry.Size * FloorGeometry.Size];
    int count, last;

    public bool IsClosed(Cell cell) => Slot(cell) == Closed;

    public void Close(Cell cell) => Slot(cell) = Closed;

    /// <summary>A cell that waits already may only become cheaper.</summary>
    public void Add(Cell cell, int cost)
    {
        ref var slot = ref Slot(cell);
        if (slot == Unseen)
        {
            count++;
            slot = free.TryPop(out var freed) ? freed : ++last;
        }
        waiting.Enqueue(cell, (long)cost << 32 | (uint)slot);
    }

    /// <summary>Takes out the cell that comes first, and closes it.</summary>
    public bool TryTake(out Cell cell)
    {
        while (waiting.TryDequeue(out cell, out _))
        {
            if (IsClosed(cell)) continue; // it had become cheaper and was taken before
            free.Push(Slot(cell));
            Close(cell);
            if (--count == 0)
            {
                free.Clear();
                last = 0;
            }
            return true;
        }
        return false;
    }

    ref int Slot(Cell cell) => ref slots[cell.Y * FloorGeometry.Size + cell.X];
}
