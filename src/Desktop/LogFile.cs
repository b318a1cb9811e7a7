using System.Globalization;
using System.Text;

namespace Desktop;

/// <summary>
/// What the program writes to its console, kept as well: one file for each run, the last ten. Never fails, for nobody plays worse
/// because a disk is full.
/// </summary>
public sealed class LogFile : TextWriter
{
    const int Runs = 10;

    /// <summary>Other files in the folder are not the program's, and stay.</summary>
    const string Names = "????-??-?? ??-??-??.txt";
    const long MostBytes = 5 << 20;

    readonly TextWriter console;
    readonly StreamWriter? file;
    bool isFull;

    /// <param name="folder">Where the files of all runs lie.</param>
    public LogFile(string folder, TextWriter console, DateTime now)
    {
        this.console = console;
        Path = System.IO.Path.Combine(folder, now.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".txt");
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var old in Directory.GetFiles(folder, Names).Order(StringComparer.Ordinal).SkipLast(Runs - 1)) File.Delete(old);
            file = new(Path, append: true) { AutoFlush = true };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            console.WriteLine($"There is no log: {failure.Message}");
        }
    }

    public string Path { get; }
    public override Encoding Encoding => Encoding.UTF8;

    public override void Write(char value) => console.Write(value);

    public override void WriteLine(string? line)
    {
        console.WriteLine(line);
        if (file is null || isFull) return;
        try
        {
            isFull = file.BaseStream.Length > MostBytes;
            file.WriteLine(isFull ? "The log is full." : $"{DateTime.Now:HH:mm:ss} {line}");
        }
        catch (IOException)
        {
            isFull = true;
        }
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) file?.Dispose();
        base.Dispose(disposing);
    }
}
