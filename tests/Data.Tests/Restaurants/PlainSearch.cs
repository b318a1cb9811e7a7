/// <summary>The search for a way as it is defined: all open cells are looked through at every step.</summary>
static class PlainSearch
{
    sealed class Node(int x, int y)
    {
        public readonly Cell Cell = new(x, y);
        public int Cost = int.MaxValue, Estimate;
        public Node? From;
        public Direction Direction;
    }

    public static IReadOnlyList<Cell>? FindPath(FloorMap floor, Cell from, Cell to)
    {
        var nodes = new Node[40, 40];
        for (var x = 0; x < 40; x++)
            for (var y = 0; y < 40; y++)
                nodes[x, y] = new(x, y);
        var closed = new HashSet<Node>();
        var slots = new List<Node?>();
        var free = new Stack<int>();
        var start = nodes[from.X, from.Y];
        (start.Cost, start.Estimate) = (0, Distance(from, to));
        slots.Add(start);
        while (slots.OfType<Node>().Any())
        {
            var current = slots.OfType<Node>().MinBy(node => node.Cost + node.Estimate)!;
            if (current.Cell == to) return Corners(current);
            var slot = slots.IndexOf(current);
            slots[slot] = null;
            free.Push(slot);
            if (slots.TrueForAll(node => node is null))
            {
                slots.Clear();
                free.Clear();
            }
            closed.Add(current);
            foreach (var (cell, facing) in FloorMap.Neighbours(current.Cell))
            {
                var next = nodes[cell.X, cell.Y];
                next.Direction = facing;
                if (closed.Contains(next)) continue;
                if (floor.IsFurniture(cell.Y, cell.X))
                {
                    closed.Add(next);
                    continue;
                }
                var cost = current.Cost + 1;
                if (cost < next.Cost)
                {
                    next.From = current;
                    next.Cost = current.Direction != Direction.None && current.Direction != next.Direction ? cost + 1 : cost;
                    next.Estimate = Distance(cell, to);
                }
                if (slots.Contains(next)) continue;
                if (free.TryPop(out var place)) slots[place] = next;
                else slots.Add(next);
            }
        }
        return null;
    }

    static int Distance(Cell a, Cell b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    static List<Cell> Corners(Node end)
    {
        var route = new List<Cell>();
        for (var node = end; node is not null; node = node.From) route.Insert(0, node.Cell);
        return [.. route.Where((cell, i) => i == route.Count - 1 || i > 0 && cell - route[i - 1] != route[i + 1] - cell)];
    }
}
