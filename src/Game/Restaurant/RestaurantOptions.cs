using App;
using Networks;
using Utility;

namespace Restaurants;

/// <summary>Lets things happen at home that take long to come by themselves.</summary>
sealed class RestaurantOptions(RestaurantPresenter restaurant)
{
    const string Category = "レストラン";

    int paid;

    [DebugRow("おかいけい", Category = Category)]
    public int Price { get; set; } = 120;

    [DebugRow("おきゃくさんが はらう", Category = Category, Order = 1)]
    public void Pay()
    {
        paid += Price;
        restaurant.PayFund(new(new(-0.5f, 2), Price, paid, Math.Min(1, paid / 1000f)));
    }

    [DebugRow("くに", Category = Category, Order = 2)]
    public int CountryId { get; set; } = 3;

    /// <summary>The map uncovers it at its next opening; the server knows nothing of it.</summary>
    [DebugRow("くもが はれる", Category = Category, Order = 3)]
    public void Uncover()
    {
        var player = UserDataCache.Instance.UserData;
        if (player.FindUserRestaurant(CountryId) is null) player.SuRestaurant = [.. player.SuRestaurant ?? [], new() { CountryId = CountryId, CountryLevel = 1 }];
        var countries = UtilPreferences.Instance.GetList<int>(PreferencesDefine.NEW_COUNTRY_IDS, null) ?? [];
        UtilPreferences.Instance.SetList(PreferencesDefine.NEW_COUNTRY_IDS, [.. countries, CountryId]);
    }
}
