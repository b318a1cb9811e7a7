namespace Game;

/// <summary>Counts down to the next dish that is done.</summary>
public sealed class CookingBalloon : Component
{
    [Wired] RemainTimeText remainTimeText = null!;
    [Wired] CustomButton cookingButton = null!;

    RestaurantMissionData mission = null!;
    CookOrder? dish;

    public void Refresh(RestaurantMissionData mission)
    {
        this.mission = mission;
        dish = mission.GetShortCookOrder(UtilDateTime.Now);
        Node.Visible = dish is not null;
        if (dish is not null) remainTimeText.SetEnd(dish.CookingFinishTime);
    }

    protected override void OnCreate() => cookingButton.OnClick(() => Above<RestaurantPresenter>()!.OpenCooking(dish!));

    /// <summary>The next one, or none, takes the place of a dish that is done.</summary>
    protected override void OnUpdate(float dt)
    {
        if (dish?.IsCooking(UtilDateTime.Now) == false) Refresh(mission);
    }
}
