using System.Collections;

namespace Gallery;

/// <summary>Lays the entries of a list out as a grid in the scroll view on its node. Only entries in view have a visual, which is used again and again.</summary>
public sealed class ListItemAdapter : Component, IEnumerable<object?>
{
    public enum Direction { Horizontal, Vertical }
    public enum FitType { None, LineFit, PageFit }

    const float Strength = 13;

    /// <summary>The wheel moves by small steps, each of which must nearly have run out before it counts.</summary>
    const float WheelStopMomentum = 300;

    readonly Queue<Node> hidden = new();
    Scroll scroll = null!;
    ItemData[] items = [];
    ListItemGrid grid = new();
    (int First, int Last) window = (0, -1);
    bool isHeld;
    bool wasDragged;

    /// <summary>Where the list stood before it began to move; null once it has come to rest.</summary>
    double? restedAt;
    double lastPlace;

    /// <summary>Copied for the visuals; without one the children of the scroll view's contents are the entries.</summary>
    [Wired("itemTemplate")] Template<Node>? template = null;

    /// <summary>After the last page the first one comes again.</summary>
    [Setting] public bool ListLoop { get; set; }
    [Setting] public Direction ScrollDir { get; set; } = Direction.Vertical;

    /// <summary>The way in which entries follow each other on a page.</summary>
    [Setting] public Direction ItemDir { get; set; }

    /// <summary>What comes to rest at the edge of the view.</summary>
    [Setting] public FitType Fit { get; set; }

    /// <summary>So much of a line or page must be passed for the next one.</summary>
    [Setting] public float ScrollFitFactor { get; set; } = 0.3f;

    /// <summary>Units a second below which a gliding list comes to rest; 0: never.</summary>
    [Setting] public float ScrollStopMomentum { get; set; } = 0.01f;
    [Setting] public Vector2 ItemSize { get; set; } = new(100);
    [Setting] public Vector2 ItemPadding { get; set; }
    [Setting] public int ItemRowCount { get; set; } = 1;
    [Setting] public int ItemColumnCount { get; set; } = 1;
    [Setting] public float PagePadding { get; set; }
    [Setting] public Edges Margin { get; set; }

    public event Action? OnCreated;
    public event Action? OnIndexChanged;
    public event Action? OnPageChanged;

    /// <summary>The first entry of the current line.</summary>
    public int Index { get; private set; }
    public int LineIndex { get; private set; }
    public int PageIndex { get; private set; }
    public int ItemCount => grid.ItemCount;
    public int LineCount => grid.LineCount;
    public int PageCount => grid.PageCount;
    public int ItemPerLine => grid.ItemPerLine;
    public int LinePerPage => grid.LinePerPage;
    public int ItemPerPage => grid.ItemPerPage;

    /// <summary>How far the list has gone from its first line.</summary>
    public double ScrollValue => scroll.Offset;
    public bool IsLoop => ListLoop;
    public bool IsLineFit => Fit == FitType.LineFit;
    public bool IsPageFit => Fit == FitType.PageFit;

    /// <summary>Whether there is more than one page.</summary>
    public bool CanMove => ItemPerPage < ItemCount;

    /// <summary>Whether <see cref="Create"/> has made the entries.</summary>
    public bool IsProgrammable { get; private set; }

    public IEnumerable<Component> Behaviours => Enumerable.Range(0, ItemCount).Select(GetBehaviour).OfType<Component>();
    public IEnumerable<Node> Objects => Enumerable.Range(0, ItemCount).Select(GetObject).OfType<Node>();

    public object? this[int index]
    {
        get => items[index].Data;
        set
        {
            items[index].Data = value;
            items[index].Item?.OnItemShow(index, value, this);
        }
    }

    bool IsUpright => ScrollDir == Direction.Vertical;

    /// <summary>What stands before the first line, and never scrolls further than to the edge of the view.</summary>
    float Lead => IsUpright ? Margin.Top : Margin.Left;

