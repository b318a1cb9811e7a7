namespace Gallery;

/// <summary>Settings of the framework: one built-in JSON file for each class, read at first use.</summary>
public abstract class BrisolenSettingsAsset<T> where T : BrisolenSettingsAsset<T>
{
    static readonly PerLoop<T> Current = new(static () =>
    {
        var settings = Resources.Get<T>(BrisolenPath.ToResources(typeof(T).Name));
        settings?.OnLoaded();
        return settings!;
    });

    /// <summary>Null when the file is missing or damaged; the log says which.</summary>
    public static T? Instance
    {
        get => Current.Value;
        set
        {
            if (value is not null && value != Current.OrNull) value.OnLoaded();
            Current.Value = value!;
        }
    }

    public static bool IsLoaded => Current.OrNull is not null;

    /// <summary>Comes once, before these settings are in force.</summary>
    protected virtual void OnLoaded() { }
}
