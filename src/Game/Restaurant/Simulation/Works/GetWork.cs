namespace Game;

/// <summary>Takes a dish into his hands.</summary>
public sealed class GetWork(CookOrder order) : CharacterWorkBase
{
    protected override bool Execute()
    {
        order.Put(null);
        Character.CarriedCookingId = order.CookingId;
        Model.Missions.Tell(order);
        return true;
    }
}