    /// <summary>Where the list is going, or stands.</summary>
    double Goal => scroll.Get<LerpTween>() is { Enabled: true } tween ? tween.Target.X : scroll.Offset;

    /// <summary>Makes these the entries. Places that were there before stay, with their visuals.</summary>
    public void Create<T>(IReadOnlyList<T> data)
    {
        if (template is null) return;
        if (!IsProgrammable) Clear();
        IsProgrammable = true;
        for (var i = data.Count; i < items.Length; i++) Remove(i);
        HideAll();
        items = [.. items.Take(data.Count), .. Enumerable.Range(items.Length, Math.Max(0, data.Count - items.Length)).Select(AddItem)];
        for (var i = 0; i < items.Length; i++) items[i].Data = data[i];
        LayOut();
        Scroll(0);
        OnCreated?.Invoke();
    }

    public void Clear()
    {
        for (var i = 0; i < items.Length; i++) Remove(i);
        items = [];
        window = (0, -1);
        LayOut();
        Scroll(0);
    }

    /// <summary>Puts the entries in another order.</summary>
    public void Sort<T>(Comparison<T?> comparison)
    {
        if (!IsProgrammable) return;
        HideAll();
        Array.Sort(items, (a, b) => comparison((T?)a.Data, (T?)b.Data));
        LayOut();
    }

    /// <summary>Shows all visible entries anew.</summary>
    public void Refresh()
    {
        for (var i = 0; i < items.Length; i++) items[i].Item?.OnItemShow(i, items[i].Data, this);
    }

    public T? First<T>() => GetItem<T>(Index);
    public T? GetItem<T>(int index) => (T?)items[index].Data;

    /// <summary>What shows an entry; null out of view.</summary>
    public Component? GetBehaviour(int index) => items[index].Item as Component ?? items[index].Visual?.Components.FirstOrDefault();
    public Node? GetObject(int index) => items[index].Visual;

    public IEnumerator<object?> GetEnumerator() => items.Select(static item => item.Data).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Jumps to an entry.</summary>
    public void Scroll(int index) => Scroll(PlaceOf(index), smooth: false);

    /// <param name="place">Along the list, from its first line.</param>
    public void Scroll(double place, bool smooth)
    {
        if (scroll is null) return;
        Node.LayoutNow();
        if (!grid.IsEndless) place = Math.Clamp(place, 0, scroll.Room);
        restedAt = null;
        if (smooth)
        {
            LerpTween.Begin(Node, new((float)place, 0), Strength);
            return;
        }
        LerpTween.Stop(Node);
        scroll.Offset = place;
    }

    /// <summary>Scrolls only as far as it takes to show an entry.</summary>
    public void LookScroll(int index, bool smooth)
    {
        var start = PlaceOf(index);
        var farthest = start - (grid.PageSize - grid.PageGap - grid.LineSize);
        if (ScrollValue > start) Scroll(start, smooth);
        else if (ScrollValue < farthest) Scroll(farthest, smooth);
    }

    public void SmoothScroll(int index) => SmoothScrollByLine(grid.CellOf(Math.Clamp(index, 0, Math.Max(0, ItemCount - 1))).Line);

    /// <summary>An endless list takes the nearer way.</summary>
    public void SmoothScrollByLine(int index) =>
        Scroll(grid.StartOfLine(grid.Toward(grid.LineAt(Goal), index, grid.IsEndless ? grid.Lines : LineCount)), smooth: true);

    /// <summary>An endless list takes the nearer way.</summary>
    public void SmoothScrollByPage(int index) => Scroll(grid.StartOfPage(grid.Toward(grid.PageAt(Goal, scroll.Room), index, PageCount)), smooth: true);

    /// <summary>Jumps to a page.</summary>
    public void ScrollByPage(int index) =>
        Scroll(grid.StartOfPage(grid.IsEndless ? ListItemGrid.Wrap(index, PageCount) : Math.Clamp(index, 0, Math.Max(0, PageCount - 1))), smooth: false);

    /// <summary>Goes on from where the list is going already.</summary>
    public void MoveScrollByLine(int offset) => SmoothScrollByLine(grid.LineAt(Goal) + offset);

