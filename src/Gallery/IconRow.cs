namespace Gallery;

/// <summary>One large picture.</summary>
public sealed class IconRow : ListRow
{
    [Wired] Image picture = null!;

    public void Show(Sprite? icon) => picture.Sprite = icon;
}
