namespace Game;

/// <summary>Where a developer has the assets come from in place of the download.</summary>
/// <param name="Folder">Either one published version, or all that Studio has built.</param>
public sealed record AssetSource(string Folder, bool IsPublished)
{
    static readonly PerLoop<AssetSource> current = new(static () => throw new InvalidOperationException("The assets are downloaded."));

    /// <summary>Null: they are downloaded.</summary>
    public static AssetSource? Current => current.OrNull;

    public void Use() => current.Value = this;
}
