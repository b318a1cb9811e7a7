namespace Game;

/// <summary>
/// One goal of one person, as the works that lead there. Each is made when the one before has ended, so a spot is chosen when it
/// is needed. What is held with <c>using</c> is given back at its end, or when the person is given something else to do.
/// </summary>
public abstract class CharacterCommandBase(RestaurantModel model, CharacterBase character)
{
    private protected RestaurantModel Model => model;
    public CharacterBase Character => character;

    public abstract IEnumerable<CharacterWorkBase> Works();

    /// <summary>Keeps a spot from others until it is disposed.</summary>
    private protected IDisposable Hold(FurnitureActionReservation spot)
    {
        spot.Reserve(character, model.Random);
        return Disposable.Create(() => spot.Release(character));
    }

    /// <summary>Keeps a dish from others until it is disposed.</summary>
    private protected IDisposable Hold(CookOrder dish)
    {
        dish.Hands = character;
        return Disposable.Create(() =>
        {
            if (dish.Hands == character) dish.Hands = null;
        });
    }

    /// <summary>Carries a dish where it goes next, and waits with it as long as there is no room.</summary>
    private protected IEnumerable<CharacterWorkBase> Carry(CookOrder dish)
    {
        FurnitureActionReservation? spot;
        while ((spot = model.FindSpot(dish)) is null) yield return new WaitWork(1);
        using (Hold(spot))
        {
            yield return new WalkWork(spot, isCarrying: true);
            yield return new PickupAnimationWork(spot);
            yield return new PutWork(dish, spot);
        }
    }
}
