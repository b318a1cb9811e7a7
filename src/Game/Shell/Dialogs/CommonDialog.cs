namespace App;

/// <summary>The message box of the whole game, with one button or two.</summary>
public sealed class CommonDialog : DialogBase
{
    public enum Size { Small, Medium, Large }

    const float MessageWidth = 608, AroundMessage = 246, Highest = 1180;
    const float FontSize = 28, LargeFontSize = 36;

    /// <summary>In letters: so many fit on a line in large type.</summary>
    const int ShortLine = 15;

    internal const string Template = "Prefabs/CommonDialog";

    [Wired] Node body = null!;
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CustomButton acceptButton = null!;
    [Wired] CustomButton cancelButton = null!;

    public bool IsAccepted { get; private set; }

    /// <summary>The body grows with a message for which its size leaves no room.</summary>
    /// <param name="cancel">Without it there is one button.</param>
    internal void SetDialogParams(string title, string message, Size size, string accept, string? cancel)
    {
        dialogTitle.SetTitleText(title);
        messageText.Value = message;
        messageText.FontSize = message.Split('\n').All(static line => line.Length <= ShortLine) ? LargeFontSize : FontSize;
        body.Size = body.Size with { Y = Math.Max(HeightOf(size), Math.Min(Highest, AroundMessage + messageText.HeightAt(MessageWidth))) };
        acceptButton.SetText(accept);
        cancelButton.SetText(cancel ?? "");
        cancelButton.Node.Visible = cancel is not null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        acceptButton.OnClick(() =>
        {
            IsAccepted = true;
            Hide();
        });
        cancelButton.OnClick(Hide);
    }

    static float HeightOf(Size size) => size switch
    {
        Size.Large => 860,
        Size.Medium => 640,
        _ => 440,
    };
}
