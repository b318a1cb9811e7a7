namespace Data;

/// <summary>Finds the way from one cell to another. Every turn costs as much as a step, so that people walk in straight lines.</summary>
public static class PathFinder
{
    record struct PathNode(int gCost, Cell fromNode, Direction Direction);

    /// <summary>
    /// The cells at which the way turns, and its end; null when there is none. Furniture blocks it, but not under the first
    /// cell. Reads the floor only, so that it may run on any thread.
    /// </summary>
    public static IReadOnlyList<Cell>? FindPath(FloorMap floor, Cell start, Cell goal)
    {
        (start, goal) = (start with { Z = 0 }, goal with { Z = 0 });
        if (!FloorGeometry.Contains(start) || !FloorGeometry.Contains(goal))
            throw new ArgumentOutOfRangeException(nameof(goal), $"The way from {start} to {goal} leaves the floor.");

        var nodes = new PathNode[FloorGeometry.Size, FloorGeometry.Size];
        var open = new OpenCells();
        open.Add(start, 0);
        while (open.TryTake(out var current))
        {
            if (current == goal) return Corners(nodes, start, goal);
            var (cost, _, direction) = nodes[current.Y, current.X];
            foreach (var (next, facing) in FloorMap.Neighbours(current))
            {
                ref var node = ref nodes[next.Y, next.X];
                // Turns are counted from the side on which a cell was looked at last, even if the way there was no better.
                node.Direction = facing;
                if (open.IsClosed(next)) continue;
                if (floor.IsFurniture(next.Y, next.X))
                {
                    open.Close(next);
                    continue;
                }
                if (node.gCost > 0 && cost + 1 >= node.gCost) continue;
                var isTurn = direction != Direction.None && direction != facing;
                node = new(cost + (isTurn ? 2 : 1), current, facing);
                open.Add(next, node.gCost + Math.Abs(next.X - goal.X) + Math.Abs(next.Y - goal.Y));
            }
        }
        return null;
    }

    static List<Cell> Corners(PathNode[,] nodes, Cell start, Cell goal)
    {
        List<Cell> corners = [goal];
        var (cell, way) = (goal, default(Cell));
        while (cell != start)
        {
            var before = nodes[cell.Y, cell.X].fromNode;
            if (cell != goal && cell - before != way) corners.Add(cell);
            (way, cell) = (cell - before, before);
        }
        corners.Reverse();
        return corners;
    }
}
