namespace Game;

/// <summary>Looks about, then strolls on.</summary>
public sealed class WaitAndWalkCommand(RestaurantModel model, CharacterCustomer guest) : CharacterCommandBase(model, guest)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        if (guest.IsSitting) yield return new SitWork(isUp: true);
        yield return new WaitWork(Model.Random);
        yield return new WalkWork(Model.RandomEmptyPos());
    }
}
