using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;

namespace Desktop;

/// <summary>Where the program was started from, for those who read what it tells there.</summary>
public static partial class Terminal
{
    const int Parent = -1;

    /// <summary>The colours of traces. Black is left to the terminal, which may be black itself.</summary>
    static readonly Dictionary<string, ConsoleColor> Colors = new()
    {
        ["red"] = ConsoleColor.Red,
        ["green"] = ConsoleColor.Green,
        ["#0082ff"] = ConsoleColor.Blue,
        ["grey"] = ConsoleColor.DarkGray,
        ["yellow"] = ConsoleColor.Yellow,
        ["#faae00"] = ConsoleColor.DarkYellow,
    };

    [GeneratedRegex("^<color=(.+?)>(.*)</color>$", RegexOptions.Singleline)]
    private static partial Regex Painted { get; }

    /// <summary>A line may quote what a server has sent, and a terminal would obey that.</summary>
    [GeneratedRegex(@"[\p{Cc}-[\t\r\n]]")]
    private static partial Regex Command { get; }

    /// <summary>On Windows a published game has no console of its own, and a console expects the letters of its country.</summary>
    public static void Use()
    {
        if (!OperatingSystem.IsWindows()) return;
        AttachConsole(Parent);
        Console.OutputEncoding = Encoding.UTF8;
    }

    /// <summary>Writes a line of the log, in its colour if it has one and the terminal too.</summary>
    public static void Write(TextWriter output, LogLevel level, string line)
    {
        var painted = Painted.Match(line);
        var isColored = Colors.TryGetValue(painted.Groups[1].Value, out var color);
        if (isColored) Console.ForegroundColor = color;
        output.WriteLine($"{level}: {Command.Replace(painted.Success ? painted.Groups[2].Value : line, "?")}");
        if (isColored) Console.ResetColor();
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
