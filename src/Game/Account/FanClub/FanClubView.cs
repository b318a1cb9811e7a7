namespace Game;

/// <summary>One panel with the link id, another for those who are linked.</summary>
public sealed class FanClubView : Component
{
    [Wired] Text idFormText = null!;
    [Wired] Node beforeObject = null!;
    [Wired] Node afterObject = null!;
    [Wired] CustomButton copyButton = null!;
    [Wired] CustomButton detailButton = null!;
    [Wired] CustomButton homeButton = null!;

    public Observable<string> CopyButtonEvent => field ??= copyButton.Taps().Select(_ => idFormText.Value);
    public Observable<Unit> DetailButtonEvent => field ??= detailButton.Taps();
    public Observable<Unit> HomeButtonEvent => field ??= homeButton.Taps();

    /// <param name="id">Empty when the server gave none: then there is nothing to copy.</param>
    public void SetLink(string id, bool isLinked)
    {
        beforeObject.Visible = !isLinked;
        afterObject.Visible = isLinked;
        idFormText.Value = id;
        copyButton.Interactable = id != "";
    }
}
