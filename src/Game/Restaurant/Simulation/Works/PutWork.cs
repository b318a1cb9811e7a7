namespace Game;

/// <summary>Sets a dish down on a counter or before a guest.</summary>
public sealed class PutWork(CookOrder order, FurnitureActionReservation spot) : CharacterWorkBase
{
    protected override bool Execute()
    {
        Model.Sound(SeName.SE_RESTAURANT_WAITER);
        Character.CarriedCookingId = 0;
        order.Put(spot);
        Model.Missions.Tell(order);
        return true;
    }
}
