using System.Security.Cryptography;
using System.Text;
using Networks;
using Utility;

namespace App;

/// <summary>How the road from account to login ended.</summary>
public enum LoginResult
{
    Success,
    Failed,

    /// <summary>The server does not know the account that is stored here.</summary>
    UnknownAccount,
}

/// <summary>Connects to the server, creates the account on the first run, and logs in.</summary>
public sealed class UserLogin
{
    const int PlatformType = 1;
    const int MaxRedirects = 5;

    static Utility.IPreferences Preferences => UtilPreferences.Instance;

    /// <summary>Asks for the hosts to use and follows where the server sends on.</summary>
    public async Task<GameBootRepository> ApiGameBoot(INetWork netWork)
    {
        var info = NetWorkManager.Instance.NetworkInfo;
        for (var redirects = 0; ; redirects++)
        {
            var repository = new GameBootRepository(netWork);
            await repository.ApiGameBoot(info.ServerName, PlatformType);
            if (repository.IsError()) return repository;
            var boot = repository.Action;
            info.SetHostUrl(boot.ConnectionHost, boot.ResourceHost);
            if (boot.IsRedirect <= 0) return repository;
            if (redirects < MaxRedirects) continue;
            await repository.Fail(ErrorInfo.Network);
            return repository;
        }
    }

    /// <summary>Logs in, with a new account if there is none, and makes the asset manager ready for the version in force.</summary>
    public async Task<LoginResult> ApiUserCreateOrLogin(INetWork netWork)
    {
        if (!Preferences.IsEnable(PreferencesDefine.UUID))
        {
            if (!Preferences.IsEnable(PreferencesDefine.NONCE) && !await ApiNonceGenerate(netWork)) return LoginResult.Failed;
            if (!await ApiUserCreate(netWork)) return LoginResult.Failed;
        }
        var login = new UserLoginRepository(netWork);
        await login.ApiUserLogin(Preferences.GetString(PreferencesDefine.UUID, "")!, AppManager.Instance.DeviceName);
        if (login.IsUnknownAccount) return LoginResult.UnknownAccount;
        if (login.IsError()) return LoginResult.Failed;

        NetWorkManager.Instance.NetworkInfo.AuthToken = login.Action.Token!;
        Platform.Reports.SetUser(Preferences.GetString(PreferencesDefine.DISPLAY_USER_ID, "")!);
        await PrepareAssets(login.Action.AssetVersion);
        return LoginResult.Success;
    }

    public async Task<HomeFirstRepository> ApiHomeFirst(INetWork netWork)
    {
        var repository = new HomeFirstRepository(netWork);
        await repository.ApiHomeFirst();
        return repository;
    }

    /// <summary>Forgets the account and all that belongs to it; the next start creates a new one.</summary>
    public static void DeleteAccount()
    {
        foreach (var key in (ReadOnlySpan<string>)
        [
            PreferencesDefine.UUID, PreferencesDefine.NONCE, PreferencesDefine.DISPLAY_USER_ID, PreferencesDefine.ASSET_VERSION,
            PreferencesDefine.PLAY_STAGE_ID, PreferencesDefine.USER_POLICY_VERSION, PreferencesDefine.PRIVACY_POLICY_VERSION,
            PreferencesDefine.CURRENT_COUNTRY, PreferencesDefine.NEW_COUNTRY_IDS, PreferencesDefine.NEXT_LOGIN_BONUS_DATE,
            PreferencesDefine.RESTAURANT_CHARACTER_STATE, PreferencesDefine.RESTAURANT_COOKORDER_STATE,
        ])
            Preferences.DeleteKey(key);
    }

    /// <summary>Proves to the server that the account is wanted by this game.</summary>
    internal static string GenerateSignature(string nonce, string signingKey) =>
        Convert.ToHexStringLower(SHA512.HashData(Encoding.ASCII.GetBytes($"nonce={nonce}&secret={signingKey}")));

    static async Task<bool> ApiNonceGenerate(INetWork netWork)
    {
        var repository = new NonceGenerateRepository(netWork);
        await repository.ApiNonceGenerate();
        if (repository.IsError()) return false;
        Preferences.SetString(PreferencesDefine.NONCE, repository.Action.Nonce!);
        return true;
    }

    static async Task<bool> ApiUserCreate(INetWork netWork)
    {
        var nonce = Preferences.GetString(PreferencesDefine.NONCE, "")!;
        var repository = new UserCreateRepository(netWork);
        await repository.ApiUserCreate(
            nonce, GenerateSignature(nonce, ServerSettings.Current.SigningKey), PlatformType, AppManager.Instance.DeviceName);
        if (repository.IsError())
        {
            // A nonce that the server refuses would be refused for ever; one that never arrived is still good.
            if (repository.ApiErrorInfo!.ErrorCode is >= ErrorCodeDefine.Common.RequestError and <= ErrorCodeDefine.Common.LackError)
                Preferences.DeleteKey(PreferencesDefine.NONCE);
            return false;
        }
        Preferences.SetString(PreferencesDefine.UUID, repository.Action.Uuid!);
        Preferences.SetString(PreferencesDefine.DISPLAY_USER_ID, repository.Action.DisplayUserId ?? "");
        Preferences.DeleteKey(PreferencesDefine.NONCE);
        return true;
    }

    static async Task PrepareAssets(int assetVersion)
    {
        AssetManager.Instance.Initialize(CreateDownloadScreen, NetWorkManager.Instance.NetworkInfo.ResourceHost, assetVersion);
        var assets = AssetManager.GetAssetManager();
        if (assets.ShouldUpdate($"{assetVersion}")) await assets.UpdateVersion($"{assetVersion}");
        Preferences.SetInt(PreferencesDefine.ASSET_VERSION, assetVersion);
        AppManager.Instance.SetAssetVersion(assetVersion);
    }

    static CharaIntroduceDownloadController CreateDownloadScreen() => LoadingManager.Instance.Load(
        LoadingType.Download, Resources.Template<CharaIntroduceDownloadController>("Loader/Prefabs/CharaIntroduceDownload")!);
}
