namespace Game;

/// <summary>Takes a dish into his hands.</summary>
public sealed class GetWork(CookOrder dish) : CharacterWorkBase
{
    protected override bool Execute()
    {
        dish.Put(null);
        Character.CarriedCookingId = dish.CookingId;
        Model.Missions.Tell(dish);
        return true;
    }
}
