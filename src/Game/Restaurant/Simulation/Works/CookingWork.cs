namespace Game;

/// <summary>Stirs until a dish is done and there is room for it, or until another stove wants him.</summary>
public sealed class CookingWork(CharacterStaff cook, FurnitureActionReservation stove) : CharacterWorkBase
{
    const int MIN_SECONDS = 1;
    const int MAX_SECONDS = 5;

    DateTime until;

    protected override bool Execute()
    {
        until = Model.Now + TimeSpan.FromSeconds(Model.Random.Next(MIN_SECONDS, MAX_SECONDS));
        if (!stove.Furniture.IsCooking) Model.Sound(SeName.SE_RESTAURANT_COOKING_START);
        stove.Furniture.IsCooking = true;
        Character.Direction = stove.Facing;
        Character.Play(RestaurantModelType.CookingFront, RestaurantModelType.CookingBack);
        return false;
    }

    internal override bool TaskUpdate(float dt) =>
        Model.FindFinished(cook) is not null || !Model.IsCookingAny(cook) || cook.Kitchenwares.Count > 1 && Model.Now > until;
}
