using static Data.AssetAddress;

namespace Game;

/// <summary>The picture of an ordered dish, with a mark for what can be done about it.</summary>
public sealed class SingleCookIcon : Component
{
    [Wired] Image plate = null!;
    [Wired] Image cookIcon = null!;
    [Wired] Text cookCount = null!;
    [Wired] Node balloonIcon = null!;
    [Wired] RemainTimeText remainTimeText = null!;
    [Wired] Node canMakeIcon = null!;
    [Wired] Node foodScarcityIcon = null!;
    [Wired] CustomButton cookIconButton = null!;

    CookOrder? order;

    [Setting] public Sprite? Ready { get; set; }
    [Setting] public Sprite? Cooking { get; set; }
    [Setting] public Sprite? Missing { get; set; }

    public void SetAction(Func<Task> action) => cookIconButton.OnClick(action);

    /// <param name="canCook">Whether the foods are there; null when that is no question any more.</param>
    public void SetData(CookOrder order, bool? canCook, ImageLoader imageLoader)
    {
        this.order = order;
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, order.CookingId), cookIcon);
        cookCount.Value = UtilFormat.ToQuantityString(order.Count);
        canMakeIcon.Visible = canCook == true;
        foodScarcityIcon.Visible = canCook == false;
        balloonIcon.Visible = order.IsCooking(UtilDateTime.Now);
        if (balloonIcon.Visible) remainTimeText.SetEnd(order.CookingFinishTime);
        plate.Sprite = canCook == false ? Missing : order.Status == StatusType.CookingStart ? Cooking : Ready;
    }

    protected override void OnUpdate(float dt) => balloonIcon.Visible &= order?.IsCooking(UtilDateTime.Now) == true;
}
