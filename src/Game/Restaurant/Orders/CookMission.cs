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

    CookOrder? dish;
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
        startCookButton.OnClick(() => Dialog.StartCook(dish!));
        cookingButton.OnClick(() => Dialog.OpenCooking(dish!));
        toStageButton.OnClick(() => Dialog.GoToStage(lackingFoodId));
        singleCookIcon.SetAction(() => Dialog.ShowFoods(dish!));
    }

    public void SetEmpty() => (informationTransform.Visible, emptyTransform.Visible) = (false, true);

    public void SetData(CookOrder dish, ImageLoader imageLoader)
    {
        (informationTransform.Visible, emptyTransform.Visible) = (true, false);
        if (this.dish != dish) ShowDish(dish);
        this.dish = dish;

        var isOpen = dish.Status == StatusType.None;
        var canCook = false;
        if (isOpen)
            (canCook, lackingFoodId) = RestaurantRules.CanCook(DatabaseManager.Instance.Current, UserDataCache.Instance.UserData.SuFood, dish.CookingId, dish.Count);
        singleCookIcon.SetData(dish, isOpen ? canCook : null, imageLoader);
        startCookButton.Node.Visible = isOpen && canCook;
        toStageButton.Node.Visible = isOpen && !canCook;
        cookingButton.Node.Visible = dish.Status == StatusType.CookingStart;
        servedIcon.Visible = !isOpen && dish.Status != StatusType.CookingStart;
        if (toStageButton.Node.Visible) imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_FOOD_PATH, lackingFoodId), foodIcon);
    }

    void ShowDish(CookOrder dish)
    {
        var masters = DatabaseManager.Instance;
        rewardCoinText.Value = $"{dish.Fund}";
        if (!masters.CookingMasterTable.TryFindByCookingId(dish.CookingId, out var row))
        {
            Log.Warning($"Order {dish.MissionId} asks for the unknown dish {dish.CookingId}.");
            return;
        }
        cookNameText.Value = row.Name ?? "";
        cookTime.Value = UtilDateTime.GetTotalMSDateFormat(RestaurantRules.CookingTime(masters.Current, dish.CookingId, dish.Count));
    }
}