    /// <summary>Goes on from where the list is going already.</summary>
    public void MoveScrollByPage(int offset) => SmoothScrollByPage(grid.PageAt(Goal, scroll.Room) + offset);

    protected override void OnCreate()
    {
        scroll = Get<Scroll>()!;
        scroll.Axis = IsUpright ? Axis.Vertical : Axis.Horizontal;
        scroll.Moved.Subscribe(_ => Follow());
        scroll.DragStart.Subscribe(_ =>
        {
            LerpTween.Stop(Node);
            (isHeld, wasDragged, restedAt) = (true, true, ScrollValue);
        });
        scroll.DragEnd.Subscribe(_ => isHeld = false);
    }

    /// <summary>A list that was hidden in the middle of a movement has come to rest.</summary>
    protected override void OnShow()
    {
        isHeld = false;
        if (items.Length == 0) return;
        if (IsPageFit) ScrollByPage(PageIndex);
        else Scroll(Index);
    }

    protected override void OnStart()
    {
        if (IsProgrammable) return;
        items = [.. scroll.Content.Children.Select(static child => new ItemData(child) { Visual = child })];
        if (items.Length == 0) return;
        LayOut();
        OnCreated?.Invoke();
    }

    protected override void OnUpdate(float dt)
    {
        var speed = Math.Abs(ScrollValue - lastPlace) / Math.Max(Time.RealDelta, 0.001f);
        var isGliding = Get<LerpTween>() is { Enabled: true };
        // The wheel moves a list too, and nobody tells when it begins.
        if (speed > 0 && !isGliding) restedAt ??= lastPlace;
        lastPlace = ScrollValue;
        var slow = wasDragged ? ScrollStopMomentum : Math.Min(ScrollStopMomentum, WheelStopMomentum);
        if (!isHeld && !isGliding && restedAt is { } from && speed < slow) Settle(from);
    }

    protected override void OnDestroy()
    {
        for (var i = 0; i < items.Length; i++) Release(i);
        while (hidden.TryDequeue(out var visual)) ObjectManager.DestroyImmediate(visual);
    }

    /// <summary>Comes to rest at the edge of a line or page.</summary>
    void Settle(double from)
    {
        (restedAt, wasDragged) = (null, false);
        if (Fit == FitType.None || ItemCount == 0) return;
        var step = ListItemGrid.StepAfter(ScrollValue - from, IsPageFit ? grid.PageSize : grid.LineSize, ScrollFitFactor);
        if (IsPageFit) MoveScrollByPage(step);
        else MoveScrollByLine(step);
    }

    ItemData AddItem(int index) => new(ObjectManager.Create($"{index}", scroll.Content));

    /// <summary>Works the grid out anew and shows what is in view.</summary>
    void LayOut()
    {
        var (lines, positions) = IsUpright ? (ItemRowCount, ItemColumnCount) : (ItemColumnCount, ItemRowCount);
        grid = new()
        {
            ItemCount = items.Length,
            LinePerPage = lines,
            ItemPerLine = positions,
            IsAlong = ItemDir == ScrollDir,
            HasWholePages = IsPageFit,
            // A list that fits into its view would only be lost when it moves without end.
            IsEndless = ListLoop && lines * positions < items.Length,
            ItemSize = IsUpright ? ItemSize.Y : ItemSize.X,
            LineGap = IsUpright ? ItemPadding.Y : ItemPadding.X,
            PageGap = PagePadding,
        };
        scroll.Movement = grid.IsEndless ? ScrollMovement.Free : ScrollMovement.Elastic;
        var across = positions * (ItemSize + ItemPadding) - ItemPadding;
        scroll.Content.Pivot = new(0, 1);
        scroll.Content.Size = (IsUpright ? new Vector2(across.X, (float)grid.Length) : new((float)grid.Length, across.Y))
            + new Vector2(Margin.Left + Margin.Right, Margin.Top + Margin.Bottom);
        for (var i = 0; i < items.Length; i++)
        {
            var container = items[i].Container;
            container.Pivot = new(0, 1);
            if (IsProgrammable) (container.Name, container.Size) = ($"{i}", ItemSize);
        }
        // What a template says of places is settled before the entries leave them.
        Node.LayoutNow();
        for (var i = 0; i < items.Length; i++) Place(i, grid.CellOf(i).Line);
        Follow();
    }

