namespace Engine;

/// <summary>A text in one of the program's fonts.</summary>
public class Text : Graphic, IMeasured
{
    TextKey key;
    TextBlock? block;

    public Text() => Color = Color.Parse("#5A3A28");

    [Setting("text")] public string Value { get; set => Change(ref field, value ?? ""); } = "";
    [Setting] public string Font { get; set => Change(ref field, value); } = "ExtraBold";
    [Setting] public float FontSize { get; set => Change(ref field, value); } = 28;
    [Setting("align")] public TextAlign Align { get; set; } = TextAlign.Center;
    [Setting("valign")] public TextAlign VerticalAlign { get; set; } = TextAlign.Center;
    [Setting] public float LineSpacing { get; set => Change(ref field, value); } = 1.3f;
    [Setting] public bool Shadow { get; set; }
    [Setting] public Outline? Outline { get; set; }

    /// <summary>Down to which the text shrinks until it fits.</summary>
    [Setting] public float? MinSize { get; set => Change(ref field, value); }

    /// <summary>Sets what the style of that name in content/fonts/styles.xml says.</summary>
    [Setting]
    public string? Style
    {
        get;
        set
        {
            field = value;
            if (value is not null) TextStyles.Apply(value, this);
        }
    }

    /// <summary>How many letters are shown while the text is fed; null: all.</summary>
    internal int? ShownLetters { get; set; }

    /// <summary>What a player types: one line without tags, moved to the left as far as <see cref="EntryShift"/> says.</summary>
    internal bool IsEntry { get; set => Change(ref field, value); }
    internal float EntryShift { get; set; }

    internal int LetterCount => Set(Node.Size).LetterCount;

    Vector2? IMeasured.Measure(float? width, float? height)
    {
        var set = TextBlock.Get(new(Value, Font, FontSize, MinSize, LineSpacing, IsEntry ? null : width, height, IsEntry));
        return new(width ?? MathF.Ceiling(set.Width), height ?? set.Height);
    }

    internal override void Draw(Painter painter)
    {
        if (Value.Length == 0) return;
        var area = Painter.AreaOf(Node);
        area.Offset(-EntryShift, 0);
        painter.Texts.Draw(painter, Set(Node.Size), area, this);
    }

    /// <summary>The letter at a point seen from the node's pivot; -1 where there is none.</summary>
    internal int LetterAt(Vector2 local)
    {
        var set = Set(Node.Size);
        var place = new Vector2(local.X + Node.Size.X * Node.Pivot.X, Node.Size.Y * (1 - Node.Pivot.Y) - local.Y);
        return set.LetterAt(place.X, place.Y - TopOf(set), StartOf);
    }

    /// <summary>Where the first line begins, from the upper edge of the node.</summary>
    internal float TopOf(TextBlock set) => VerticalAlign switch
    {
        TextAlign.Top => 0,
        TextAlign.Bottom => Node.Size.Y - set.Height,
        _ => (Node.Size.Y - set.Height) / 2,
    };

    /// <summary>Where a line of that width begins, from the left edge of the node.</summary>
    internal float StartOf(float lineWidth) => Align switch
    {
        TextAlign.Left => 0,
        TextAlign.Right => Node.Size.X - lineWidth,
        _ => (Node.Size.X - lineWidth) / 2,
    };

    /// <summary>How high it stands at a width, if it need not shrink.</summary>
    public float HeightAt(float width) => TextBlock.Get(new(Value, Font, FontSize, null, LineSpacing, width, null)).Height;

    /// <summary>The text in lines, for a size of its node.</summary>
    internal TextBlock Set(Vector2 size)
    {
        var wanted = new TextKey(Value, Font, FontSize, MinSize, LineSpacing, IsEntry ? null : size.X, size.Y, IsEntry);
        if (block is null || !key.Equals(wanted)) (key, block) = (wanted, TextBlock.Get(wanted));
        return block;
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node?.ChangeOwnSize();
    }
}

public enum TextAlign { Left, Center, Right, Top = Left, Bottom = Right }

/// <param name="Width">Outside the glyph.</param>
public readonly record struct Outline(Color Color, float Width);
