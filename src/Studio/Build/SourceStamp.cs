using System.Text;

namespace Studio.Build;

/// <summary>Remembers by their dates which sources, and which form of this program with all it is built on, the finished content was made from.</summary>
sealed class SourceStamp
{
    readonly string file, output, now;

    public SourceStamp(string root)
    {
        file = Path.Combine(root, "artifacts", "obj", "content", "built.txt");
        output = Path.Combine(root, "artifacts", "content", "host", "version.txt");
        var text = new StringBuilder();
        var sources = new DirectoryInfo(Path.Combine(root, "content")).EnumerateFiles("*", SearchOption.AllDirectories)
            .Concat(new DirectoryInfo(AppContext.BaseDirectory).EnumerateFiles("*.dll"));
        foreach (var source in sources.OrderBy(source => source.FullName, StringComparer.Ordinal))
            text.Append($"{source.FullName} {source.Length} {source.LastWriteTimeUtc.Ticks}\n");
        now = RuntimeUtility.TextToMd5(text.ToString());
    }

    public bool IsCurrent => File.Exists(file) && File.Exists(output) && File.ReadAllText(file) == now;

    /// <summary>To be called when the content has been built.</summary>
    public void Write() => File.WriteAllText(file, now);
}
