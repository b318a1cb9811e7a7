/*
 * Plays the named sound on one of the adapter's two change events, picked by PlayTiming at the
 * moment the node is shown.
 */
namespace Gallery;

/// <summary>Lets the list on its node be heard when its current entry or page changes.</summary>
public sealed class ListItemScrollSound : Component
{
    public enum Timing { IndexChange, PageChange }

    ListItemAdapter? adapter;

    [Setting] public Timing PlayTiming { get; set; }
    [Setting] public string SoundName { get; set; } = "";

    protected override void OnCreate() => adapter = Get<ListItemAdapter>();

    protected override void OnShow()
    {
        if (adapter is null) return;
        if (PlayTiming == Timing.PageChange) adapter.OnPageChanged += Play;
        else adapter.OnIndexChanged += Play;
    }

    protected override void OnHide()
    {
        if (adapter is null) return;
        // Both are removed whatever PlayTiming says by now, so changing it while shown leaves no
        // handler behind; removing one that was never added does nothing.
        adapter.OnPageChanged -= Play;
        adapter.OnIndexChanged -= Play;
    }

    void Play()
    {
        if (SoundName != "") SEPlayer.Play(SoundName);
    }
}
