namespace Game;

/// <summary>Gets up and goes home.</summary>
public sealed class ExitCommand(RestaurantModel model, CharacterCustomer guest) : CharacterCommandBase(model, guest)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        if (guest.IsSitting) yield return new SitWork(isUp: true);
        yield return new WalkWork(Model.Entrance);
        Model.Exit(guest);
    }
}
