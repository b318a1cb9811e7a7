namespace Game;

/// <summary>The layer of a question, back to front. Of all open questions only the uppermost is seen.</summary>
public enum DialogType
{
    UiFront,

    /// <summary>Above the loading covers and the stories.</summary>
    Front,

    /// <summary>Errors of requests. They outlive the screen, since a request runs to its end.</summary>
    Error,
}
