namespace Restaurants;

/// <summary>Eats a dish that stands before him. The empty plate is gone at once.</summary>
public sealed class EatCommand(RestaurantModel model, CharacterCustomer guest, CookOrder order) : CharacterCommandBase(model, guest)
{
    readonly DateTime since = model.Now;

    public override IEnumerable<CharacterWorkBase> Works()
    {
        using (Hold(order))
        {
            yield return new EatWork(since);
            yield return new DoWork(() => order.Put(null));
        }
        Model.FinishEat(guest, order);
    }
}
