namespace Gallery;

/// <summary>What a server has answered, as a page.</summary>
public sealed class ReplyDialog : PageDialog
{
    [Wired] PageView replyPage = null!;

    public void Show(string html)
    {
        if (Show()) replyPage.Show(html);
    }
}
