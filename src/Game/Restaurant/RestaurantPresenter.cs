using App;
using Apis.CommonResponse;
using Database;
using Database.Restaurants;
using Networks;
using Performances;
using Utility;

namespace Restaurants;

/// <summary>Builds the restaurant of the current country and lets it live.</summary>
public sealed class RestaurantPresenter : Component, INetWork
{
    readonly Subject<FundPerformData> onGetRewardFund = new();
    readonly Subject<Unit> onResetRestaurant = new();

    [Wired] FieldManager fieldManager = null!;
    [Wired] Node restaurantView = null!;

    int holds;

    /// <summary>The life on the floor; none where only a room is shown.</summary>
    public RestaurantModel? Model { get; private set; }

    /// <summary>A guest has paid.</summary>
    public Observable<FundPerformData> OnGetRewardFund => onGetRewardFund;

    /// <summary>The restaurant has been rebuilt after an expansion.</summary>
    public Observable<Unit> OnResetRestaurant => onResetRestaurant;

    Component INetWork.GetOwner => this;

    /// <summary>Never fails: what is missing is logged and left out.</summary>
    public async Task Initialize()
    {
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        var player = UserDataCache.Instance.UserData;
        var held = player.FindUserRestaurant(countryId);
        var master = held is null ? null : DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, held.CountryLevel);
        if (master is null)
        {
            Log.Error($"There is no restaurant to show in country {countryId}.");
            return;
        }
        await Show(master, Surround(player));
    }

    /// <summary>Shows one level of a country's restaurant in place of what stood there.</summary>
    /// <param name="surroundings">What life there needs; without them nobody is in.</param>
    public Task Show(RestaurantMaster restaurant, RestaurantSurroundings? surroundings = null)
    {
        fieldManager.Clear();
        Model?.Dispose();
        var furniture = new FurnitureManager();
        furniture.SetLayout(DatabaseManager.Instance.Current, restaurant.CountryId, restaurant.Level);
        Model = surroundings is null ? null : Populate(surroundings, restaurant, furniture);
        return fieldManager.Load(restaurant, furniture, Model);
    }

    /// <summary>Stops all life on the floor until it is given back; it goes on when no hold is left.</summary>
    public IDisposable Hold()
    {
        if (holds++ == 0) fieldManager.Pause(true);
        return Disposable.Create(() =>
        {
            if (--holds == 0) fieldManager.Pause(false);
        });
    }

    /// <summary>Everybody puts on what the player has chosen elsewhere.</summary>
    public Task Reload() => fieldManager.Reload();

    /// <summary>Above somebody's head, in canvas units from the middle of the screen.</summary>
    public Vector2 GetScreenPosition(CharacterBase character) => fieldManager.GetScreenPosition(character);

    /// <summary>At the foot of a piece of furniture, in canvas units from the middle of the screen.</summary>
    public Vector2 GetScreenPosition(RestaurantFurniture furniture) => fieldManager.GetScreenPosition(furniture);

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

    /// <summary>Nobody moves before all pictures are there.</summary>
    protected override void OnUpdate(float dt)
    {
        if (holds == 0 && fieldManager.IsInitialize) Model?.Step(dt);
    }

    protected override void OnDestroy() => Model?.Dispose();

    RestaurantSurroundings Surround(UserData player) => new(
        player, DatabaseManager.Instance.Current, UtilPreferences.Instance, new MissionServer(this), Loop.Random, static () => UtilDateTime.Now, FindRoute);

    RestaurantModel Populate(RestaurantSurroundings surroundings, RestaurantMaster restaurant, FurnitureManager furniture)
    {
        var floor = new FloorMap();
        furniture.Block(floor);
        var model = new RestaurantModel(surroundings, restaurant, furniture, floor);
        // Nobody is heard before he is seen.
        model.OnSound.Where(_ => fieldManager.IsInitialize).Subscribe(static name => SoundManager.Instance.PlaySE(name));
        return model;
    }

    /// <summary>Beside the frame.</summary>
    static Task<IReadOnlyList<Cell>?> FindRoute(FloorMap floor, Cell from, Cell to)
    {
        var work = Loop.Work();
        return Task.Run(() =>
        {
            using (work) return PathFinder.FindPath(floor, from, to);
        });
    }
}
