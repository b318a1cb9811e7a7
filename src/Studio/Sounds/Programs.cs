/*
 * Runs a program to its end and turns an exit code other than 0 into an exception.
 */
using System.Diagnostics;

namespace Studio.Sounds;

/// <summary>The programs that render music, which nothing else needs.</summary>
static class Programs
{
    public static void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        // Emptied before waiting, since a full pipe would block the program and the wait would
        // never end.
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program} failed with code {process.ExitCode}.");
    }
}
