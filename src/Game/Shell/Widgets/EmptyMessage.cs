namespace Game;

/// <summary>What the hosts say in place of a list, where it is not always the same.</summary>
public sealed class EmptyMessage : Component
{
    [Wired] Text message = null!;

    public void Show(string text)
    {
        Node.Visible = true;
        message.Value = text;
    }
}
