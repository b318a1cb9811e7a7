namespace Game;

/// <summary>Sits down on the seat that has been kept for him.</summary>
public sealed class MoveAndSitCommand(RestaurantModel model, CharacterCustomer guest) : CharacterCommandBase(model, guest)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        yield return new WalkWork(guest.Seat!);
        yield return new SitWork();
    }
}
