using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Server.Storage;

/// <summary>What the store asks of the system besides reading and writing.</summary>
static partial class Disk
{
    const int Interrupted = 4;
    const UnixFileMode OwnersFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const UnixFileMode OwnersFolder = OwnersFile | UnixFileMode.UserExecute;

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

    /// <summary>
    /// Keeps a folder and those files in it from all other users of the machine. On Windows they have the rights of the folder above.
    /// </summary>
    public static void MakePrivate(string folder, string files)
    {
        if (OperatingSystem.IsWindows()) return;

        string fault;
        try
        {
            File.SetUnixFileMode(folder, OwnersFolder);
            foreach (var file in Directory.EnumerateFiles(folder, files)) File.SetUnixFileMode(file, OwnersFile);

            // Some disks know no owners, and take the order for done.
            if (File.GetUnixFileMode(folder) == OwnersFolder) return;
            fault = "The disk keeps no rights";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            fault = error.Message;
        }

        Log.Write($"Other users of this machine may be able to read the players' data in {folder}: {fault}");
    }

    [LibraryImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static partial int FSync(SafeFileHandle file);
}
