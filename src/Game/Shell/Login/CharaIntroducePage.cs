namespace Game;

/// <summary>One page of the slideshow: a character on its person's colour.</summary>
public sealed class CharaIntroducePage : Component
{
    static readonly Color Shade = Color.Parse("#3A1E3C");

    [Wired] Panel ground = null!;
    [Wired] Text captionText = null!;
    [Wired] Image figureImage = null!;
    [Wired] DialogTitle ribbon = null!;
    [Wired] Text sentenceText = null!;

    public void Show(CharaIntroduction introduction)
    {
        var color = Util.GetColor(introduction.Color);
        ground.Color = color;
        captionText.Outline = new(Color.Lerp(color, Shade, 0.35f), 4);
        ribbon.SetTitleBgColor(Util.GetColor(introduction.RibbonColor));
        ribbon.SetTitleText(introduction.Name);
        figureImage.Sprite = introduction.Figure;
        sentenceText.Value = introduction.Sentence;
    }
}
