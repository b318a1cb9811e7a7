namespace Studio.Boards;

/// <summary>The place of a tile, in cells from the lower left.</summary>
readonly record struct Slot(int X, int Y, int Z)
{
    /// <summary>Lower tiles come before those on them, the middle before the edge: every beginning is a sensible stack.</summary>
    public static FieldInfo Number(IEnumerable<Slot> stack) => new(
    [
        .. stack.OrderBy(slot => slot.Z)
            .ThenBy(slot => Math.Abs(slot.Y - 10) * 0.6 + Math.Abs(slot.X - 7)).ThenBy(slot => slot.Y).ThenBy(slot => slot.X)
            .Select((slot, i) => new FieldData(slot.X, slot.Y, slot.Z, i + 1)),
    ]);
}
