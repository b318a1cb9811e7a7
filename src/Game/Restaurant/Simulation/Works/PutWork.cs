namespace Game;

/// <summary>Sets a dish down on a counter or before a guest.</summary>
public sealed class PutWork(CookOrder dish, FurnitureActionReservation spot) : CharacterWorkBase
{
    protected override bool Execute()
    {
        Model.Sound(SeName.SE_RESTAURANT_WAITER);
        Character.CarriedCookingId = 0;
        dish.Put(spot);
        Model.Missions.Tell(dish);
        return true;
    }
}
