using System.Text.Json;
using Networks;

namespace App;

/// <summary>
/// Play without the server, which ends with the next start. Only the server's state is true: what the account keeps on this machine
/// is put back to how it was, also after the program has ended in between.
/// </summary>
public static class OfflinePlay
{
    static IPreferences Preferences => Platform.Preferences;

    public static bool IsOn => NetWorkManager.Instance.LocalRequest is not null;

    public static void Begin(LocalAnswer answer)
    {
        var before = UserLogin.AccountKeys.Where(Preferences.Has).ToDictionary(key => key, key => Preferences.Get<JsonElement>(key, default));
        Preferences.Set(PreferencesDefine.BEFORE_OFFLINE, before);
        NetWorkManager.Instance.LocalRequest = answer;
    }

    public static void End()
    {
        NetWorkManager.Instance.LocalRequest = null;
        if (Preferences.Get<Dictionary<string, JsonElement>?>(PreferencesDefine.BEFORE_OFFLINE, null) is not { } before) return;

        foreach (var key in UserLogin.AccountKeys)
        {
            if (before.TryGetValue(key, out var value)) Preferences.Set(key, value);
            else Preferences.Delete(key);
        }
        Preferences.Delete(PreferencesDefine.BEFORE_OFFLINE);
        NotificationManager.Instance.CancelAll();
    }
}
