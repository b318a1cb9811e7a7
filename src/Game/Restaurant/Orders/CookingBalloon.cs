namespace Game;

/// <summary>Counts down to the next order that is done.</summary>
public sealed class CookingBalloon : Component
{
    [Wired] RemainTimeText remainTimeText = null!;
    [Wired] CustomButton cookingButton = null!;

    RestaurantMissionData mission = null!;
    CookOrder? order;

    public void Refresh(RestaurantMissionData mission)
    {
        this.mission = mission;
        order = mission.GetShortCookOrder(UtilDateTime.Now);
        Node.Visible = order is not null;
        if (order is not null) remainTimeText.SetEnd(order.CookingFinishTime);
    }

    protected override void OnCreate() => cookingButton.OnClick(() => Above<RestaurantPresenter>()!.OpenCooking(order!));

    /// <summary>The next one, or none, takes the place of a dish that is done.</summary>
    protected override void OnUpdate(float dt)
    {
        if (order?.IsCooking(UtilDateTime.Now) == false) Refresh(mission);
    }
}
