namespace Game;

/// <summary>Stands still for a while.</summary>
public sealed class WaitWork(float seconds) : CharacterWorkBase
{
    float passed;

    /// <summary>So many seconds as the lot says.</summary>
    public WaitWork(Random random) : this(random.Next(1, 10)) { }

    protected override bool Execute()
    {
        if (!Character.IsSitting) Character.Play(RestaurantModelType.Idle);
        return false;
    }

    internal override bool TaskUpdate(float dt) => (passed += dt) >= seconds;
}
