namespace Game;

/// <summary>Which documents the player must still agree to, by the versions that the server names.</summary>
sealed class PolicyState(GameBootData boot)
{
    static IPreferences Preferences => UtilPreferences.Instance;

    public bool IsUserPolicyDue { get; } =
        Preferences.GetInt(PreferencesDefine.USER_POLICY_VERSION, 0) < boot.UserPolicyDetailVersion;

    public bool IsPrivacyPolicyDue { get; } =
        Preferences.GetInt(PreferencesDefine.PRIVACY_POLICY_VERSION, 0) < boot.PrivacyPolicyVersion;

    /// <summary>The addresses of what the player has opened on this visit: only that can be agreed to.</summary>
    public HashSet<string> Opened { get; } = [];

    public void AcceptUserPolicy() => Preferences.SetInt(PreferencesDefine.USER_POLICY_VERSION, boot.UserPolicyDetailVersion);

    public void AcceptPrivacyPolicy() => Preferences.SetInt(PreferencesDefine.PRIVACY_POLICY_VERSION, boot.PrivacyPolicyVersion);
}
