namespace Game;

/// <summary>A sample list of thirty rows.</summary>
public sealed class TemplateScrollerController : ScrollerControllerBase<TemplateRow>
{
    readonly List<string> messages = [];

    public override void Initialize()
    {
        messages.AddRange(Enumerable.Range(0, 30).Select(i => $"要素番号{i}"));
        base.Initialize();
    }

    protected override int GetNumberOfCells() => messages.Count;

    protected override void SetData(TemplateRow view, int dataIndex) => view.SetData(messages[dataIndex]);
}

/// <summary>One row of the sample list.</summary>
public sealed class TemplateRow : ListRow
{
    [Wired] Text messageText = null!;

    public void SetData(string message) => messageText.Value = message;
}
