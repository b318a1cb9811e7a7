namespace Engine;

/// <summary>All that lives in one loop: its scenes and who takes part in the steps of a frame.</summary>
sealed class World
{
    readonly List<Component> updates = [];
    readonly List<Component> lateUpdates = [];
    readonly List<Component> animated = [];
    readonly List<Component> starts = [];
    bool changed = true;

    public World()
    {
        Kept = new("Kept", this);
        Kept.Node.Begin();
    }

    /// <summary>Holds what survives every unload; drawn last.</summary>
    public Scene Kept { get; }
    public List<Scene> Scenes { get; } = [];
    public Scene Active => Scenes.Count > 0 ? Scenes[^1] : Kept;

    public Queue<Node> Dying { get; } = new();
    public List<Component> Starting { get; } = [];
    public int NodeCount { get; set; }

    /// <summary>Counts changes of layers, orders, parents and visibility, for whoever keeps sorted lists.</summary>
    public int DrawVersion { get; set; }

    /// <summary>The tree or what is shown of it has changed.</summary>
    public void Change()
    {
        changed = true;
        DrawVersion++;
    }

    public void RunStarts()
    {
        if (Starting.Count == 0) return;
        starts.AddRange(Starting);
        Starting.Clear();
        foreach (var component in starts)
            if (component is { IsActive: true, HasStarted: false }) component.Start();
        starts.Clear();
    }

    public void RunUpdates(float dt) => Run(updates, dt, static (component, dt) => component.OnUpdate(dt));

    public void RunAnimations(float dt) => Run(animated, dt, static (component, dt) => component.OnAnimate(dt));

    public void RunLateUpdates(float dt) => Run(lateUpdates, dt, static (component, dt) => component.OnLateUpdate(dt));

    public void BuryDead()
    {
        while (Dying.TryDequeue(out var node)) node.Bury();
    }

    /// <summary>Sends a notice to every living component, shown or not.</summary>
    public void Tell(Action<Component> notice)
    {
        var all = new List<Component>();
        foreach (var scene in Scenes) scene.Node.Collect(all, shownOnly: false);
        Kept.Node.Collect(all, shownOnly: false);
        foreach (var component in all)
            if (component.Exists()) component.Try(notice);
    }

    /// <summary>Who comes or goes meanwhile is sorted in before the next step.</summary>
    void Run(List<Component> all, float dt, Action<Component, float> notice)
    {
        Sort();
        foreach (var component in all)
        {
            if (!component.IsRunning) continue;
            try { notice(component, dt); }
            catch (Exception e) { component.Report(e); }
        }
    }

    void Sort()
    {
        if (!changed) return;
        changed = false;
        updates.Clear();
        lateUpdates.Clear();
        animated.Clear();
        foreach (var scene in Scenes) Sort(scene.Node);
        Sort(Kept.Node);
    }

    void Sort(Node node)
    {
        if (!node.IsShown) return;
        foreach (var component in node.Components)
        {
            if (!component.IsActive) continue;
            if (component.Has(Notices.Update)) updates.Add(component);
            if (component.Has(Notices.LateUpdate)) lateUpdates.Add(component);
            if (component.Has(Notices.Animate)) animated.Add(component);
        }
        foreach (var child in node.Children) Sort(child);
    }
}
