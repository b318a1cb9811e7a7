using SkiaSharp;

namespace Engine;

/// <summary>A line that the player types. Its text stands in the node "text" below it; without one it gets a plain one.</summary>
public class TextField : Image, IPointerListener, IFrontDrawable
{
    static readonly Color CaretColor = Color.Parse("#F2684A");
    static readonly Color CompositionColor = Color.Parse("#5FB4EC");
    static readonly Color SelectionColor = Color.Parse("#5FB4EC").WithAlpha(0.35f);

    readonly Subject<string> changed = new(), endEdit = new();
    readonly EntryLine line = new();
    Text? text;
    string composition = "";
    (int From, int To) chosen;
    float blink;
    bool isCreated;

    [Setting("text")]
    public string Value
    {
        get => line.Text;
        set => Change(() => line.Set((value ?? "").Normalize(), line.Caret));
    }

    /// <summary>Stands there while nothing is typed.</summary>
    [Setting] public string Placeholder { get; set; } = "";

    /// <summary>The most characters; 0: any number.</summary>
    [Setting] public int Limit { get; set; }

    /// <summary>The picture while it is edited.</summary>
    [Setting] public Sprite? Focused { get; set; }

    public Observable<string> Changed => changed;

    /// <summary>On Enter, Escape and a press elsewhere.</summary>
    public Observable<string> EndEdit => endEdit;

    /// <summary>Text so far, index, character: the character to enter, or '\0' to refuse it.</summary>
    public Func<string, int, char, char>? Accept { get; set; }
    public bool IsEdited => Pointers.Focus == this;

    internal override bool BlocksTaps => true;

    internal override Sprite? Shown => IsEdited && Focused is not null ? Focused : base.Shown;

    static PointerDispatch Pointers => Loop.Current.Pointers;

    /// <summary>What is composed stands in the place of the selection, as it will when it is committed.</summary>
    string ValueShown => composition.Length > 0 ? Value.Remove(line.Low, line.High - line.Low).Insert(line.Low, composition) : Value;

    /// <summary>No caret shows then: the next letter would end it and stand behind all that is composed.</summary>
    bool IsConverting => composition.Length > 0 && chosen.From < chosen.To;

    int CaretShown => composition.Length > 0 ? line.Low + chosen.From : line.Caret;

    Text Entry
    {
        get
        {
            if (text.Exists()) return text;
            text = Find<Text>("text");
            if (text is null)
            {
                var node = new Node("text", Node) { Rule = new() { Left = 28, Right = 28, Top = 0, Bottom = 0 } };
                text = node.Add<Text>();
            }
            text.IsEntry = true;
            text.Node.Clip = Clipping.Columns;
            return text;
        }
    }

    /// <summary>Begins the edit.</summary>
    public void Focus()
    {
        if (IsEdited) return;
        Pointers.Focus?.StopEditing();
        Pointers.Focus = this;
        line.Select(Value.Length, Value.Length);
        ShowText();
    }

    /// <summary>Begins the edit with all of the text selected: the next letter takes its place.</summary>
    public void SelectAll()
    {
        Focus();
        line.Select(0, Value.Length);
        ShowText();
    }

    /// <summary>Ends the edit; what is being composed is kept as it stands there.</summary>
    internal void StopEditing()
    {
        if (!IsEdited) return;
        var typed = composition;
        composition = "";
        if (typed.Length > 0) Enter(typed);
        Pointers.Focus = null;
        line.Select(line.Caret, line.Caret);
        Loop.Current.Window?.TakeText(null);
        ShowText();
        endEdit.OnNext(Value);
    }

    internal void OnInput(in InputEvent e)
    {
        blink = 0;
        switch (e.Kind)
        {
            case InputKind.Text:
                composition = "";
                Enter(e.Text);
                break;
            case InputKind.Composition:
                composition = e.Text;
                chosen = e.Chosen ?? (composition.Length, composition.Length);
                break;
            case InputKind.KeyDown when composition.Length == 0 || e.Text == "Escape":
                Press(e.Text);
                break;
        }
        if (IsEdited) ShowText();
    }

    protected internal override void OnCreate()
    {
        isCreated = true;
        ShowText();
    }

    protected internal override void OnUpdate(float dt)
    {
        if (IsEdited) blink = (blink + Time.RealDelta) % 1;
    }

    protected internal override void OnHide() => StopEditing();

    protected internal override void OnDestroy()
    {
        changed.OnCompleted();
        endEdit.OnCompleted();
    }

    bool IPointerListener.TakesDrag(Vector2 direction) => IsEdited && Math.Abs(direction.X) >= Math.Abs(direction.Y);

    void IPointerListener.OnPointer(PointerPhase phase, in PointerEvent e)
    {
        if (phase == PointerPhase.Clicked) Focus();
        if (!IsEdited || composition.Length > 0) return;
        if (phase == PointerPhase.Clicked) line.Select(IndexAt(e.Position), IndexAt(e.Position));
        if (phase == PointerPhase.DragStart) line.Select(IndexAt(e.Start), IndexAt(e.Start));
        if (phase == PointerPhase.Drag) line.Select(line.Anchor, IndexAt(e.Position));
        blink = 0;
        ShowText();
    }

