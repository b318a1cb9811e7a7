namespace Game;

/// <summary>Looks about, then strolls on.</summary>
public sealed class WaitAndWalkCommand(RestaurantModel model, CharacterCustomer guest) : CharacterCommandBase(model, guest)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        if (guest.IsSitting) yield return new SitWork(isUp: true);
        yield return new WaitWork(Model.Random.Next(1, 10));
        yield return new WalkWork(Model.RandomEmptyPos());
    }
}
