namespace Engine;

/// <summary>
/// One of several options; a tap opens a copy of its template "list", which has a button "option" for each. The present one shows its
/// node "chosen", if there is any. As long as the list is open, the node "arrow" points the other way.
/// </summary>
public class DropDown : Image, IPointerListener
{
    readonly Subject<int> changed = new();
    Node? cover;

    [Wired("list")] Template<Node>? list = null;

    [Setting]
    public string[] Options
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    } = [];

    [Setting]
    public int Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowValue();
            changed.OnNext(value);
        }
    }

    /// <summary>Only on a real change, also by code.</summary>
    public Observable<int> Changed => changed;

    /// <summary>The text named "caption" inside it.</summary>
    public Text? Caption => Node is null ? null : Find<Text>("caption");

    internal override bool BlocksTaps => true;
    bool IPointerListener.TakesDrag(Vector2 direction) => false;

    void IPointerListener.OnPointer(PointerPhase phase, in PointerEvent e)
    {
        if (phase == PointerPhase.Clicked) Open();
    }

    /// <summary>Shows the options over all else of its canvas, in a list no longer than they need.</summary>
    public void Open()
    {
        if (list is null || cover.Exists()) return;
        var canvas = Node;
        for (var above = Node; above is not null; above = above.Parent)
            if (above.Get<Canvas>() is not null) canvas = above;
        PointArrow(180);
        cover = new("dropDownCover", canvas);
        cover.Add<Panel>();
        cover.Pointer.Clicked.Subscribe(_ => Close());
        var copy = list.Copy(cover);
        AddOptions(copy);
        copy.LayoutNow();
        if (copy.All<Scroll>() is [var view, ..] && view.Node.Size.Y - view.Content.Size.Y is > 0 and var spare)
        {
            copy.Size -= new Vector2(0, spare);
            copy.LayoutNow();
        }
        copy.WorldPosition = Node.WorldPosition;
        copy.Position += new Vector2(0, -(Node.Size.Y + copy.Size.Y) / 2);
        if (copy.All<Scroll>() is [var scroll, ..]) ShowChosen(scroll);
    }

    public void Close()
    {
        PointArrow(0);
        cover?.Destroy();
        cover = null;
    }

    protected internal override void OnCreate() => ShowValue();

    protected internal override void OnHide() => Close();

    protected internal override void OnDestroy() => changed.OnCompleted();

    void PointArrow(float degrees) => Node.Find("arrow")?.Rotation = degrees;

    void AddOptions(Node copy)
    {
        var first = copy.Find<Button>("option") ?? throw new InvalidOperationException($"{Node.Path}: its list has no button 'option'.");
        for (var i = 0; i < Options.Length; i++)
        {
            var index = i;
            var option = i == 0 ? first : first.Node.Source.Copy(first.Node.Parent).Get<Button>()!;
            if (option.Label is { } label) label.Value = Options[i];
            option.Node.Find("chosen")?.Visible = i == Value;
            option.Clicked.Add(() =>
            {
                Close();
                Value = index;
            });
        }
    }

    /// <summary>A long list opens with the present value at its top.</summary>
    void ShowChosen(Scroll scroll)
    {
        var (options, view) = (scroll.Content.Size.Y, scroll.Node.Size.Y);
        scroll.Place = options > view ? 1 - Math.Clamp(options * Value / Options.Length / (options - view), 0, 1) : 1;
    }

    void ShowValue()
    {
        if (Caption is { } caption) caption.Value = Value >= 0 && Value < Options.Length ? Options[Value] : "";
    }
}