    void IFrontDrawable.DrawFront(Painter painter)
    {
        if (!IsEdited) return;
        var set = Line();
        var node = Entry.Node;
        float size = Entry.FontSize, start = Entry.StartOf(set.Width) - Entry.EntryShift;
        painter.Place(node.ToScreen);
        var area = Painter.AreaOf(node);
        var middle = area.MidY;
        painter.Canvas.Save();
        painter.Canvas.ClipRect(new(area.Left - 4, area.Top, area.Right + 4, area.Bottom));
        if (composition.Length > 0)
        {
            Underline(0, composition.Length, 0.11f);
            Underline(chosen.From, chosen.To, 0.22f);
        }
        else if (line.Low != line.High) painter.Fill(Span(line.Low, line.High, -size * 0.62f, size * 1.24f), SelectionColor, 4);
        if (blink < 0.6f && !IsConverting) painter.Fill(SKRect.Create(PlaceOf(CaretShown) - size * 0.05f, middle - size * 0.61f, size * 0.1f, size * 1.22f), CaretColor, size * 0.05f);
        painter.Canvas.Restore();

        float PlaceOf(int index) => area.Left + start + set.PlaceOf(LetterAt(Entry.Value, index));
        void Underline(int from, int to, float share) =>
            painter.Fill(Span(line.Low + from, line.Low + to, size * 0.62f, size * share), CompositionColor, size * 0.05f);
        SKRect Span(int from, int to, float below, float height) => new(PlaceOf(from), middle + below, PlaceOf(to), middle + below + height);
    }

    void Press(string key)
    {
        var extends = key.StartsWith("Shift+");
        if (line.Move(extends ? key[6..] : key, extends)) return;
        switch (key)
        {
            case "Escape" when composition.Length > 0: composition = ""; break;
            case "Escape" or "Enter": StopEditing(); break;
            case "Backspace": Change(() => line.Remove(forward: false)); break;
            case "Delete": Change(() => line.Remove(forward: true)); break;
            case "Ctrl+A": line.Select(0, Value.Length); break;
            case "Ctrl+C" when line.Selected.Length > 0: Platform.Clipboard.Text = line.Selected; break;
            case "Ctrl+X" when line.Selected.Length > 0:
                Platform.Clipboard.Text = line.Selected;
                Change(() => line.Remove(forward: false));
                break;
            case "Ctrl+V": Enter(Platform.Clipboard.Text); break;
        }
    }

    void Enter(string typed) => Change(() => line.Enter(typed, Limit, Accept));

    void Change(Action edit)
    {
        var before = Value;
        edit();
        if (Value == before) return;
        ShowText();
        changed.OnNext(Value);
    }

    void ShowText()
    {
        if (!isCreated || !Node.Exists()) return;
        var isEmpty = Value.Length == 0 && composition.Length == 0;
        Entry.Value = isEmpty && !IsEdited ? Placeholder : ValueShown;
        Entry.MaskAmount = isEmpty ? 0.5f : 0;
        if (!IsEdited)
        {
            Entry.EntryShift = 0;
            return;
        }
        KeepCaretInView();
    }

    /// <summary>Moves a long text so far that its caret shows, and tells the window where the next letters will stand.</summary>
    void KeepCaretInView()
    {
        var set = Line();
        float width = Entry.Node.Size.X, start = Entry.StartOf(set.Width);
        var place = PlaceOf(CaretShown);
        Entry.EntryShift = set.Width <= width ? 0 : Math.Clamp(Entry.EntryShift, place - width, place);
        var next = Math.Max(0, PlaceOf(composition.Length > 0 ? CaretShown : line.Low) - Entry.EntryShift);
        var area = Entry.Node.ScreenRect;
        Loop.Current.Window?.TakeText(new(area.X + next, area.Y, 1, area.Height));

        float PlaceOf(int index) => start + set.PlaceOf(LetterAt(Entry.Value, index));
    }

    TextLine Line() => Entry.Set(Entry.Node.Size).Lines[0];

    int IndexAt(Vector2 point)
    {
        var node = Entry.Node;
        var set = Line();
        var x = node.ToLocal(point).X + node.Size.X * node.Pivot.X - Entry.StartOf(set.Width) + Entry.EntryShift;
        var nearest = 0;
        for (var i = 0; i <= Value.Length; i = i < Value.Length ? line.After(i) : i + 1)
            if (Math.Abs(set.PlaceOf(LetterAt(Value, i)) - x) < Math.Abs(set.PlaceOf(LetterAt(Value, nearest)) - x)) nearest = i;
        return nearest;
    }

    /// <summary>The letter that begins at an index of the text.</summary>
    static int LetterAt(string value, int index)
    {
        var letters = 0;
        foreach (var rune in value.AsSpan(0, Math.Min(index, value.Length)).EnumerateRunes()) letters++;
        return letters;
    }
}
