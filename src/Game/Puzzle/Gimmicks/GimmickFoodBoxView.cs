namespace Puzzles;

/// <summary>The food box: what it waits for, its deliveries, and the pairs that found no room.</summary>
public sealed class GimmickFoodBoxView : Component
{
    [Wired] Image tileImage = null!;
    [Wired] Text addCountText = null!;
    [Wired] Text stockCountText = null!;
    [Wired] Node stock = null!;
    [Wired] Node box = null!;

    public void SetImage(Sprite? sprite) => tileImage.Sprite = sprite;

    public void SetCounts(int deliveries, int stockPairs)
    {
        addCountText.Value = $"{deliveries}";
        stockCountText.Value = $"+{stockPairs}";
        stock.Visible = stockPairs > 0;
    }

    /// <summary>The lid jumps, and the new tiles come.</summary>
    public void Open() => Sequence.On(this)
        .Then(box.ScaleTo(new Vector2(1.15f, 0.8f), 0.1f)).Then(box.ScaleTo(new Vector2(0.9f, 1.2f), 0.12f)).Then(box.ScaleTo(1, 0.25f, Ease.OutBack));
}
