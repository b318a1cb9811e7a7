namespace Game;

/// <summary>The message box of the whole game, with one button or two.</summary>
public sealed class CommonDialog : DialogBase
{
    public enum Size { Small, Medium, Large }

    const float MessageWidth = 608, AroundMessage = 290, Highest = 1180;
    const float FontSize = 28, LargeFontSize = 36;

    /// <summary>Larger lines keep more distance from the edges.</summary>
    const float LargeWidth = 572;

    internal const string Template = "Prefabs/CommonDialog";

    [Wired] Node body = null!;
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CustomButton acceptButton = null!;
    [Wired] CustomButton cancelButton = null!;

    /// <summary>The message stands as large as its lines allow. The body grows where its size leaves no room.</summary>
    /// <param name="cancel">Without it there is one button.</param>
    internal void SetDialogParams(string title, string message, Size size, string accept, string? cancel)
    {
        dialogTitle.SetTitleText(title);
        messageText.Value = message;
        messageText.FontSize = LargeFontSize;
        while (messageText.FontSize > FontSize && BreaksLines()) messageText.FontSize--;
        body.Size = body.Size with { Y = Math.Max(HeightOf(size), Math.Min(Highest, AroundMessage + messageText.HeightAt(MessageWidth))) };
        acceptButton.SetText(accept);
        cancelButton.SetText(cancel ?? "");
        cancelButton.Node.Visible = cancel is not null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        acceptButton.OnClick(Accept);
        cancelButton.OnClick(Hide);
    }

    /// <summary>Whether the message needs more lines than it has been written in.</summary>
    bool BreaksLines() => messageText.HeightAt(LargeWidth) > messageText.HeightAt(float.PositiveInfinity);

    static float HeightOf(Size size) => size switch
    {
        Size.Large => 860,
        Size.Medium => 640,
        _ => 440,
    };
}
