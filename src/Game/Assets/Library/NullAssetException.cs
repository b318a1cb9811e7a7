namespace Game;

/// <summary>The catalog does not list this load path.</summary>
public sealed class NullAssetException(string loadPath, string message) : Exception(message)
{
    public string LoadPath => loadPath;
}
