namespace Game;

/// <summary>Eats a dish that stands before him. The empty plate is gone at once.</summary>
public sealed class EatCommand(RestaurantModel model, CharacterCustomer guest, CookOrder order) : CharacterCommandBase(model, guest)
{
    readonly DateTime since = model.Now;

    public override IEnumerable<CharacterWorkBase> Works()
    {
        using (Hold(order)) yield return new EatWork(since);
        order.Put(null);
        Model.FinishEat(order).Forget();
    }
}
