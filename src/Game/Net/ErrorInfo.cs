namespace Game;

/// <summary>Why a request has failed.</summary>
/// <param name="ErrorTransitionId">The scene that the player is led to after the message; 0 stays.</param>
public sealed record ErrorInfo(int ErrorCode, string ErrorTitle, string ErrorMsg, int ErrorTransitionId)
{
    const int NetworkError = -1;
    const int UnexpectedError = -9999;
    const int ToSplash = (int)SceneDefine.TransitionId.SPLASH;

    /// <summary>The server cannot be reached or speaks nonsense.</summary>
    public static readonly ErrorInfo Network =
        new(NetworkError, ErrorDefine.NetworkErrorTitle, ErrorDefine.ErrorDefineMessage, ToSplash);

    /// <summary>Anything else that went wrong on the way.</summary>
    public static readonly ErrorInfo Unexpected = Network with { ErrorCode = UnexpectedError };

    public static ErrorInfo Maintenance(string message) =>
        new(NetworkError, ErrorDefine.MaintenanceDefineTitle, message.Trim() == "" ? ErrorDefine.MaintenanceDefineMessage : message, ToSplash);
}
