using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The pictures of a scene that has gone are freed only when the garbage collector comes by, which sees small objects and is in no hurry;
/// and Linux' C library keeps what is freed for itself.
/// </summary>
static partial class SpareMemory
{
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

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeaps(nuint kept);
}
