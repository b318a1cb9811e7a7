using App;
using Tutorials;
using Utility;

namespace Restaurants;

/// <summary>Restaurants that have opened and that the map has still to uncover.</summary>
static class NewRestaurants
{
    static Utility.IPreferences Preferences => UtilPreferences.Instance;

    static List<int> Countries => Preferences.GetList<int>(PreferencesDefine.NEW_COUNTRY_IDS, null) ?? [];

    public static void Add(int[] countryIds)
    {
        if (countryIds.Length > 0) Preferences.SetList(PreferencesDefine.NEW_COUNTRY_IDS, [.. Countries.Union(countryIds)]);
    }

    /// <summary>Leads the player to the map, if there is something new on it.</summary>
    public static async Task Tell()
    {
        if (Countries.Count == 0) return;
        await DialogManager.Instance.ShowCommonDialog(StringDefine.Restaurant.DIALOG_TITLE_OPEN_COUNTRY, StringDefine.Restaurant.DIALOG_MESSAGE_OPEN_COUNTRY);
        await SubTutorialManager.Show(PreferencesDefine.SUB_TUTORIAL_RESTAURANT);
        await SceneCustomBase.Go(SceneName.COURSE_MAP);
    }
}
