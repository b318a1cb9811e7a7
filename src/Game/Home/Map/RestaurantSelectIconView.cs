namespace Game;

/// <summary>A country with its restaurant: level, cook, missing medals and the dish that is done first.</summary>
public sealed class RestaurantSelectIconView : CourseIconViewBase
{
    [Wired] Text restaurantSizeText = null!;
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] Node cookingIcon = null!;
    [Wired] Text cookingCount = null!;
    [Wired] Node cookingFinish = null!;
    [Wired] Node nextOrderGroup = null!;
    [Wired] Text nextOrderNum = null!;
    [Wired] Node specialOrderGroup = null!;
    [Wired] Node largestGroup = null!;

    readonly ImageLoader imageLoader = new();
    string? cookingFinishAt;

    protected override void DataUpdate(CountryMaster country)
    {
        var player = UserDataCache.Instance.UserData;
        if (player.FindUserRestaurant(country.CountryId) is not { } restaurant) return;
        restaurantSizeText.Value = $"{restaurant.CountryLevel}";
        restaurantSizeText.Color = Util.GetColor(country.MainColor);
        ShowCook(restaurant);
        CurrentKeyMissionCheck(restaurant);

        var first = GetFirstFinishRestaurantCooking(player.FindUserRestaurantCookings(country.CountryId));
        cookingIcon.Visible = first is not null;
        cookingFinishAt = first?.CookingFinishAt;
        ShowCookingTime();
    }

    protected override void OnUpdate(float dt) => ShowCookingTime();

    void ShowCook(UserRestaurant restaurant)
    {
        var masters = DatabaseManager.Instance;
        var level = masters.RestaurantMasterTable.FindByCountryIdAndCountryLevel(restaurant.CountryId, restaurant.CountryLevel);
        if (level is not null && masters.CharacterMasterTable.TryFindByCharacterId(level.CookCharacterId, out var cook))
            costumeIcon.SetIconData(cook, restaurant.CountryId, CostumeType.Cook, imageLoader);
    }

    void CurrentKeyMissionCheck(UserRestaurant restaurant)
    {
        var masters = DatabaseManager.Instance;
        var isLargest = masters.RestaurantMasterTable.IsMaxLevel(restaurant.CountryId, restaurant.CountryLevel);
        var order = isLargest
            ? null
            : masters.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel);
        largestGroup.Visible = isLargest;
        nextOrderGroup.Visible = restaurant.Fund < order?.Fund;
        specialOrderGroup.Visible = restaurant.Fund >= order?.Fund;
        nextOrderNum.Value = ((order?.Fund ?? 0) - restaurant.Fund).ToStringThousandSeparator();
    }

    static UserRestaurantCooking? GetFirstFinishRestaurantCooking(UserRestaurantCooking[] cookings) => cookings.Length == 1
        ? cookings[0]
        : cookings.Where(cooking => !string.IsNullOrEmpty(cooking.CookingFinishAt)).MinBy(cooking => Dates.Read(cooking.CookingFinishAt));

    void ShowCookingTime()
    {
        if (!cookingIcon.Visible) return;
        var isDone = UtilDateTime.IsPeriodAfter(cookingFinishAt);
        if (cookingFinish.Visible != isDone) cookingFinish.Visible = isDone;
        if (cookingCount.Node.Visible == isDone) cookingCount.Node.Visible = !isDone;
        if (isDone) return;
        var text = UtilDateTime.GetTotalMSDateFormat(UtilDateTime.GetLimit(cookingFinishAt));
        if (cookingCount.Value != text) cookingCount.Value = text;
    }
}
