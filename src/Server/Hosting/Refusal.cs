using static Networks.ErrorCodeDefine;

namespace Server.Hosting;

/// <summary>Ends a request with an error that the client shows; nothing of the request remains.</summary>
public sealed class Refusal(int code, string title, string message, int transitionId = 0) : Exception(message)
{
    const int ToSplash = 1;

    public int Code => code;

    public string Title => title;

    public int TransitionId => transitionId;

    /// <summary>A number or id that no screen could have sent: only a restart fetches the true state again.</summary>
    public static Refusal BadRequest() => Restart(Common.RequestError);

    /// <summary>The thing asked for does not exist.</summary>
    public static Refusal NotFound() => Restart(Common.DataNotError);

    public static Refusal Unknown() => Restart(Common.UnknownError);

    public static Refusal OldApp() => new(Common.ApplicationVersion, Texts.OldAppTitle, Texts.OldApp, ToSplash);

    public static Refusal OldAssets() => new(Common.AssetVersion, Texts.OldAssetsTitle, Texts.OldAssets, ToSplash);

    public static Refusal NotLoggedIn() => new(Common.AuthError, Texts.NotLoggedInTitle, Texts.NotLoggedIn, ToSplash);

    public static Refusal StoreFailed() => new(Common.Maintenance, Texts.MaintenanceTitle, Texts.Maintenance, ToSplash);

    /// <summary>Not allowed now.</summary>
    public static Refusal NotNow(string message) => new(Common.IllegalError, Texts.NotNowTitle, message);

    public static Refusal Already(string message) => new(Common.DuplicateError, Texts.AlreadyTitle, message);

    public static Refusal Full(string message) => new(Common.ExcessError, Texts.FullTitle, message);

    /// <summary>Too little of the thing named.</summary>
    public static Refusal Lack(string thing, int code = Common.LackError) =>
        new(code, string.Format(Texts.LackTitle, thing), string.Format(Texts.Lack, thing));

    /// <summary>The same error for a screen that must stay open.</summary>
    public Refusal Staying() => code switch
    {
        Common.ApplicationVersion or Common.AuthError or Common.AssetVersion or Common.Maintenance => this,
        _ when transitionId == ToSplash => new(code, title, Texts.Failed),
        _ => this,
    };

    static Refusal Restart(int code) => new(code, Texts.FailedTitle, Texts.FailedRestart, ToSplash);
}
