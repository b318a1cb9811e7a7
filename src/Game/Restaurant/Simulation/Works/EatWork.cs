namespace Game;

/// <summary>Eats. The time counts from the moment he was told to, by the server's clock.</summary>
public sealed class EatWork(DateTime since) : CharacterWorkBase
{
    const int EAT_SECONDS = 10;

    /// <summary>A newcomer has nothing else to do meanwhile.</summary>
    const int TUTORIAL_EAT_SECONDS = 2;

    protected override bool Execute()
    {
        Model.Sound(SeName.SE_RESTAURANT_MEAL);
        Character.Play(RestaurantModelType.EatFront, RestaurantModelType.EatBack);
        return false;
    }

    internal override bool TaskUpdate(float dt) => Model.Now - since >= TimeSpan.FromSeconds(Model.IsTutorial ? TUTORIAL_EAT_SECONDS : EAT_SECONDS);
}
