namespace Game;

/// <summary>The medals of the current restaurant on their way to the next special order.</summary>
public sealed class FrameCoin : Component
{
    [Wired] Node coinIcon = null!;
    [Wired] Text levelText = null!;
    [Wired] Image levelImage = null!;
    [Wired] Text coinText = null!;
    [Wired] Slider coinGauge = null!;
    [Wired] CustomButton plusButton = null!;

    public CustomButton PlusButton => plusButton;

    public Node Icon => coinIcon;

    /// <summary>The filled part of the gauge.</summary>
    public Image Bar => field ??= coinGauge.Find<Image>("fill")!;

    /// <summary>The share of the way to the next special order.</summary>
    public float Gauge { get => coinGauge.Value; set => coinGauge.Value = value; }

    public void ShowGauge(bool isShown) => coinGauge.Node.Visible = isShown;

    public void SetLevelText(string text) => levelText.Value = text;

    /// <summary>The colour of the restaurant's country.</summary>
    public void SetColor(Color color) => levelImage.Color = color;

    public void SetCoinText(int coin) => coinText.Value = Math.Min(coin, RulesDefine.TOKEN_MAX_NUM).ToStringThousandSeparator();

    public void UpdateCoinGauge(int now, int next) => Gauge = now < 1 ? 0 : next == 0 ? 1 : (float)now / next;
}
