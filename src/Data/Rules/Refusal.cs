using static Data.ErrorCodeDefine;

namespace Data;

/// <summary>Ends a step of play with an error that the player is shown; nothing of the step remains.</summary>
public sealed class Refusal(int code, string title, string message, int transitionId = 0) : Exception(message)
{
    public const int ToSplash = 1;

    public int Code => code;

    public string Title => title;

    public int TransitionId => transitionId;

    /// <summary>A number or id that no screen could have sent.</summary>
    public static Refusal BadRequest() => Restart(Common.RequestError);

    /// <summary>The thing asked for does not exist.</summary>
    public static Refusal NotFound() => Restart(Common.DataNotError);

    /// <summary>Not allowed now.</summary>
    public static Refusal NotNow(string message) => new(Common.IllegalError, RuleTexts.NotNowTitle, message);

    public static Refusal Already(string message) => new(Common.DuplicateError, RuleTexts.AlreadyTitle, message);

    public static Refusal Full(string message) => new(Common.ExcessError, RuleTexts.FullTitle, message);

    /// <summary>Too little of the thing named.</summary>
    public static Refusal Lack(string thing, int code = Common.LackError) =>
        new(code, string.Format(RuleTexts.LackTitle, thing), string.Format(RuleTexts.Lack, thing));

    /// <summary>The same error for a screen that must stay open.</summary>
    public Refusal Staying() => code switch
    {
        Common.ApplicationVersion or Common.AuthError or Common.AssetVersion or Common.Maintenance => this,
        _ when transitionId == ToSplash => new(code, title, RuleTexts.Failed),
        _ => this,
    };

    /// <summary>Only a restart fetches the true state again.</summary>
    public static Refusal Restart(int code) => new(code, RuleTexts.FailedTitle, RuleTexts.FailedRestart, ToSplash);
}
