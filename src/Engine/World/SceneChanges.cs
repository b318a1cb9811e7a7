/*
 * Load and Unload only queue a request and hand back a task; Run carries the requests out, unloads
 * first. Plans are made on a pool thread, while scenes are built and removed inside Run. Loads
 * finish in the order they were asked for, so a slow plan holds back those behind it.
 */
namespace Engine;

/// <summary>Carries out loads and unloads in their step of the frame.</summary>
sealed class SceneChanges(World world)
{
    sealed record Loading(string Name, bool Single, long AskedIn, Task<TemplatePlan> Plan, TaskCompletionSource<Scene> Done);

    readonly List<Loading> loads = [];
    readonly List<(Scene Scene, TaskCompletionSource Done)> unloads = [];

    public Subject<Scene> Loaded { get; } = new();
    public Subject<Scene> Unloaded { get; } = new();

    public Task<Scene> Load(string name, bool single)
    {
        var content = Loop.Current.Content;
        var done = new TaskCompletionSource<Scene>(TaskCreationOptions.RunContinuationsAsynchronously);
        var work = Loop.Work();
        var plan = Task.Run(() => content.Plan($"Scenes/{name}"));
        // Not before the plan counts as completed, or a driver's frames would run on without it.
        plan.ContinueWith(_ => work.Dispose(), TaskContinuationOptions.ExecuteSynchronously);
        loads.Add(new(name, single, Time.FrameCount, plan, done));
        return done.Task;
    }

    public Task Unload(Scene scene)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        unloads.Add((scene, done));
        return done.Task;
    }

    public void Run()
    {
        // Counted by index, since Unloaded handlers run inside Remove and may queue further
        // unloads, which this loop then takes too.
        for (var i = 0; i < unloads.Count; i++)
        {
            var (scene, done) = unloads[i];
            Remove(scene);
            done.SetResult();
        }
        unloads.Clear();
        // Asked for in frame 10, a load finishes in frame 11 at the earliest, even if its plan is
        // ready sooner.
        while (loads.Count > 0 && loads[0] is var next && next.AskedIn < Time.FrameCount && next.Plan.IsCompleted)
        {
            loads.RemoveAt(0);
            Finish(next);
        }
    }

    void Finish(Loading load)
    {
        // A failed plan ends here, before anything is removed, so a single load that fails leaves
        // the old scenes standing.
        if (load.Plan.Exception is { } failure)
        {
            load.Done.SetException(failure.InnerExceptions);
            return;
        }
        if (load.Single)
            while (world.Scenes.Count > 0) Remove(world.Scenes[^1]);
        var scene = new Scene(load.Name, world);
        // Listed before it is filled, so that it is already the active scene while Fill runs.
        world.Scenes.Add(scene);
        load.Plan.Result.Fill(scene.Node);
        Loaded.OnNext(scene);
        load.Done.SetResult(scene);
    }

    void Remove(Scene scene)
    {
        // A scene queued twice is destroyed and announced once; both tasks still complete.
        if (!world.Scenes.Remove(scene)) return;
        scene.Node.DestroyNow();
        Unloaded.OnNext(scene);
    }
}
