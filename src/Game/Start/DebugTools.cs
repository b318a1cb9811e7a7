namespace App;

/// <summary>Puts into the debug panel what serves on every screen.</summary>
public sealed class DebugTools : Component
{
    protected override void OnCreate()
    {
        DebugPanel.Add(DebugOptions.Current);
        DebugPanel.Add(new Test.TestApiOptions());
        DebugPanel.Add(new OfflineOptions());
        DebugPanel.Add(new Puzzles.PuzzleOptions());
        DebugPanel.Add(new Extra.ExtraOptions());
        DebugPanel.Add(new Stories.StoryOptions());
        DebugPanel.Add(new Events.EventOptions());
    }
}
