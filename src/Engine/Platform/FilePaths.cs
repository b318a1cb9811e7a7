namespace Engine;

/// <summary>The program's own folders and what may stand in a path below them.</summary>
static class FilePaths
{
    public const string Data = "data", Cache = "cache", Content = "content";

    /// <summary>Preferences and secrets: no deletion of saved data reaches them.</summary>
    public const string Settings = "settings";

    /// <summary>The path if it lies in one of our folders; anything else is a mistake.</summary>
    public static string Check(string path)
    {
        var parts = path.Split('/');
        if (parts[0] is not (Data or Cache or Content or Settings) || parts.Any(IsUnsafe))
            throw new ArgumentException($"\"{path}\" is no path below {Data}, {Cache} or {Content}.", nameof(path));
        return path;
    }

    static bool IsUnsafe(string part) => part is "" or "." or ".." || part.AsSpan().IndexOfAny('\\', ':', '\0') >= 0;
}
