namespace Gallery;

/// <summary>The first few icons of one kind.</summary>
public sealed class ObjectTypeRow : ListRow
{
    [Wired] Text typeText = null!;
    [Wired] ItemIcon[] icons = null!;

    public void Show(ObjectType type, long[] ids, ImageLoader imageLoader)
    {
        typeText.Value = $"{type} ({ids.Length})";
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Node.Visible = i < ids.Length;
            if (i < ids.Length) icons[i].SetIconData(ids[i], type, imageLoader, isQuantity: false);
        }
    }
}
