namespace Restaurants;

/// <summary>Sits down on the seat that has been kept for him.</summary>
/// <param name="isResumed">He has been sitting there all the time.</param>
public sealed class MoveAndSitCommand(RestaurantModel model, CharacterCustomer guest, bool isResumed) : CharacterCommandBase(model, guest)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        var seat = guest.Seat!;
        yield return isResumed ? new MoveToWork(seat.ActionPosition) : new WalkWork(seat);
        yield return new SitWork();
        Model.Sit(guest);
    }
}
