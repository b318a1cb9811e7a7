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

    CookOrder? dish;

    [Setting] public Sprite? Ready { get; set; }
    [Setting] public Sprite? Cooking { get; set; }
    [Setting] public Sprite? Missing { get; set; }

    public void SetAction(Func<Task> action) => cookIconButton.OnClick(action);

    /// <param name="canCook">Whether the foods are there; null when that is no question any more.</param>
    public void SetData(CookOrder dish, bool? canCook, ImageLoader imageLoader)
    {
        this.dish = dish;
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, dish.CookingId), cookIcon);
        cookCount.Value = UtilFormat.ToQuantityString(dish.Count);
        canMakeIcon.Visible = canCook == true;
        foodScarcityIcon.Visible = canCook == false;
        balloonIcon.Visible = dish.IsCooking(UtilDateTime.Now);
        if (balloonIcon.Visible) remainTimeText.SetEnd(dish.CookingFinishTime);
        plate.Sprite = canCook == false ? Missing : dish.Status == StatusType.CookingStart ? Cooking : Ready;
    }

    protected override void OnUpdate(float dt) => balloonIcon.Visible &= dish?.IsCooking(UtilDateTime.Now) == true;
}
