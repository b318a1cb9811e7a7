namespace Gallery;

/// <summary>The usual groups of sounds; any other name makes one too.</summary>
public static class SoundType
{
    public const string BGM = "BGM";
    public const string SE = "SE";
    public const string VOICE = "VOICE";
    public const string JINGLE = "JINGLE";
}
