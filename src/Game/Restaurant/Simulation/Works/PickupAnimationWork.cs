namespace Game;

/// <summary>Reaches out for something, or sets it down.</summary>
public sealed class PickupAnimationWork(Direction direction) : CharacterWorkBase
{
    float passed;

    public PickupAnimationWork(FurnitureActionReservation spot) : this(spot.Facing) { }

    protected override bool Execute()
    {
        Character.Direction = direction;
        Character.Play(RestaurantModelType.CarryFront, RestaurantModelType.CarryBack, isLoop: false);
        return false;
    }

    internal override bool TaskUpdate(float dt) => (passed += dt) >= Model.PickupSeconds;
}
