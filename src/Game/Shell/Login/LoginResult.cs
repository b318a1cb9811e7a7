namespace Game;

/// <summary>How the road from account to login ended.</summary>
public enum LoginResult
{
    Success,
    Failed,

    /// <summary>The server does not know the account that is stored here.</summary>
    UnknownAccount,
}
