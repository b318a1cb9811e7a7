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
        Node.Position = FloorGeometry.ToWorldWithHeight(cell) + new Vector2(0, spot.Furniture.Type == FurnitureType.Table ? TableTop : CounterTop);
    }
}
