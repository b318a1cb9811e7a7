namespace Gallery;

/// <summary>The contents of a scroll view: a few items that show many entries in turn.</summary>
public sealed class ScrollViewController : Component
{
    /// <summary>Hangs at the upper left corner.</summary>
    [Wired] Template<ScrollItem> itemPrototype = null!;

    Scroll scroll = null!;
    ScrollItem[] items = [];
    int itemValue;
    int lineValue = 1;

    /// <summary>How many items are made: those in view and two lines more.</summary>
    [Setting] public int InstantiateItemCount { get; set; }

    /// <summary>The length of an item along the axis.</summary>
    [Setting] public float ItemScale { get; set; }

    /// <summary>The entry that the first item shows.</summary>
    public int CurrentItemNo { get; private set; }

    /// <summary>In the order of their entries.</summary>
    public IEnumerable<ScrollItem> ItemList => Enumerable.Range(CurrentItemNo, items.Length).Select(ItemOf);

    /// <param name="createCount">The number of entries.</param>
    /// <param name="lineValue">How many of them make a line.</param>
    public void Initialize(int createCount, int lineValue = 1)
    {
        DeleteAllListItem();
        (itemValue, this.lineValue, CurrentItemNo) = (createCount, lineValue, 0);
        var length = (createCount + lineValue - 1) / lineValue * ItemScale;
        Node.Pivot = new(0, 1);
        Node.Size = scroll.Axis == Axis.Horizontal ? new(length, Node.Size.Y) : new(Node.Size.X, length);
        scroll.Offset = 0;
        items = new ScrollItem[Math.Min(InstantiateItemCount, createCount)];
        for (var i = 0; i < items.Length; i++)
        {
            items[i] = itemPrototype.Copy(Node);
            Show(i);
        }
    }

    public void DeleteAllListItem()
    {
        foreach (var item in items) item.Node.Destroy();
        items = [];
    }

    public void SelectUpdate()
    {
        foreach (var item in items) item.SelectUpdate();
    }

    /// <summary>Lets all items show their entries anew.</summary>
    public void AllUpdate()
    {
        for (var i = 0; i < items.Length; i++) ItemOf(CurrentItemNo + i).UpdateItem(CurrentItemNo + i);
    }

    protected override void OnCreate()
    {
        scroll = Above<Scroll>()!;
        scroll.Moved.Subscribe(_ => Follow()).AddTo(this);
    }

    ScrollItem ItemOf(int entry) => items[entry % items.Length];

    /// <summary>Items out of view take the entries that come next; a line before the view is kept.</summary>
    void Follow()
    {
        if (items.Length == 0) return;
        var (before, line) = (CurrentItemNo, (int)(scroll.Offset / ItemScale) - 1);
        CurrentItemNo = Math.Clamp(line * lineValue, 0, itemValue - items.Length);
        for (var entry = CurrentItemNo; entry < CurrentItemNo + items.Length; entry++)
            if (entry < before || entry >= before + items.Length) Show(entry);
    }

    void Show(int entry)
    {
        var item = ItemOf(entry);
        var (line, place) = Math.DivRem(entry, lineValue);
        item.Node.Position = ItemScale * (scroll.Axis == Axis.Horizontal ? new Vector2(line, -place) : new(place, -line));
        item.UpdateItem(entry);
    }
}
