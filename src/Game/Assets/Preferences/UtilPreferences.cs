namespace Utility;

/// <summary>The one way to the game's preferences.</summary>
public static class UtilPreferences
{
    public static IPreferences Instance { get; } = new StoredPreferences();
}
