using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Connects to the server, creates the account on the first run, and logs in.</summary>
public static class UserLogin
{
    const int MaxRedirects = 5;

    /// <summary>The preferences that would steer another account. What belongs to the machine is not among them.</summary>
    internal static readonly string[] AccountKeys =
    [
        PreferencesDefine.CURRENT_COUNTRY, PreferencesDefine.RESTAURANT_CHARACTER_STATE, PreferencesDefine.RESTAURANT_COOKORDER_STATE,
        PreferencesDefine.PLAY_STAGE_ID, PreferencesDefine.PLAY_EVENT_STAGE_ID, PreferencesDefine.NEW_COUNTRY_IDS,
        PreferencesDefine.NEXT_LOGIN_BONUS_DATE, PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, PreferencesDefine.ENDLESS_OPEN,
        PreferencesDefine.EVENT_TOP_FIRST_TIME_DATA, PreferencesDefine.NEW_EVENT_STORY_BADGE, PreferencesDefine.NOTIFICATION,
    ];

    static readonly int[] NonceRefusals =
    [
        ErrorCodeDefine.Common.RequestError, ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError,
        ErrorCodeDefine.Common.DuplicateError, ErrorCodeDefine.Common.ExcessError, ErrorCodeDefine.Common.LackError,
    ];

    static IPreferences Preferences => UtilPreferences.Instance;

    /// <summary>Asks for the hosts to use and follows where the server sends on.</summary>
    public static async Task<GameBootData?> ApiGameBoot(SceneCustomBase screen)
    {
        var info = NetWorkManager.Instance.NetworkInfo;
        for (var redirects = 0; redirects <= MaxRedirects; redirects++)
        {
            var request = new GameBootRequest { EnvHost = info.ServerName, PlatformType = UtilPlatform.GetPlatformType() };
            if (await screen.SendOrLeave(request) is not { } reply) return null;
            info.SetHostUrl(reply.Action.ConnectionHost, reply.Action.ResourceHost);
            if (!reply.Action.IsRedirect.ToBool()) return reply.Action;
        }
        await ApiErrorHelper.Tell(ErrorInfo.Network);
        return null;
    }

    /// <summary>Logs in, with a new account if there is none, and makes the asset manager ready for the version in force.</summary>
    public static async Task<LoginResult> ApiUserCreateOrLogin(Component asker)
    {
        if (!Preferences.Has(PreferencesDefine.UUID) && !await CreateAccount(asker)) return LoginResult.Failed;
        var request = new UserLoginRequest { Uuid = Preferences.GetString(PreferencesDefine.UUID, ""), DeviceName = AppManager.Instance.DeviceName };
        // The general message would lead back to the same refusal for ever.
        var (reply, error) = await asker.Try(request, ErrorCodeDefine.Common.AuthError);
        if (reply is null) return error is { ErrorCode: ErrorCodeDefine.Common.AuthError } ? LoginResult.UnknownAccount : LoginResult.Failed;

        NetWorkManager.Instance.NetworkInfo.AuthToken = reply.Action.Token!;
        Platform.Reports.SetUser(Preferences.GetString(PreferencesDefine.DISPLAY_USER_ID, "")!);
        await PrepareAssets(reply.Action.AssetVersion);
        return LoginResult.Success;
    }

    /// <summary>Logs in where a screen before the login needs it; false when that is not to be had.</summary>
    public static async Task<bool> EnsureLogin(Component asker)
    {
        if (NetWorkManager.Instance.NetworkInfo.IsLogin) return true;
        var result = await ApiUserCreateOrLogin(asker);
        if (result == LoginResult.UnknownAccount) await AskForNewBeginning();
        return result == LoginResult.Success;
    }

    /// <summary>Without this way out, a server that has lost the account would refuse the player for ever.</summary>
    public static async Task AskForNewBeginning()
    {
        var isAccepted = await DialogManager.Instance.ShowCommonDialog(
            "アカウントが見つかりません",
            "このアカウントはサーバーにありません。\n最初から始めますか？\n\n<color=#E84B4B>以前のデータには戻れなくなります。</color>",
            "最初から始める", ErrorDefine.ToTitleButton, layer: DialogType.Front);
        if (isAccepted) DeleteAccount();
        GameManager.Instance.SystemMain.ChangeScene(isAccepted ? SceneName.SPLASH : SceneName.TITLE, null, FadeType.NormalFade);
    }

    /// <summary>
    /// From the next start on, another account plays here. What belongs to the present one goes only then: until its screens
    /// are gone they would write it anew.
    /// </summary>
    public static void TakeOver(AccountSignInData account)
    {
        Preferences.SetString(PreferencesDefine.UUID, account.Uuid!);
        Preferences.SetString(PreferencesDefine.DISPLAY_USER_ID, account.DisplayUserId ?? "");
        Preferences.SetBool(PreferencesDefine.IS_TAKEN_OVER, true);
    }

