namespace Restaurants;

/// <summary>Fetches a dish from its counter and serves it.</summary>
public sealed class WaiterCommand(RestaurantModel model, CharacterStaff waiter, CookOrder order) : CharacterCommandBase(model, waiter)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        using var dish = Hold(order);
        var counter = order.Place!.Furniture;
        while (!counter.IsFreeActionReservation(ActionType.Take)) yield return new WaitWork(1);
        using (var take = HoldFree(counter, out var spot))
        {
            yield return new WalkWork(spot);
            yield return new PickupAnimationWork(spot);
            yield return new GetWork(order);
            yield return new DoWork(() => Model.Missions.SetCookOrderStatus(order, StatusType.Serve));
        }
        while (Model.FindSpot(order) is null) yield return new WaitWork(1);
        var place = Model.FindSpot(order)!;
        using (Hold(place))
        {
            yield return new WalkWork(place, isCarrying: true);
            yield return new PickupAnimationWork(place);
            yield return new PutWork(order, place);
        }
        yield return new DoWork(() => Model.FinishServe(order));
    }

    IDisposable HoldFree(RestaurantFurniture counter, out FurnitureActionReservation spot) =>
        Hold(spot = counter.GetFreeActionPosition(ActionType.Take, Model.Random)!);
}
