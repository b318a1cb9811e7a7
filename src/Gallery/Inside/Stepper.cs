namespace Gallery;

/// <summary>A card whose value goes up and down.</summary>
public sealed class Stepper : Component
{
    [Wired] Image? picture = null;
    [Wired] Text valueText = null!;
    [Wired] Button? lessButton = null;
    [Wired] Button? moreButton = null;

    /// <param name="step">Takes -1 or 1.</param>
    public void OnStep(Action<int> step)
    {
        lessButton!.Clicked.Add(() => step(-1));
        moreButton!.Clicked.Add(() => step(1));
    }

    public void Show(string value, Sprite? sprite = null, bool isLeast = false)
    {
        lessButton?.Node.Visible = !isLeast;
        valueText.Value = value;
        picture?.Sprite = sprite;
    }
}
