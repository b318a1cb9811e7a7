namespace Gallery;

/// <summary>Where the framework's own files lie.</summary>
public static class BrisolenPath
{
    const string Folder = "_Brisolen";

    /// <summary>What it keeps on this computer.</summary>
    public static string AbsoluteCache => $"{Platform.Files.DataFolder}/{Folder}";

    /// <summary>What is built into the program.</summary>
    public static string ToResources(string relativePath) => $"{Folder}/{relativePath}";
}
