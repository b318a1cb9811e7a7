using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Server.Storage;

static partial class Disk
{
    const int Interrupted = 4;

    /// <summary>Comes back when the disk holds the file. On Linux .NET would call a failure a success.</summary>
    /// <exception cref="IOException">Nobody knows what the disk holds of it.</exception>
    public static void Flush(SafeFileHandle file)
    {
        if (!OperatingSystem.IsLinux())
        {
            RandomAccess.FlushToDisk(file);
            return;
        }

        while (FSync(file) != 0)
        {
            var error = Marshal.GetLastPInvokeError();
            if (error != Interrupted) throw new IOException(Marshal.GetPInvokeErrorMessage(error));
        }
    }

    [LibraryImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static partial int FSync(SafeFileHandle file);
}
