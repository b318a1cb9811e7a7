namespace Game;

/// <summary>The ribbon at the top of a dialog.</summary>
public sealed class DialogTitle : Component
{
    static readonly Color Shade = Color.Parse("#4A1A0C");

    [Wired] Text titleText = null!;
    [Wired] Node stitches = null!;

    /// <summary>The ribbon in light greys, which takes any colour.</summary>
    [Setting] public Sprite? TintedSprite { get; set; }

    /// <summary>The outline of white lettering on a cloth of that colour.</summary>
    public static Outline OutlineOn(Color color) => new(Color.Lerp(color, Shade, 0.4f), 3.2f);

    public void SetTitleText(string text) => titleText.Value = text;

    public void SetTitleTextColor(Color color) => titleText.Color = color;

    public void SetTitleBgColor(Color color)
    {
        var ribbon = Get<Image>()!;
        ribbon.Sprite = TintedSprite;
        ribbon.Color = color;
        stitches.Visible = true;
        titleText.Outline = OutlineOn(color);
    }
}
