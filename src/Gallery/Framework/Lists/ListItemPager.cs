/*
 * Looks up the adapter and the buttons once in OnCreate, then listens to the adapter's events
 * while shown. New entries rebuild the markers and a page change moves the enabled one; both end
 * up in ShowIndex, which rewrites the labels and updates the buttons. A change of index calls
 * ShowIndex alone.
 */
namespace Gallery;

/// <summary>Follows the list at or below its node with numbers, a marker for each page, and all <see cref="PagerButton"/>s there.</summary>
public sealed class ListItemPager : Component
{
    readonly List<Node> markers = [];

    /// <summary>Their own texts say what they show: page, pages, line, lines, entry and entries, as {0} to {5}.</summary>
    [Wired("pageLabels")] Text[] labels = null!;
    [Wired("markerGrid")] Node? grid = null;
    [Wired("pageMarker")] Template<Node>? marker = null;

    IReadOnlyList<PagerButton> buttons = [];
    string[] formats = [];
    ListItemAdapter? adapter;
    int markedPage;

    protected override void OnCreate()
    {
        // Must be read before ShowIndex first writes over the texts; formats[i] belongs to
        // labels[i].
        formats = Array.ConvertAll(labels, static label => label.Value);
        buttons = All<PagerButton>();
        adapter = All<ListItemAdapter>().FirstOrDefault();
        if (adapter is null)
        {
            Log.Warning("[ListItemPager] ListItemAdapterの参照が存在しない為、コンポーネントを無効にします。");
            Enabled = false;
            return;
        }
        foreach (var button in buttons) button.Get<Button>()?.Clicked.Add(() => button.Press(adapter));
    }

    protected override void OnShow()
    {
        if (adapter is null) return;
        adapter.OnCreated += Rebuild;
        adapter.OnIndexChanged += ShowIndex;
        adapter.OnPageChanged += ShowPage;
        // OnCreated may have fired before this subscription, so a list that already has entries is
        // built here.
        if (adapter.ItemCount > 0) Rebuild();
    }

    protected override void OnHide()
    {
        if (adapter is null) return;
        adapter.OnCreated -= Rebuild;
        adapter.OnIndexChanged -= ShowIndex;
        adapter.OnPageChanged -= ShowPage;
    }

    void Rebuild()
    {
        foreach (var old in markers) ObjectManager.DestroyImmediate(old);
        markers.Clear();
        // ShowPage uses this to index the new markers; a number left from a longer list could lie
        // past their end.
        markedPage = 0;
        for (var page = 0; grid is not null && marker is not null && page < adapter!.PageCount; page++)
        {
            markers.Add(ObjectManager.Spawn(marker, grid));
            markers[page].Get<IListItemPageMarker>()?.OnCreateMarker(page, adapter);
        }
        ShowPage();
    }

    void ShowIndex()
    {
        for (var i = 0; i < labels.Length; i++)
            labels[i].Value = string.Format(formats[i],
                adapter!.PageIndex + 1, adapter.PageCount, adapter.LineIndex + 1, adapter.LineCount, adapter.Index + 1, adapter.ItemCount);
        foreach (var button in buttons) button.Update(adapter!);
    }

    void ShowPage()
    {
        ShowIndex();
        if (markers.Count == 0) return;
        // Disabling comes first, so when the page is unchanged, as after a rebuild on page 0, its
        // marker still ends up enabled.
        markers[markedPage].Get<IListItemPageMarker>()?.OnDisableMarker(markedPage, adapter!);
        markedPage = adapter!.PageIndex;
        markers[markedPage].Get<IListItemPageMarker>()?.OnEnableMarker(markedPage, adapter);
    }
}
