namespace Game;

/// <summary>The one way to the game's preferences.</summary>
public static class UtilPreferences
{
    static readonly PerLoop<IPreferences> instance = new(static () => new StoredPreferences());

    public static IPreferences Instance { get => instance.Value; set => instance.Value = value; }
}
