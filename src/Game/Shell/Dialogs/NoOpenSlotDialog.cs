namespace Game;

/// <summary>Tells that no slot is free. A panel by itself: it is shown and hidden where it stands, and asks nothing.</summary>
public sealed class NoOpenSlotDialog : Component
{
    [Wired] Button btnClose = null!;
    [Wired] Button btnOK = null!;

    protected override void OnStart()
    {
        btnClose.Clicked.Add(() => Close(SeName.SE002B));
        btnOK.Clicked.Add(() => Close(SeName.SE001A));
    }

    void Close(string sound)
    {
        Node.Visible = false;
        SoundManager.Instance.PlaySE(sound);
    }
}
