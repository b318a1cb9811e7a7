namespace Game;

/// <summary>The hearts, with the time until the next one.</summary>
public sealed class FrameHeart : Component
{
    static readonly Color Usual = Color.White;
    static readonly Color Over = Color.Parse("#FFF0A0");

    [Wired] Text heartText = null!;
    [Wired] Text heartMaxText = null!;
    [Wired] Text timerText = null!;
    [Wired] CustomButton plusButton = null!;

    public CustomButton PlusButton => plusButton;

    public void SetHeart(int hearts, int max)
    {
        heartText.Value = $"{hearts}";
        heartText.Color = hearts >= max ? Over : Usual;
        heartMaxText.Value = $"/{max}";
        timerText.Node.Visible = hearts < max;
        heartMaxText.Node.Visible = hearts >= max;
    }

    public void UpdateTimer(string time) => timerText.Value = time;
}
