namespace Gallery;

/// <summary>An entry of a list: its place, and what shows it while it is in view.</summary>
sealed class ItemData(Node container)
{
    public Node Container => container;
    public object? Data { get; set; }
    public Node? Visual { get; set; }
    public IListItem? Item => Visual?.Get<IListItem>();
}
