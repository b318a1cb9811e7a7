namespace Game;

/// <summary>Goes back to his post.</summary>
public sealed class MoveCommand(RestaurantModel model, CharacterStaff staff) : CharacterCommandBase(model, staff)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        yield return new WalkWork(staff.GetRestaurantPosition());
        yield return new IdleWork(Direction.SW);
    }
}
