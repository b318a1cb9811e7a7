namespace Game;

/// <summary>Something on top of a piece of furniture: a dish, or the steam of a pan.</summary>
public abstract class RestaurantCookViewBase : RestaurantContentBase
{
    static readonly RestaurantContentSize Size = new(2, 2, 2);

    /// <summary>From the height level of a spot to the top of the furniture, in world units.</summary>
    const float TableTop = 0.235f, CounterTop = 0.3f;

    public override int drawOrderRange => 1;

    protected void Stand(FurnitureActionReservation spot)
    {
        var cell = spot.AnimationPoint;
        InitializeContentBase(new(cell.Z, Size, new(cell.X, cell.X, cell.Y, cell.Y)));
        Node.Position = FloorGeometry.ToWorldWithHeight(OnTop(spot)) + new Vector2(0, spot.Furniture.Type == FurnitureType.Table ? TableTop : CounterTop);
    }

    /// <summary>
    /// Guests sit at the far edges, where half of a dish would hang over their knees: it stands a cell further in. Two who share a
    /// table both have theirs nearer to the viewer, side by side.
    /// </summary>
    static Cell OnTop(FurnitureActionReservation spot)
    {
        var (cell, rect) = (spot.AnimationPoint, spot.Furniture.ContentRect);
        if (spot.ActionType != ActionType.Serve) return cell;
        return spot.Furniture.Type == FurnitureType.Table
            ? cell - new Cell(1, 1)
            : cell with { X = Math.Min(cell.X, rect.right - 1), Y = Math.Min(cell.Y, rect.top - 1) };
    }
}
