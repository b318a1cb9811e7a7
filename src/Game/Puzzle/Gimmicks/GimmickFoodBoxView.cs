namespace Game;

/// <summary>The food box: what it waits for, its deliveries, and the pairs that found no room.</summary>
public sealed class GimmickFoodBoxView : Component
{
    const float Meeting = 0.3f, Flight = 0.4f;

    /// <summary>Collected food is in the box after so long.</summary>
    public const float Collection = Meeting + Flight;

    [Wired] Image tileImage = null!;
    [Wired] Text addCountText = null!;
    [Wired] Text stockCountText = null!;
    [Wired] Node stock = null!;
    [Wired] Node box = null!;
    [Wired] Node[] blocks = [];
    [Wired] Image food = null!;

    protected override void OnCreate() => food.Node.Visible = false;

    /// <summary>Stands on the counter, on the side that partner or car leave free.</summary>
    public void Stand(bool isQueue) => Node.Position = isQueue ? new(-290, -255) : new(292, -292);

    public void SetImage(Sprite? sprite) => tileImage.Sprite = sprite;

    /// <summary>As long as something is to come, tiles look out of the box: the more, the fuller it is.</summary>
    public void SetCounts(int deliveries, int stockPairs)
    {
        addCountText.Value = $"{deliveries}";
        stockCountText.Value = $"+{stockPairs}";
        stock.Visible = stockPairs > 0;
        for (var i = 0; i < blocks.Length; i++) blocks[i].Visible = i < deliveries + stockPairs;
    }

    /// <summary>Food that it waited for flies in, as soon as its pair has met.</summary>
    public void Collect(Vector2 worldPlace)
    {
        food.Sprite = tileImage.Sprite;
        food.Node.WorldPosition = worldPlace;
        food.Node.Scale = new(1.2f);
        Sequence.On(this)
            .At(Meeting, () => food.Node.Visible = true)
            .At(Meeting, food.JumpTo(new(0, 40), 220, 1, Flight, Ease.InOutSine)).At(Meeting, food.ScaleTo(0.5f, Flight, Ease.InQuad))
            .At(Collection, () => food.Node.Visible = false)
            .At(Collection, box.ScaleTo(new Vector2(1.14f, 0.82f), 0.1f));
    }

    /// <summary>It springs up, and the new tiles come out.</summary>
    public void Open() => Sequence.On(this)
        .Then(box.ScaleTo(new Vector2(0.9f, 1.2f), 0.12f)).Then(box.ScaleTo(1, 0.25f, Ease.OutBack));
}
