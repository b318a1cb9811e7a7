namespace Game;

/// <summary>Eats a dish that stands before him, and pays.</summary>
/// <param name="isInHurry">He pays at once.</param>
public sealed class EatCommand(RestaurantModel model, CharacterCustomer guest, CookOrder dish, bool isInHurry = false) : CharacterCommandBase(model, guest)
{
    readonly DateTime since = model.Now;

    public override IEnumerable<CharacterWorkBase> Works()
    {
        using var held = Hold(dish);
        if (!isInHurry) yield return new EatWork(since);
        yield return new PayWork(dish);
    }
}
