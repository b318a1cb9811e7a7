namespace Game;

/// <summary>What the player holds before something is paid or given, and after it.</summary>
public sealed class Balance : Component
{
    const float CountSeconds = 0.5f;

    static readonly Color Missing = Color.Parse("#E4483A");

    [Wired] Text beforeText = null!;
    [Wired] Text afterText = null!;

    Color usual;
    float fontSize;
    Motion? counting;
    int? shown;

    /// <summary>So many characters of both numbers have room. More are written smaller.</summary>
    [Setting] public float Room { get; set; } = 14;

    /// <summary>More than this is written as "99+"; 0: all is told.</summary>
    [Setting] public int Limit { get; set; }

    /// <summary>The amount after counts from the one shown so far to the new one. It is red when it falls short.</summary>
    public void Show(int before, int after)
    {
        beforeText.Value = Write(before);
        beforeText.FontSize = afterText.FontSize = fontSize * Math.Min(1, Room / (Write(before).Length + Write(after).Length));
        var from = shown ?? before;
        counting?.Stop();
        counting = Sequence.On(this).Then(Tween.Value(0, 1, CountSeconds, share => ShowAfter(from + (int)((after - from) * share))));
    }

    protected override void OnCreate() => (usual, fontSize) = (afterText.Color, afterText.FontSize);

    void ShowAfter(int amount)
    {
        if (amount == shown) return;
        shown = amount;
        afterText.Value = Write(amount);
        afterText.Color = amount < 0 ? Missing : usual;
    }

    string Write(int amount) => Limit > 0 ? UtilFormat.CountRestrictionAddPlus(amount, Limit) : amount.ToStringThousandSeparator();
}
