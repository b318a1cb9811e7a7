namespace Game;

/// <summary>Is somewhere else at once.</summary>
public sealed class MoveToWork(Cell cell) : CharacterWorkBase
{
    protected override bool Execute()
    {
        Character.StandOn(cell);
        Character.Play(RestaurantModelType.Idle);
        return true;
    }
}
