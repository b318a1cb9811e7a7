namespace Engine;

/// <summary>A scroll view that keeps only the visible rows.</summary>
public class ListView : Scroll
{
    /// <summary>Rows are kept a little beyond the edges, for their shadows and badges.</summary>
    const float Overhang = 40;

    readonly List<ListRow> shown = [];
    readonly List<ListRow> free = [];
    double[] starts = [0];
    int firstShown;
    int wanted;
    Tween? jump;

    [Setting] public float Spacing { get; set; }
    [Setting] public Edges Padding { get; set; }

    /// <summary>After the last row the first one comes again.</summary>
    [Setting] public bool Loop { get; set; }

    public IListSource? Source
    {
        get;
        set
        {
            field = value;
            if (Node is not null) Reload();
        }
    }

    /// <summary>The living rows, in order.</summary>
    public IReadOnlyList<ListRow> Shown => shown;

    public override Node Content
    {
        get
        {
            if (field is not null) return field;
            field = new("content", Node);
            field.Add<ListContent>().List = this;
            return field;
        }
    }

    bool IsUpright => Axis != Axis.Horizontal;
    int Count => starts.Length - 1;

    /// <summary>The length of all rows; in a loop the spacing after the last one belongs to it.</summary>
    double Total => starts[^1] - (Loop || Count == 0 ? 0 : Spacing);

    /// <summary>A free row of that template, or a new one.</summary>
    public T Take<T>(Template<T> template) where T : ListRow
    {
        var index = free.FindIndex(row => row.Origin == template.Plan);
        T taken;
        if (index < 0)
        {
            taken = template.Copy(Content);
            taken.Origin = template.Plan;
        }
        else
        {
            taken = (T)free[index];
            free.RemoveAt(index);
        }
        taken.Index = wanted;
        taken.Node.Visible = true;
        return taken;
    }

    /// <summary>Asks the source for everything anew.</summary>
    /// <param name="place">Where the list stands then; null: at its beginning.</param>
    public void Reload(float? place = null)
    {
        jump?.Stop();
        FreeAll();
        var count = Source?.Count(this) ?? 0;
        starts = new double[count + 1];
        for (var i = 0; i < count; i++) starts[i + 1] = starts[i] + Source!.RowSize(this, i) + Spacing;
        Node.ChangeLayout();
        Place = place ?? (IsUpright ? 1 : 0);
    }

    /// <summary>Tells the visible rows that their data may have changed.</summary>
    public void Refresh()
    {
        foreach (var row in shown.ToArray()) row.OnRefresh();
    }

    /// <summary>Brings a row to the beginning of the view; a looping list takes the nearer way.</summary>
    public Tween JumpTo(int index, float seconds = 0, Ease? ease = null)
    {
        jump?.Stop();
        Stop();
        double from = Offset, to = starts[Math.Clamp(index, 0, Count)];
        if (!Loop) to = Math.Min(to, Room);
        else if (Total > 0) to += Math.Round((from - to) / Total) * Total;
        if (seconds <= 0) Offset = to;
        return jump = Sequence.On(this).Then(Tween.Value(0, 1, seconds, share => Offset = from + (to - from) * share, ease));
    }

    /// <summary>Removes all rows.</summary>
    public void Clear()
    {
        Source = null;
        foreach (var row in free) row.Node.Destroy();
        free.Clear();
    }

    protected internal override void OnCreate()
    {
        DragStart.Subscribe(_ => jump?.Stop());
        if (Source is not null) Reload();
    }

    internal override void Arrange()
    {
        var total = Total + (Loop ? 0 : IsUpright ? Padding.Top + Padding.Bottom : Padding.Left + Padding.Right);
        SetRoom(IsUpright ? new(Node.Size.X, (float)total) : new((float)total, Node.Size.Y), endless: Loop && Count > 0);
        Stack.Put(Content, Node.Size, 0, 0, Node.Size, Node.Pivot);
        Show();
    }

    /// <summary>Rows stand where the offset wants them; the contents themselves never move, so a long list stays exact.</summary>
    internal override void Show()
    {
        var from = Offset - (IsUpright ? Padding.Top : Padding.Left);
        var view = IsUpright ? Node.Size.Y : Node.Size.X;
        int first = 0, last = -1;
        if (Count > 0 && view > 0)
        {
            first = CellAt(from - Overhang);
            last = CellAt(from + view + Overhang);
        }
        while (shown.Count > 0 && firstShown < first) Free(0, ++firstShown);
        while (shown.Count > 0 && firstShown + shown.Count - 1 > last) Free(shown.Count - 1, firstShown);
        if (shown.Count == 0) firstShown = first;
        while (shown.Count > 0 && firstShown > first) shown.Insert(0, Fill(--firstShown));
        while (firstShown + shown.Count <= last) shown.Add(Fill(firstShown + shown.Count));
        PutRows();
        Tell();
    }

    void PutRows()
    {
        var from = Renderer.ToPixel(Offset) - (IsUpright ? Padding.Top : Padding.Left);
        for (var i = 0; i < shown.Count; i++) Put(shown[i].Node, firstShown + i, StartOf(firstShown + i) - from);
    }

    /// <summary>The row at a place; in a loop the count goes on in both directions.</summary>
    int CellAt(double place)
    {
        var round = Loop ? (int)Math.Floor(place / Total) : 0;
        var index = Array.BinarySearch(starts, place - round * Total);
        if (index < 0) index = ~index - 1;
        return round * Count + Math.Clamp(index, 0, Count - 1);
    }

    int IndexOf(int cell) => (cell % Count + Count) % Count;

    double StartOf(int cell) => starts[IndexOf(cell)] + Math.Floor((double)cell / Count) * Total;

    ListRow Fill(int cell)
    {
        wanted = IndexOf(cell);
        var row = Source!.Row(this, wanted, cell);
        row.Index = wanted;
        return row;
    }

    void Put(Node row, int cell, double place)
    {
        var index = IndexOf(cell);
        var length = (float)(starts[index + 1] - starts[index]) - Spacing;
        var room = Node.Size - new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        var (width, height) = Layout.SizeOf(row, IsUpright ? null : length, IsUpright ? length : null);
        var size = new Vector2(width ?? room.X, height ?? room.Y);
        var left = IsUpright ? Padding.Left + (room.X - size.X) / 2 : (float)place;
        var top = IsUpright ? (float)place : Padding.Top + (room.Y - size.Y) / 2;
        Stack.Put(row, size, left, top, Content.Size, Content.Pivot);
    }

    void Free(int index, int newFirst)
    {
        var row = shown[index];
        shown.RemoveAt(index);
        firstShown = newFirst;
        if (!row.Exists()) return;
        row.Node.Visible = false;
        free.Add(row);
    }

    void FreeAll()
    {
        while (shown.Count > 0) Free(shown.Count - 1, firstShown);
    }

    /// <summary>Keeps the rows where the list wants them whenever one of them has changed.</summary>
    sealed class ListContent : Component, IArranger
    {
        public ListView? List { get; set; }

        void IArranger.Arrange() => List?.PutRows();
    }
}
