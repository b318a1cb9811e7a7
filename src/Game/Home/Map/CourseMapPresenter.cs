namespace Game;

/// <summary>Builds the pages of the map with their countries.</summary>
public sealed class CourseMapPresenter : Component
{
    [Wired] Template<CourseMapView> page = null!;
    [Wired] Template<CourseSelectIconView> courseIcon = null!;
    [Wired] Template<RestaurantSelectIconView> restaurantIcon = null!;
    [Wired] Node viewParent = null!;

    readonly List<CourseMapView> pages = [];
    CourseMapMain.MapType mapType;

    public int MapCount => pages.Count;

    /// <summary>The page that is shown.</summary>
    public int MapIndex { get; private set; }

    static UserDataCache Cache => UserDataCache.Instance;

    /// <summary>Loads all pictures together and shows the page of the current country.</summary>
    public async Task Initialize(CourseMapMain.MapType mapType)
    {
        this.mapType = mapType;
        var currentCountry = RestaurantLocalSaveData.GetCurrentCountryId();
        var countries = DatabaseManager.Instance.CountryMasterTable.GetCountryMastersCountryType((int)CountryType.Normal).ToArray();
        var tasks = new List<Task>();
        foreach (var map in countries.GroupBy(country => country.MapId))
        {
            var view = page.Copy(viewParent);
            view.Node.Visible = false;
            pages.Add(view);
            if (map.Any(country => country.CountryId == currentCountry)) MapIndex = pages.Count - 1;
            tasks.Add(SetMap(map.Key, view));
            tasks.AddRange(map.Select(country => SetIcon(country, view)));
            tasks.AddRange(map.Select(country => SetCloud(country, view)));
        }
        await Task.WhenAll(tasks);
        RemoveShownCountries(countries);
        if (pages.Count > 0) pages[MapIndex].Node.Visible = true;
    }

    /// <summary>Turns the pages, round and round.</summary>
    public void Turn(int by)
    {
        pages[MapIndex].Node.Visible = false;
        MapIndex = (MapIndex + by + pages.Count) % pages.Count;
        pages[MapIndex].Node.Visible = true;
    }

    static List<int> NewCountries => UtilPreferences.Instance.GetList<int>(PreferencesDefine.NEW_COUNTRY_IDS, null) ?? [];

    static async Task SetMap(int mapId, CourseMapView view) => view.SetMap(await AssetDataLoad.LoadCourseMap(mapId).OrNothing());

    async Task SetIcon(CountryMaster country, CourseMapView view)
    {
        if (Cache.UserData.FindUserRestaurant(country.CountryId) is not { } restaurant) return;
        CourseIconViewBase icon = mapType == CourseMapMain.MapType.CourseSelect
            ? courseIcon.Copy(view.IconParent)
            : restaurantIcon.Copy(view.IconParent);
        icon.SetCountry(country);
        icon.SetIconSprite(await (mapType == CourseMapMain.MapType.CourseSelect
            ? AssetDataLoad.LoadCourseIcon(country.CountryId)
            : AssetDataLoad.LoadMapIcon(country.CountryId, restaurant.CountryLevel)).OrNothing());
    }

    /// <summary>Closed countries lie under clouds; those of newly opened ones drift away.</summary>
    async Task SetCloud(CountryMaster country, CourseMapView view)
    {
        var countryId = country.CountryId;
        if (countryId == RulesDefine.DEFAULT_COUNTRY) return;
        if (await AssetDataLoad.LoadCloudTemplate<CourseMapCloudPerformer>(countryId).OrNothing() is not { } template) return;

        var isOpen = Cache.UserData.IsExistsCurrentCountry(countryId);
        var isNew = isOpen && NewCountries.Contains(countryId);
        var cloud = template.Copy(view.CloudParent);
        cloud.Node.Position = new(country.MapPositionX, country.MapPositionY);
        cloud.Initialize(isVisible: !isOpen || isNew);
        if (isNew) cloud.RunInvisibleAnimation();
    }

    static void RemoveShownCountries(IEnumerable<CountryMaster> countries)
    {
        if (NewCountries is not { Count: > 0 } added) return;
        added.RemoveAll(id => countries.Any(country => country.CountryId == id) && Cache.UserData.IsExistsCurrentCountry(id));
        if (added.Count > 0) UtilPreferences.Instance.SetList(PreferencesDefine.NEW_COUNTRY_IDS, added);
        else UtilPreferences.Instance.DeleteKey(PreferencesDefine.NEW_COUNTRY_IDS);
    }
}
