namespace Studio.Build;

/// <summary>One line on the terminal that is rewritten as work goes on; silent where there is no terminal.</summary>
sealed class ProgressLine(string title) : IDisposable
{
    readonly Lock gate = new();
    readonly TextWriter? terminal = OpenTerminal();
    int length;

    public void Show(string text)
    {
        if (terminal is null) return;
        lock (gate)
        {
            var line = $"{title} {text}";
            terminal.Write($"\r{line.PadRight(length)}");
            terminal.Flush();
            length = line.Length;
        }
    }

    public void Dispose()
    {
        if (terminal is null) return;
        if (length > 0) terminal.Write($"\r{new string(' ', length)}\r");
        terminal.Dispose();
    }

    /// <summary>The terminal itself: when a build starts this program, its output goes to the build's log.</summary>
    static TextWriter? OpenTerminal()
    {
        try
        {
            var device = OperatingSystem.IsWindows() ? "CONOUT$" : "/dev/tty";
            return new StreamWriter(new FileStream(device, FileMode.Open, FileAccess.Write, FileShare.ReadWrite, 0));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
