namespace Game;

/// <summary>Puts into the debug panel what serves on every screen.</summary>
public sealed class DebugTools : Component
{
    protected override void OnCreate()
    {
        DebugPanel.Add(DebugOptions.Current);
        DebugPanel.Add(new TestApiOptions());
        DebugPanel.Add(new OfflineOptions());
        DebugPanel.Add(new PuzzleOptions());
        DebugPanel.Add(new ExtraOptions());
        DebugPanel.Add(new StoryOptions());
        DebugPanel.Add(new EventOptions());
    }
}
