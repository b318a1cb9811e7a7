using Database;
using Database.Restaurants;
using Networks;
using Performances;

namespace Restaurants;

/// <summary>Builds the restaurant of the current country.</summary>
public sealed class RestaurantPresenter : Component
{
    readonly FurnitureManager furnitureManager = new();
    readonly Subject<FundPerformData> onGetRewardFund = new();
    readonly Subject<Unit> onResetRestaurant = new();

    [Wired] FieldManager fieldManager = null!;
    [Wired] Node restaurantView = null!;

    /// <summary>A guest has paid.</summary>
    public Observable<FundPerformData> OnGetRewardFund => onGetRewardFund;

    /// <summary>The restaurant has been rebuilt after an expansion.</summary>
    public Observable<Unit> OnResetRestaurant => onResetRestaurant;

    /// <summary>Never fails: what is missing is logged and left out.</summary>
    public async Task Initialize()
    {
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        var held = UserDataCache.Instance.UserData.FindUserRestaurant(countryId);
        var master = held is null ? null : DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, held.CountryLevel);
        if (master is null)
        {
            Log.Error($"There is no restaurant to show in country {countryId}.");
            return;
        }
        await Show(master);
    }

    /// <summary>Shows one level of a country's restaurant in place of what stood there.</summary>
    public Task Show(RestaurantMaster restaurant)
    {
        fieldManager.Clear();
        furnitureManager.Clear();
        furnitureManager.SetLayout(DatabaseManager.Instance.Current, restaurant.CountryId, restaurant.Level);
        return fieldManager.Load(restaurant, furnitureManager);
    }

    /// <summary>Stops all life on the floor.</summary>
    public void Pause(bool isPause) => fieldManager.Pause(isPause);

    public void SetActiveGraphic(bool isActive)
    {
        fieldManager.Node.Visible = isActive;
        SetActiveUI(isActive);
    }

    public void SetActiveUI(bool isActive) => restaurantView.Visible = isActive;

    public void ChangedOrientation(bool lying)
    {
        SetActiveUI(!lying);
        fieldManager.ChangeOrientation(lying);
    }

    public void PayFund(FundPerformData fund) => onGetRewardFund.OnNext(fund);
}
