using System.Text.Json;

namespace Game;

/// <summary>What the restaurants remember on this machine, above all the country that is shown.</summary>
public static class RestaurantLocalSaveData
{
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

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

    /// <summary>What <see cref="SetObject"/> has kept; the default when nothing was.</summary>
    public static T? GetObject<T>(string key) =>
        Preferences.GetString(key, null) is { Length: > 0 } json ? JsonSerializer.Deserialize<T>(json, Json) : default;

    public static void SetObject<T>(string key, T value) => Preferences.SetString(key, JsonSerializer.Serialize(value, Json));
}
