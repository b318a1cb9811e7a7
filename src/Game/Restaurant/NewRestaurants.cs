namespace Game;

/// <summary>Restaurants that have opened and that the map has still to uncover.</summary>
static class NewRestaurants
{
    static IPreferences Preferences => UtilPreferences.Instance;

    static List<int> Countries => Preferences.GetList<int>(PreferencesDefine.NEW_COUNTRY_IDS, null) ?? [];

    /// <summary>Notes all that are still closed: whichever opens next is told, even if the program ends before the reply that names it.</summary>
    public static void Expect() =>
        Add(DatabaseManager.Instance.CountryMasterTable.All.Select(country => country.CountryId).Where(id => !UserDataCache.Instance.UserData.IsExistsCurrentCountry(id)));

    public static void Add(IEnumerable<int> countryIds) => Preferences.SetList(PreferencesDefine.NEW_COUNTRY_IDS, [.. Countries.Union(countryIds)]);

    /// <summary>Leads the player to the map, if there is something new on it.</summary>
    public static async Task Tell()
    {
        if (Countries.Select(UserDataCache.Instance.UserData.FindUserRestaurant).FirstOrDefault(held => held is not null) is not { } opened) return;
        await NewRestaurantDialog.Ask(opened);
        await SubTutorialManager.Show(PreferencesDefine.SUB_TUTORIAL_RESTAURANT);
        await SceneCustomBase.Go(SceneName.COURSE_MAP);
    }
}
