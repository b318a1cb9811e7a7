using System.Text.Json;

namespace Game;

/// <summary>
/// Play without the server, which ends with the next start. Only the server's state is true: what the account keeps on this machine
/// is put back to how it was, also after the program has ended in between.
/// </summary>
public static class OfflinePlay
{
    static IPreferences Preferences => UtilPreferences.Instance;

    public static bool IsOn => NetWorkManager.Instance.LocalRequest is not null;

    public static void Begin(LocalAnswer answer)
    {
        var before = UserLogin.AccountKeys.Where(Preferences.Has).ToDictionary(key => key, Preferences.GetElement);
        Preferences.SetDict(PreferencesDefine.BEFORE_OFFLINE, before);
        NetWorkManager.Instance.LocalRequest = answer;
    }

    public static void End()
    {
        NetWorkManager.Instance.LocalRequest = null;
        if (Preferences.GetDict<string, JsonElement>(PreferencesDefine.BEFORE_OFFLINE, null) is not { } before) return;

        foreach (var key in UserLogin.AccountKeys)
        {
            if (before.TryGetValue(key, out var value)) Preferences.SetElement(key, value);
            else Preferences.DeleteKey(key);
        }
        Preferences.DeleteKey(PreferencesDefine.BEFORE_OFFLINE);
        NotificationManager.Instance.CancelAll();
    }
}
