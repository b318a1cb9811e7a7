namespace Game;

/// <summary>Slides onto his chair, or off it.</summary>
public sealed class SitWork(bool isUp = false) : CharacterWorkBase
{
    const float SecondsForAUnit = 0.1f;

    Vector2 from, to;
    float passed, seconds;

    protected override bool Execute()
    {
        if (Character.Seat is not { } seat) return true;
        Character.Direction = seat.Furniture.Direction;
        Character.IsSitting = true;
        (from, to) = (Character.Position, isUp ? FloorGeometry.ToWorld(seat.ActionPosition) : FloorGeometry.ToWorldWithHeight(seat.AnimationPoint));
        seconds = SecondsForAUnit * Vector2.Distance(from, to);
        if (isUp) Character.Play(RestaurantModelType.WalkFront, RestaurantModelType.WalkBack);
        return false;
    }

    internal override bool TaskUpdate(float dt)
    {
        passed += dt;
        Character.Position = passed >= seconds ? to : Vector2.Lerp(from, to, passed / seconds);
        if (passed < seconds) return false;
        if (isUp)
        {
            Character.IsSitting = false;
            Character.Seat!.Release(Character);
            Character.StandOn(Character.Seat.ActionPosition);
            Character.Seat = null;
            return true;
        }
        Character.Play(RestaurantModelType.SitFront, RestaurantModelType.SitBack);
        Model.Sound(SeName.SE_RESTAURANT_SIT);
        Model.Sit((CharacterCustomer)Character);
        return true;
    }
}