    /// <summary>Deletes what an account has left that was replaced.</summary>
    public static void ClearFormerAccount()
    {
        if (!Preferences.GetBool(PreferencesDefine.IS_TAKEN_OVER, false)) return;
        DeleteAccountData();
        Preferences.DeleteKey(PreferencesDefine.IS_TAKEN_OVER);
    }

    /// <summary>Forgets all that is kept here, the settings included. What the present screens still write goes at the next start.</summary>
    public static void DeleteAll()
    {
        Preferences.DeleteAll();
        Platform.Vault.Set(PreferencesDefine.TAKEOVER_PASS, null);
        Preferences.SetBool(PreferencesDefine.IS_TAKEN_OVER, true);
        LocalUserData.Delete();
    }

    /// <summary>Forgets the account and all that belongs to it; the next start creates a new one.</summary>
    static void DeleteAccount()
    {
        foreach (var key in (ReadOnlySpan<string>)
        [
            PreferencesDefine.UUID, PreferencesDefine.NONCE, PreferencesDefine.DISPLAY_USER_ID, PreferencesDefine.ASSET_VERSION,
            PreferencesDefine.USER_POLICY_VERSION, PreferencesDefine.PRIVACY_POLICY_VERSION,
        ])
            Preferences.DeleteKey(key);
        DeleteAccountData();
    }

    static void DeleteAccountData()
    {
        foreach (var key in AccountKeys) Preferences.DeleteKey(key);
        Platform.Vault.Set(PreferencesDefine.TAKEOVER_PASS, null);
        NotificationManager.Instance.CancelAll();
        NetWorkManager.Instance.NetworkInfo.AuthToken = "";
    }

    /// <summary>Proves to the server that the account is wanted by this game.</summary>
    internal static string GenerateSignature(string nonce, string signingKey) =>
        Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes($"nonce={nonce}&secret={signingKey}")));

    /// <summary>A nonce that is left from a start that was broken off may have expired, or its server has a new key: then a new one is asked for.</summary>
    static async Task<bool> CreateAccount(Component asker)
    {
        var isLeft = Preferences.Has(PreferencesDefine.NONCE);
        if (isLeft && await ApiUserCreate(asker, isLeft)) return true;
        if (isLeft && Preferences.Has(PreferencesDefine.NONCE)) return false;
        if (await asker.Send(new NonceGenerateRequest()) is not { } reply) return false;
        Preferences.SetString(PreferencesDefine.NONCE, reply.Action.Nonce!);
        return await ApiUserCreate(asker, isLeft: false);
    }

    /// <param name="isLeft">A refused nonce is no matter for the player: a new one follows.</param>
    static async Task<bool> ApiUserCreate(Component asker, bool isLeft)
    {
        var nonce = Preferences.GetString(PreferencesDefine.NONCE, "")!;
        var (reply, error) = await asker.Try(new UserCreateRequest
        {
            Nonce = nonce, Signature = GenerateSignature(nonce, ServerConnection.Current.SigningKey),
            PlatformType = UtilPlatform.GetPlatformType(), DeviceName = AppManager.Instance.DeviceName,
        }, isLeft ? NonceRefusals : []);
        if (reply is not null)
        {
            Preferences.SetString(PreferencesDefine.UUID, reply.Action.Uuid!);
            Preferences.SetString(PreferencesDefine.DISPLAY_USER_ID, reply.Action.DisplayUserId ?? "");
        }
        // Used, or refused for ever. One that never arrived is still good.
        if (reply is not null || NonceRefusals.Contains(error!.ErrorCode)) Preferences.DeleteKey(PreferencesDefine.NONCE);
        return reply is not null;
    }

    static async Task PrepareAssets(int assetVersion)
    {
        AssetManager.Instance.Initialize(CreateDownloadScreen, NetWorkManager.Instance.NetworkInfo.ResourceHost, assetVersion);
        var assets = AssetManager.GetAssetManager();
        if (assets.ShouldUpdate($"{assetVersion}")) await assets.UpdateVersion($"{assetVersion}");
        Preferences.SetInt(PreferencesDefine.ASSET_VERSION, assetVersion);
        AppManager.Instance.SetAssetVersion(assetVersion);
        Log.Info($"The assets are those of version {assetVersion}.");
    }

    static CharaIntroduceDownloadController CreateDownloadScreen() => LoadingManager.Instance.Load(
        LoadingType.Download, Resources.Template<CharaIntroduceDownloadController>("Loader/Prefabs/CharaIntroduceDownload")!);
}
