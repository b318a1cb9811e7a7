using static Data.AssetAddress;

namespace Game;

/// <summary>A dish on the stove, which can be finished at once. The dialog ends by itself when the dish is done.</summary>
public sealed class CookingDialog : DialogBase, ITutorialAction
{
    /// <summary>Without the video's button.</summary>
    const float ShortHeight = 770;

    [Wired] Node body = null!;
    [Wired] Image cookIcon = null!;
    [Wired] Text cookName = null!;
    [Wired] RemainTimeText cookingRemainTimeText = null!;
    [Wired] Text stoneCountText = null!;
    [Wired] Balance balance = null!;
    [Wired] Node currencyNote = null!;
    [Wired] Text skipByAdsCountText = null!;
    [Wired] CustomButton skipButton = null!;
    [Wired] CustomButton skipByAdsButton = null!;

    readonly ImageLoader imageLoader = new();
    RestaurantModel model = null!;
    CookOrder dish = null!;
    int consume = -1;

    static int Stones => UserDataCache.Instance.UserData.SuUserParam!.GetCurrentStone();

    string DishName => DatabaseManager.Instance.CookingMasterTable.TryFindByCookingId(dish.CookingId, out var row) ? row.Name ?? "" : "";

    public static Task Ask(RestaurantModel model, CookOrder dish) =>
        DialogManager.Instance.ShowDialog<CookingDialog>("Restaurant/Prefabs/Dialog/CookingDialog", dialog => dialog.SetData(model, dish));

    protected override void OnCreate()
    {
        base.OnCreate();
        skipButton.OnClick(Pay);
        skipByAdsButton.OnClick(Watch);
        this.AskForCommand();
    }

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "Skip" ? [skipButton.Node] : null;

    protected override Task Initialize()
    {
        var views = UserDataCache.Instance.UserData.GetAdsCount(AdsCountType.CompleteRestaurantCook);
        skipByAdsCountText.Value = string.Format(StringDefine.Restaurant.DIALOG_ADS_COUNT_COOKING, views, CurrencyDefine.GetAdsCountMax());
        skipByAdsButton.Interactable = views > 0;
        consume = -1;
        ShowPrice();
        return Task.CompletedTask;
    }

    protected override void OnStart() => HideWhenDone().Forget();

    protected override void OnUpdate(float dt) => ShowPrice();

    void SetData(RestaurantModel model, CookOrder dish)
    {
        (this.model, this.dish) = (model, dish);
        cookName.Value = DishName;
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, dish.CookingId), cookIcon);
        cookingRemainTimeText.SetEnd(dish.CookingFinishTime);
        if (!dish.WaitsForPlayer) return;
        currencyNote.Visible = skipByAdsButton.Node.Visible = skipByAdsCountText.Node.Visible = false;
        body.Size = body.Size with { Y = ShortHeight };
    }

    /// <summary>Also below a message.</summary>
    async Task HideWhenDone()
    {
        await Wait.Until(() => !dish.IsCooking(UtilDateTime.Now));
        Hide();
    }

    void ShowPrice()
    {
        var price = dish.WaitsForPlayer ? 0 : CurrencyDefine.GetCookingShorten(UtilDateTime.GetRemainingDate(dish.FinishAt));
        if (price == consume) return;
        consume = price;
        stoneCountText.Value = $"{price}";
        balance.Show(Stones, Stones - price);
    }

    async Task Pay()
    {
        if (dish.WaitsForPlayer)
        {
            await model.ApiShortenCooking(dish, CookingShortenMethodType.Donuts);
            return;
        }
        var before = Stones;
        if (before < consume)
        {
            if (await ShopNotices.ShowLack()) await SceneCustomBase.Go(SceneName.SHOP, new ShopSceneData(ShopPanelType.Stone));
            return;
        }
        if (await Shorten(CookingShortenMethodType.Donuts)) await ShortenCookingEndDialog.Ask(before, dish.CookingId, DishName);
    }

    /// <summary>No cook fetches a dish from the video's beginning until the player has read what came of it.</summary>
    async Task Watch()
    {
        model.IsStartAd = true;
        try
        {
            if (!await RewardAdManager.Instance.Watch() || !await Shorten(CookingShortenMethodType.ADS)) return;
            await DialogManager.Instance.ShowCommonDialog(
                StringDefine.Restaurant.DIALOG_TITLE_SHORTED, string.Format(StringDefine.Restaurant.DIALOG_MESSAGE_SHORTED_ADS, DishName));
        }
        finally
        {
            model.IsStartAd = false;
        }
    }

    async Task<bool> Shorten(CookingShortenMethodType method) =>
        dish.IsCooking(UtilDateTime.Now) && await model.ApiShortenCooking(dish, method);
}
