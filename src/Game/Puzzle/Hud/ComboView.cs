/*
 * Draws the combo as digit sprites and replays the pop on each call of ComboCount, while SetTime
 * fills the time gauge on its own.
 */
namespace Game;

/// <summary>The combo in big digits that pop with each pair, grow warmer, and soon sparkle.</summary>
public sealed class ComboView : Component
{
    const int Most = 999, Warmest = 20, SparklesFrom = 5;

    [Wired] Node comboObject = null!;
    [Wired] Image[] comboCountImage = null!;
    [Wired] Image comboTime = null!;
    [Wired] Node[] sparks = null!;
    [Setting] public Sprite[] ComboCountSprite { get; set; } = [];

    static readonly Color Cool = new(1, 1, 1), Warm = new(1.12f, 0.72f, 0.62f);

    public void ComboCount(int count)
    {
        var shown = Math.Min(count, Most);
        comboObject.Visible = shown > 0;
        if (shown == 0) return;
        // Runs 100, 10, 1, so the images must be ordered from hundreds to ones and number at most
        // three; a fourth would divide by zero. A count of 47 hides the first image and picks
        // sprites 4 and 7.
        var divisor = 100;
        foreach (var image in comboCountImage)
        {
            image.Node.Visible = shown >= divisor || divisor == 1;
            image.Sprite = ComboCountSprite[shown / divisor % 10];
            image.Tint = Color.Lerp(Cool, Warm, Math.Min(1, shown / (float)Warmest));
            divisor /= 10;
        }
        foreach (var spark in sparks)
        {
            spark.Visible = shown >= SparklesFrom;
            spark.Scale = new(0.3f);
            spark.ScaleTo(1, 0.4f, Ease.OutBack);
        }
        // Starts at 1.34 for a combo of 1 and stops growing at 1.52 from 10 on.
        comboObject.Scale = new(1.32f + 0.02f * Math.Min(10, shown));
        comboObject.ScaleTo(1, 0.26f, Ease.OutBack);
    }

    /// <summary>How much time is left to go on with the combo.</summary>
    public void SetTime(float share) => comboTime.Fill = new(FillDirection.Right, share);
}
