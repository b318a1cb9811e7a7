namespace Gallery;

/// <summary>A picture beside a number.</summary>
public sealed class NumberRow : ListRow
{
    [Wired] Image picture = null!;
    [Wired] Text numberText = null!;

    public void Show(int index, Sprite? icon)
    {
        picture.Sprite = icon;
        numberText.Value = $"{index + 1:N0}ばんめ";
    }
}
