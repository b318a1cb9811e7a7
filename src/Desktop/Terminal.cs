using System.Runtime.InteropServices;
using System.Text;

namespace Desktop;

/// <summary>Where the program was started from, for those who read what it tells there.</summary>
static partial class Terminal
{
    const int Parent = -1;

    /// <summary>On Windows a published game has no console of its own, and a console expects the letters of its country.</summary>
    public static void Use()
    {
        if (!OperatingSystem.IsWindows()) return;
        AttachConsole(Parent);
        Console.OutputEncoding = Encoding.UTF8;
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
