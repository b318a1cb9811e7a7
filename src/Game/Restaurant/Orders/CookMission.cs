using static Data.AssetAddress;

namespace Game;

/// <summary>A dish of an order: what it takes, what it brings, and the one thing that can be done for it now.</summary>
public sealed class CookMission : Component
{
    [Wired] Node informationTransform = null!;
    [Wired] SingleCookIcon singleCookIcon = null!;
    [Wired] Text cookNameText = null!;
    [Wired] Text cookTime = null!;
    [Wired] Text rewardCoinText = null!;
    [Wired] Node servedIcon = null!;
    [Wired] CustomButton startCookButton = null!;
    [Wired] CustomButton cookingButton = null!;
    [Wired] CustomButton toStageButton = null!;
    [Wired] Image foodIcon = null!;
    [Wired] Node emptyTransform = null!;

    CookOrder? cookOrder;
    int lackingFoodId;

    OrderDialogBase Dialog => Above<OrderDialogBase>()!;

    /// <summary>What the tutorial points at.</summary>
    public IEnumerable<Node>? Targets(string name) => name switch
    {
        "CookIcon" => [singleCookIcon.Node],
        "ToStage" => [toStageButton.Node],
        "CookingStart" => [startCookButton.Node.Visible ? startCookButton.Node : cookingButton.Node],
        _ => null,
    };

    protected override void OnCreate()
    {
        startCookButton.OnClick(() => Dialog.StartCook(cookOrder!));
        cookingButton.OnClick(() => Dialog.OpenCooking(cookOrder!));
        toStageButton.OnClick(() => Dialog.GoToStage(lackingFoodId));
        singleCookIcon.SetAction(() => Dialog.ShowFoods(cookOrder!));
    }

    public void SetEmpty() => (informationTransform.Visible, emptyTransform.Visible) = (false, true);

    public void SetData(CookOrder order, ImageLoader imageLoader)
    {
        (informationTransform.Visible, emptyTransform.Visible) = (true, false);
        if (cookOrder != order) ShowDish(order);
        cookOrder = order;

        var isOpen = order.Status == StatusType.None;
        var canCook = false;
        if (isOpen)
            (canCook, lackingFoodId) = RestaurantRules.CanCook(DatabaseManager.Instance.Current, UserDataCache.Instance.UserData.SuFood, order.CookingId, order.Count);
        singleCookIcon.SetData(order, isOpen ? canCook : null, imageLoader);
        startCookButton.Node.Visible = isOpen && canCook;
        toStageButton.Node.Visible = isOpen && !canCook;
        cookingButton.Node.Visible = order.Status == StatusType.CookingStart;
        servedIcon.Visible = !isOpen && order.Status != StatusType.CookingStart;
        if (toStageButton.Node.Visible) imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_FOOD_PATH, lackingFoodId), foodIcon);
    }

    void ShowDish(CookOrder order)
    {
        var masters = DatabaseManager.Instance;
        rewardCoinText.Value = $"{order.Fund}";
        if (!masters.CookingMasterTable.TryFindByCookingId(order.CookingId, out var dish))
        {
            Log.Warning($"Order {order.MissionId} asks for the unknown dish {order.CookingId}.");
            return;
        }
        cookNameText.Value = dish.Name ?? "";
        cookTime.Value = UtilDateTime.GetTotalMSDateFormat(RestaurantRules.CookingTime(masters.Current, order.CookingId, order.Count));
    }
}
