namespace App;

/// <summary>The ribbon at the top of a dialog.</summary>
public sealed class DialogTitle : Component
{
    static readonly Color Shade = Color.Parse("#4A1A0C");

    [Wired] Text titleText = null!;

    /// <summary>The ribbon in light greys, which takes any colour.</summary>
    [Setting] public Sprite? TintedSprite { get; set; }

    public void SetTitleText(string text) => titleText.Value = text;

    public void SetTitleTextColor(Color color) => titleText.Color = color;

    public void SetTitleBgColor(Color color)
    {
        var ribbon = Get<Image>()!;
        ribbon.Sprite = TintedSprite;
        ribbon.Color = color;
        titleText.Outline = new(Color.Lerp(color, Shade, 0.4f), 3.2f);
    }
}
