namespace Engine;

/// <summary>A line under edit: its text, the caret and the other end of the selection.</summary>
sealed class EntryLine
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }
    public int Anchor { get; private set; }

    public int Low => Math.Min(Caret, Anchor);
    public int High => Math.Max(Caret, Anchor);
    public string Selected => Text[Low..High];

    public void Set(string text, int caret)
    {
        Text = text;
        Caret = Anchor = Math.Min(caret, text.Length);
    }

    public void Select(int anchor, int caret) => (Anchor, Caret) = (anchor, caret);

    /// <summary>Moves the caret by a key; false if the key does something else.</summary>
    public bool Move(string key, bool extends)
    {
        var leaves = Low != High && !extends;
        int? target = key switch
        {
            "Left" => leaves ? Low : Before(Caret),
            "Right" => leaves ? High : After(Caret),
            "Home" or "Up" => 0,
            "End" or "Down" => Text.Length,
            _ => null,
        };
        if (target is null) return false;
        Select(extends ? Anchor : target.Value, target.Value);
        return true;
    }

    /// <summary>Puts what was committed or pasted in the place of the selection, as far as it is accepted. If nothing is, all stays.</summary>
    /// <param name="limit">The most characters; 0: any number.</param>
    public void Enter(string typed, int limit, Func<string, int, char, char>? accept)
    {
        var kept = Text.Remove(Low, High - Low);
        var index = Low;
        foreach (var c in typed.Normalize())
        {
            if (char.IsControl(c)) continue;
            if (limit > 0 && kept.Length + (char.IsHighSurrogate(c) ? 2 : 1) > limit) break;
            var accepted = accept?.Invoke(kept, index, c) ?? c;
            if (accepted != '\0') kept = kept.Insert(index++, accepted.ToString());
        }
        if (index > Low) Set(kept, index);
    }

    /// <summary>Removes the selection, else the character before or after the caret.</summary>
    public void Remove(bool forward)
    {
        int from = Low == High && !forward ? Before(Caret) : Low, to = Low == High && forward ? After(Caret) : High;
        Set(Text.Remove(from, to - from), from);
    }

    public int Before(int index) => index == 0 ? 0 : index - (index > 1 && char.IsLowSurrogate(Text[index - 1]) ? 2 : 1);

    public int After(int index) =>
        index == Text.Length ? index : index + (index + 1 < Text.Length && char.IsHighSurrogate(Text[index]) ? 2 : 1);
}
