namespace Game;

/// <summary>Turns and stands.</summary>
public sealed class IdleWork(Direction direction) : CharacterWorkBase
{
    protected override bool Execute()
    {
        Character.Direction = direction;
        Character.Play(RestaurantModelType.Idle);
        return true;
    }
}
