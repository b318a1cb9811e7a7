namespace Game;

/// <summary>Builds the restaurant of the current country and lets it live.</summary>
public sealed class RestaurantPresenter : Component
{
    readonly Subject<FundPerformData> onGetRewardFund = new();
    readonly Subject<Unit> onResetRestaurant = new();
    readonly Subject<TutorialMoment> onTutorial = new();

    [Wired] FloorManager floorManager = null!;
    [Wired] RestaurantView restaurantView = null!;
    [Wired] RestaurantPerformer restaurantPerformer = null!;

    int holds;
    GuestRound? guests;
    OrderDesk? desk;

    /// <summary>The life on the floor; none where only a room is shown.</summary>
    public RestaurantModel? Model { get; private set; }

    /// <summary>A guest has paid.</summary>
    public Observable<FundPerformData> OnGetRewardFund => onGetRewardFund;

    /// <summary>The restaurant has been rebuilt after an expansion.</summary>
    public Observable<Unit> OnResetRestaurant => onResetRestaurant;

    /// <summary>What the tutorial waits for.</summary>
    public Observable<TutorialMoment> OnTutorial => onTutorial;

    /// <summary>The orders' cards, at which the tutorial points.</summary>
    public ITutorialAction Orders => restaurantView;

    static bool IsTutorial => UserDataCache.Instance.IsTutorial;

    static UserData Player => UserDataCache.Instance.UserData;

    /// <summary>The level at which the player's restaurant in the current country is.</summary>
    static RestaurantMaster? PresentLevel => Player.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId()) is { } held
        ? DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(held.CountryId, held.CountryLevel)
        : null;

    /// <summary>Builds the house of the current country as it is now. Never fails: what is missing is logged and left out.</summary>
    public async Task Initialize()
    {
        guests?.Dispose();
        if (PresentLevel is not { } restaurant)
        {
            Log.Error($"There is no restaurant to show in country {RestaurantLocalSaveData.GetCurrentCountryId()}.");
            return;
        }
        var shown = Show(restaurant, Surroundings);
        desk = new(Model!, PlayStory, Extend, Report);
        guests = new(this, Model!, restaurantView, restaurantPerformer);
        await shown;
    }

    /// <summary>Plays the cut-ins for which home had no time yet, and tells of new restaurants.</summary>
    public async Task Tell()
    {
        await restaurantPerformer.Open();
        await NewRestaurants.Tell();
    }

    /// <summary>The player leaves home.</summary>
    public void Leave() => restaurantPerformer.Close();

    public Task OpenKeyMissionDialog() => Model?.Missions.KeyMissionData is { } key ? Open(key) : Task.CompletedTask;

    /// <summary>An order's card has been tapped. A room that is only shown leads nowhere.</summary>
    public Task Open(RestaurantMissionData mission) => desk?.Open(mission) ?? Task.CompletedTask;

    /// <summary>The time over a card has been tapped.</summary>
    public Task OpenCooking(CookOrder dish) => desk?.OpenCooking(dish) ?? Task.CompletedTask;

    /// <summary>Shows one level of a country's restaurant in place of what stood there.</summary>
    /// <param name="surroundings">What life there needs; without them nobody is in.</param>
    public Task Show(RestaurantMaster restaurant, RestaurantSurroundings? surroundings = null)
    {
        floorManager.Clear();
        Model?.Dispose();
        var furniture = new FurnitureManager();
        furniture.SetLayout(DatabaseManager.Instance.Current, restaurant.CountryId, restaurant.Level);
        Model = surroundings is null ? null : Populate(surroundings, restaurant, furniture);
        return floorManager.Load(restaurant, furniture, Model);
    }

    /// <summary>Stops all life on the floor until it is given back; it goes on when no hold is left.</summary>
    public IDisposable Hold()
    {
        if (holds++ == 0) floorManager.Pause(true);
        return Disposable.Create(() =>
        {
            if (--holds == 0) floorManager.Pause(false);
        });
    }

    /// <summary>Everybody puts on what the player has chosen elsewhere.</summary>
    public Task Reload() => floorManager.Reload();

    /// <summary>Above somebody's head, in canvas units from the middle of the screen.</summary>
    public Vector2 GetScreenPosition(CharacterBase character) => floorManager.GetScreenPosition(character);

    public void SetActiveGraphic(bool isActive)
    {
        floorManager.Node.Visible = isActive;
        SetActiveUI(isActive);
    }

    public void SetActiveUI(bool isActive) => restaurantView.Node.Visible = isActive;

    public void ChangedOrientation(bool lying)
    {
        SetActiveUI(!lying);
        floorManager.ChangeOrientation();
    }

    public void Report(TutorialMoment moment) => onTutorial.OnNext(moment);

    public void PayFund(FundPerformData fund) => onGetRewardFund.OnNext(fund);

    protected override void OnCreate() => restaurantPerformer.Initialize(Hold);

    /// <summary>Nobody moves before all pictures are there.</summary>
    protected override void OnUpdate(float dt)
    {
        if (holds == 0 && floorManager.IsInitialize) Model?.Step(dt);
    }

    protected override void OnDestroy()
    {
        guests?.Dispose();
        Model?.Dispose();
    }

    /// <summary>Builds the level that the house has reached.</summary>
    public async Task Rebuild()
    {
        await Initialize();
        onResetRestaurant.OnNext(Unit.Default);
    }

    /// <summary>The house grows. Whatever comes between, the server has carried it out, and the next start shows it.</summary>
    async Task Extend()
    {
        var before = Player.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId())!;
        var order = DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(before.CountryId, before.CountryLevel)!;
        if (!IsTutorial) NewRestaurants.Expect();
        if (!await PreExtendDialog.Ask(Model!.ApiMissionEnd)) return;

        using var held = Hold();
        if (!IsTutorial)
        {
            AttributionReporter.SendRestaurant(order.CountryId, order.Level + 1);
            await PlayStory(order.EndStoryId);
        }
        await restaurantPerformer.Expand(PresentLevel!, Rebuild);
        Report(TutorialMoment.Extended);
        await NewRestaurants.Tell();
    }

    async Task PlayStory(int storyId)
    {
        if (storyId == 0) return;
        using var held = Hold();
        await TalkManager.Play(storyId);
        // The story leaves its own music behind.
        if (PresentLevel is { BgmFile: { Length: > 0 } music }) SoundManager.Instance.PlayBGM(music);
    }

    RestaurantSurroundings Surroundings => new(
        Player, DatabaseManager.Instance.Current, UtilPreferences.Instance, IsTutorial ? new TutorialMissionServer(this) : new MissionServer(this),
        Loop.Random, static () => UtilDateTime.Now, FindRoute, IsTutorial);

    RestaurantModel Populate(RestaurantSurroundings surroundings, RestaurantMaster restaurant, FurnitureManager furniture)
    {
        var floor = new FloorMap();
        furniture.Block(floor);
        var model = new RestaurantModel(surroundings, restaurant, furniture, floor);
        // Nobody is heard before he is seen.
        model.OnSound.Where(_ => floorManager.IsInitialize).Subscribe(static name => SoundManager.Instance.PlaySE(name));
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
