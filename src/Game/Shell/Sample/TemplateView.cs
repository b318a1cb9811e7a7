namespace Game;

/// <summary>The screen's widgets: clicks go out as streams, values come in.</summary>
public sealed class TemplateView : Component
{
    [Wired] Image image = null!;
    [Wired] Button colorButton = null!;
    [Wired] Button dialogButton = null!;
    [Wired] Button titleButton = null!;

    public Observable<Unit> ColorButton => colorButton.Clicked;
    public Observable<Unit> DialogButton => dialogButton.Clicked;
    public Observable<Unit> TitleButton => titleButton.Clicked;

    public void ChangeColor(Color color) => image.Color = color;
}
