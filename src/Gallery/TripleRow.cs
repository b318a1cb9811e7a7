namespace Gallery;

/// <summary>Three numbered pictures side by side; the last row may have fewer.</summary>
public sealed class TripleRow : ListRow
{
    [Wired] Node[] cells = null!;
    [Wired] Image[] pictures = null!;
    [Wired] Text[] numbers = null!;

    public void Show(int count, Func<int, Sprite?> iconOf)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            var item = Index * cells.Length + i;
            cells[i].Alpha = item < count ? 1 : 0;
            pictures[i].Sprite = iconOf(item);
            numbers[i].Value = $"{item + 1}";
        }
    }
}
