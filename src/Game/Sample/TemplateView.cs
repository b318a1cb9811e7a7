namespace Game;

/// <summary>What the screen shows: values come in.</summary>
public sealed class TemplateView : Component
{
    [Wired] Image image = null!;

    public void ChangeColor(Color color) => image.Color = color;
}
