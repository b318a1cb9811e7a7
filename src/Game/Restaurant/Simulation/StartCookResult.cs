namespace Game;

/// <summary>What came of the wish to cook a dish.</summary>
public enum StartCookResult
{
    Started,

    /// <summary>As many dishes as possible are being made.</summary>
    Full,

    /// <summary>The server has refused, or the dish cannot be begun.</summary>
    Refused,
}