    /// <summary>Puts an entry where its line stands, in an endless list in any cycle.</summary>
    void Place(int index, int line)
    {
        var along = (float)grid.StartOfLine(line);
        var across = grid.CellOf(index).Position * (ItemSize + ItemPadding);
        items[index].Container.Position = new(Margin.Left + (IsUpright ? across.X : along), -Margin.Top - (IsUpright ? along : across.Y));
    }

    double PlaceOf(int index) => ItemCount == 0 ? 0 : grid.StartOfLine(grid.CellOf(Math.Clamp(index, 0, ItemCount - 1)).Line);

    /// <summary>Follows the scroll view: numbers first, then what is in view.</summary>
    void Follow()
    {
        var (line, page) = (grid.LineAt(ScrollValue), grid.PageAt(ScrollValue, scroll.Room));
        LineIndex = Math.Min(ListItemGrid.Wrap(line, grid.Lines), Math.Max(0, LineCount - 1));
        var (oldIndex, oldPage) = (Index, PageIndex);
        Index = ItemCount == 0 ? 0 : grid.ItemAt(LineIndex, 0);
        PageIndex = ListItemGrid.Wrap(page, PageCount);
        ShowWindow();
        if (Index != oldIndex) OnIndexChanged?.Invoke();
        if (PageIndex != oldPage) OnPageChanged?.Invoke();
    }

    void ShowWindow()
    {
        var from = ScrollValue - Lead;
        var next = grid.LinesIn(from, from + (IsUpright ? Node.Size.Y : Node.Size.X));
        if (next == window) return;
        var old = window;
        window = next;
        for (var line = old.First; line <= old.Last; line++)
            if (line < next.First || line > next.Last) HideLine(line);
        for (var line = next.First; line <= next.Last; line++)
            if (line < old.First || line > old.Last) ShowLine(line);
    }

    void ShowLine(int line)
    {
        for (var position = 0; position < ItemPerLine; position++)
        {
            if (grid.ItemAt(line, position) is not (>= 0 and var index)) continue;
            Place(index, line);
            if (!IsProgrammable) continue;
            var item = items[index];
            item.Visual = Take(item.Container);
            if (item.Item is null) Log.Warning("リストアイテムがIListItemを実装しているコンポーネントではありません。");
            else item.Item.OnItemShow(index, item.Data, this);
        }
    }

    void HideLine(int line)
    {
        for (var position = 0; position < ItemPerLine; position++)
            if (grid.ItemAt(line, position) is >= 0 and var index) Hide(index);
    }

    void Hide(int index)
    {
        var item = items[index];
        if (!IsProgrammable || item.Visual is not { } visual) return;
        item.Item?.OnItemHide(index, item.Data, this);
        item.Visual = null;
        visual.Visible = false;
        hidden.Enqueue(visual);
    }

    void HideAll()
    {
        for (var i = 0; i < items.Length; i++) Hide(i);
        window = (0, -1);
    }

    Node Take(Node container)
    {
        while (hidden.TryDequeue(out var visual))
        {
            // It may have gone with the place where it was hidden.
            if (!visual.Exists()) continue;
            visual.SetParent(container);
            visual.Visible = true;
            return visual;
        }
        return ObjectManager.Spawn(template, container)!;
    }

    void Remove(int index)
    {
        Release(index);
        ObjectManager.DestroyImmediate(items[index].Container);
    }

    void Release(int index)
    {
        var item = items[index];
        if (!IsProgrammable || item.Visual is not { } visual) return;
        item.Item?.OnItemRelease(index, item.Data, this);
        item.Visual = null;
        ObjectManager.DestroyImmediate(visual);
    }
}
