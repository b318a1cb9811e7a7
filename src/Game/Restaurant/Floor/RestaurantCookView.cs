namespace Game;

/// <summary>A place for a dish on a table or counter.</summary>
public sealed class RestaurantCookView : RestaurantCookViewBase
{
    [Wired] WorldImage spriteRenderer = null!;

    FurnitureActionReservation spot = null!;
    DishPictures dishes = null!;

    public void Initialize(FurnitureActionReservation spot, DishPictures dishes)
    {
        (this.spot, this.dishes) = (spot, dishes);
        Stand(spot);
    }

    public override void SetDrawOrder(int baseOrder) => spriteRenderer.Node.Order = baseOrder;

    protected override void OnUpdate(float dt) => spriteRenderer.Sprite = spot.Dish is { } dish ? dishes[dish.CookingId] : null;
}
