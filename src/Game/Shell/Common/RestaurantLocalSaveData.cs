namespace Game;

/// <summary>What the restaurants remember on this machine, above all the country that is shown.</summary>
public static class RestaurantLocalSaveData
{
    static IPreferences Preferences => UtilPreferences.Instance;

    public static int GetCurrentCountryId() => Preferences.GetInt(PreferencesDefine.CURRENT_COUNTRY, RulesDefine.DEFAULT_COUNTRY);

    public static void SetCurrentCountryId(int countryId) => Preferences.SetInt(PreferencesDefine.CURRENT_COUNTRY, countryId);

    public static void DeleteCurrentCountry() => Preferences.DeleteKey(PreferencesDefine.CURRENT_COUNTRY);

    public static void DeleteAll()
    {
        DeleteCurrentCountry();
        Preferences.DeleteKey(PreferencesDefine.RESTAURANT_CHARACTER_STATE);
        Preferences.DeleteKey(PreferencesDefine.RESTAURANT_COOKORDER_STATE);
    }
}
