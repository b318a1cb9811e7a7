using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The pictures of a scene that has gone are freed only when the garbage collector comes by, which sees small objects and is in no hurry;
/// and Linux' C library keeps what is freed for itself.
/// </summary>
static partial class SpareMemory
{
    const int MappingThreshold = -3, LargePiece = 256 * 1024;

    /// <summary>The collector works beside the game and tells nobody when it has done.</summary>
    static readonly TimeSpan TimeToCollect = TimeSpan.FromSeconds(1);

    public static async Task GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        await Task.Delay(TimeToCollect);
        GC.WaitForPendingFinalizers();
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            TrimHeaps(0);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries give back by themselves.
        }
    }

    /// <summary>
    /// Pictures get memory of their own, which goes back when they are freed. By itself the C library soon takes them from its heaps, and these
    /// only grow: to twice the size within some minutes of play.
    /// </summary>
    public static void ReturnLargePieces()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(MappingThreshold, LargePiece);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeaps(nuint kept);
}
