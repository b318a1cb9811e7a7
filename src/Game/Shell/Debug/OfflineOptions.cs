namespace Game;

/// <summary>Lets the game go on without its server.</summary>
public sealed class OfflineOptions
{
    /// <summary>The way back to the server leads through a restart, which fetches the true state.</summary>
    [DebugRow("サーバーなしで あそぶ", Category = "デバッグ", When = nameof(IsAtHome))]
    public bool IsOffline
    {
        get => OfflinePlay.IsOn;
        set
        {
            if (value)
            {
                OfflinePlay.Begin(LocalRequest.GetResponse);
                return;
            }
            LocalUserData.Delete();
            DebugPanel.Toggle();
            GameManager.Instance.SystemMain.ChangeScene(SceneName.SPLASH, null, FadeType.NormalFade);
        }
    }

    /// <summary>The first home request has been answered: there is a player to go on with.</summary>
    internal static bool IsAtHome => UserDataCache.Instance.UserData.SuUserParam is not null;
}
