using System.Globalization;
using System.Runtime.CompilerServices;

namespace Studio.Drawing;

/// <summary>Where the repository lies, with its sources, and where sheets of pictures go.</summary>
static class Sources
{
    public static readonly string Root = FindRoot();
    public static string Content => Path.Combine(Root, "content");
    public static string Sheets => Path.Combine(Root, "artifacts", "sheets");

    static string FindRoot()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Tovrik.slnx"))) return folder;
        throw new DirectoryNotFoundException("The program does not lie below the repository.");
    }

    /// <summary>Numbers are read and written the same everywhere, whatever the system's language.</summary>
    [ModuleInitializer]
    internal static void UseOneCulture() => CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
