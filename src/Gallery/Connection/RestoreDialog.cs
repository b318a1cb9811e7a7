namespace Gallery;

/// <summary>Asks before the list of addresses is written anew.</summary>
public sealed class RestoreDialog : PageDialog
{
    [Wired] Button acceptButton = null!;

    public ClickEvent Accepted => acceptButton.Clicked;

    protected override void OnCreate()
    {
        base.OnCreate();
        Accepted.Add(Hide);
    }
}
