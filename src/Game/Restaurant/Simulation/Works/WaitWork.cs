namespace Game;

/// <summary>Stands still for a while.</summary>
public sealed class WaitWork(float seconds) : CharacterWorkBase
{
    float passed;

    protected override bool Execute()
    {
        if (!Character.IsSitting) Character.Play(RestaurantModelType.Idle);
        return false;
    }

    internal override bool TaskUpdate(float dt) => (passed += dt) >= seconds;
}
