namespace Game;

/// <summary>The covers that are shown while something is on its way.</summary>
public enum LoadingType
{
    None,

    /// <summary>For short waits, above all for the server.</summary>
    Footprints,
    Restaurant,
    Download,
}
