namespace Gallery;

/// <summary>So many rows of one kind and size.</summary>
sealed class Rows<T>(Template<T> template, int count, float size, Action<T> fill) : IListSource where T : ListRow
{
    public int Count(ListView list) => count;
    public float RowSize(ListView list, int index) => size;

    public ListRow Row(ListView list, int index, int shownIndex)
    {
        var row = list.Take(template);
        fill(row);
        return row;
    }
}
