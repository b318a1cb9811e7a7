namespace Game;

/// <summary>Steam over a stove, as long as something cooks on it.</summary>
public sealed class RestaurantCookingEffect : RestaurantCookViewBase
{
    const string ANIMATION_NAME = "animation";

    [Wired] Figure skeletonAnimation = null!;

    RestaurantFurniture stove = null!;

    public async Task Initialize(FurnitureActionReservation spot)
    {
        stove = spot.Furniture;
        Stand(spot);
        skeletonAnimation.Data = await AssetDataLoad.LoadModelData<FigureData>(AssetAddress.MODEL_COOKING_EFFECT).OrNothing();
        skeletonAnimation.Play(ANIMATION_NAME);
    }

    public override void SetDrawOrder(int baseOrder) => skeletonAnimation.Node.Order = baseOrder;

    public override void Pause(bool isPause) => skeletonAnimation.Speed = isPause ? 0 : 1;

    protected override void OnUpdate(float dt) => skeletonAnimation.Node.Visible = stove.IsCooking;
}
