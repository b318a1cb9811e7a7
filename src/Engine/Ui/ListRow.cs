namespace Engine;

/// <summary>Says how many rows a list has and fills them.</summary>
public interface IListSource
{
    int Count(ListView list);

    /// <summary>Along the list's axis.</summary>
    float RowSize(ListView list, int index);

    /// <summary>Takes a row from the list and fills it.</summary>
    /// <param name="shownIndex">Goes on counting where a looping list begins anew.</param>
    ListRow Row(ListView list, int index, int shownIndex);
}

/// <summary>A row that a list uses again and again.</summary>
public class ListRow : Component
{
    /// <summary>Which of the source's rows it shows now.</summary>
    public int Index { get; internal set; }

    /// <summary>Null for a row that a source made without the list.</summary>
    internal TemplatePlan? Origin { get; set; }

    /// <summary>The data may have changed.</summary>
    protected internal virtual void OnRefresh() { }
}
