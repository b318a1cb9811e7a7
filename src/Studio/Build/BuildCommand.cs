using System.Diagnostics;
using Studio.Checks;
using Studio.Clay;

namespace Studio.Build;

/// <summary>The command line's side of a build: progress, errors and the time it took.</summary>
static class BuildCommand
{
    public static int Check(string root)
    {
        using var store = Store.Open(root);
        var workspace = Workspace.Open(root, store);
        AllChecks.Run(workspace);
        foreach (var problem in workspace.Problems.Lines) Console.Error.WriteLine(problem);
        return workspace.Problems.Any ? 1 : 0;
    }

    public static int Run(string root, bool onlyBuiltIn = false)
    {
        // Projects that are built side by side ask for the content at once: one builds it, the others find it finished.
        using var taken = MachineLock.Wait($"content-{root}");
        var clock = Stopwatch.StartNew();
        var stamp = new SourceStamp(root);
        if (!onlyBuiltIn && stamp.IsCurrent)
        {
            Console.WriteLine("Content is up to date.");
            return 0;
        }
        using var store = Store.Open(root);
        var workspace = Workspace.Open(root, store);
        bool good;
        using (var line = new ProgressLine("Building content"))
        {
            var builder = new Builder(workspace, line.Show);
            good = onlyBuiltIn ? builder.RunBuiltIn() : builder.Run();
        }
        if (good && !onlyBuiltIn) stamp.Write();
        foreach (var problem in workspace.Problems.Lines) Console.Error.WriteLine(problem);
        Console.WriteLine(good
            ? $"Content built in {clock.Elapsed.TotalSeconds:0.0} s, {store.Made} files made"
            : "Content not built; what was there before stays.");
        if (good) WarnOfOldPictures();
        return good ? 0 : 1;
    }

    /// <summary>In the form that a build shows as a warning of its own, whatever else it keeps to itself.</summary>
    static void WarnOfOldPictures()
    {
        var old = FingerprintList.Outdated(RenderCommand.All());
        if (old.Count > 0) Console.WriteLine($"Studio : warning CLAY : {old.Count} clay pictures are older than their recipes ({old[0].Name} …): run the command \"render\".");
    }
}
