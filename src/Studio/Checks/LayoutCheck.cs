namespace Studio.Checks;

/// <summary>Board layouts: complete orders, no overlap, nothing that floats, nothing outside the board.</summary>
sealed class LayoutCheck : ICheck
{
    const int Right = 14, Top = 20;

    public void Run(CheckContext context)
    {
        var layouts = context.Workspace.Layouts;
        Parallel.ForEach(layouts.Numbers, number =>
        {
            if (Fault(layouts.Get(number)) is { } fault) context.Workspace.Problems.Add(layouts.OriginOf(number), $"layout {number}: {fault}");
        });
    }

    public static string? Fault(FieldInfo layout)
    {
        var slots = layout.FieldList;
        if (!slots.Select(slot => slot.Order).Order().SequenceEqual(Enumerable.Range(1, slots.Count))) return "its order has gaps";
        foreach (var slot in slots)
        {
            var place = $"the tile at {slot.X}, {slot.Y} on layer {slot.Z}";
            if (slot.X is < 0 or > Right || slot.Y is < 0 or > Top || slot.Z is < 0 or >= PuzzleConst.TILE_Z_MAX) return $"{place} lies outside the board";
            if (slots.Any(other => other != slot && other.Z == slot.Z && Shared(slot, other) > 0)) return $"{place} overlaps another";
            if (slot.Z > 0 && slots.Where(other => other.Z == slot.Z - 1).Sum(other => Shared(slot, other)) < PuzzleConst.TILEWIDTH * PuzzleConst.TILEHEIGHT / 2)
                return $"{place} floats";
        }
        return null;
    }

    /// <summary>Cells that both tiles cover.</summary>
    static int Shared(FieldData a, FieldData b) =>
        Math.Max(0, PuzzleConst.TILEWIDTH - Math.Abs(a.X - b.X)) * Math.Max(0, PuzzleConst.TILEHEIGHT - Math.Abs(a.Y - b.Y));
}
