namespace Game;

/// <summary>Fetches a dish from its counter and serves it.</summary>
public sealed class WaiterCommand(RestaurantModel model, CharacterStaff waiter, CookOrder dish) : CharacterCommandBase(model, waiter)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        using var held = Hold(dish);
        var counter = dish.Place!.Furniture;
        FurnitureActionReservation? spot;
        while ((spot = counter.GetFreeActionPosition(ActionType.Take, Model.Random)) is null) yield return new WaitWork(1);
        using (Hold(spot))
        {
            yield return new WalkWork(spot);
            yield return new PickupAnimationWork(spot);
            yield return new GetWork(dish);
        }
        Model.Missions.SetCookOrderStatus(dish, StatusType.Serve);
        foreach (var work in Carry(dish)) yield return work;
        Model.FinishServe(dish);
    }
}
