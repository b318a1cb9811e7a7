namespace Game;

/// <summary>A used booster bursts out of its basket, and its count goes down by one. It is gone when the booster acts, so that one sees where.</summary>
public sealed class ItemEffectPerformer : Component
{
    [Wired] Node filter = null!;
    [Wired] Node ring = null!;
    [Wired] Node rays = null!;
    [Wired] Image itemImage = null!;
    [Wired] Text countText = null!;
    [Wired] Particles sparks = null!;

    Sequence? sequence;

    public void Run(Sprite? item, int presentCount, int nextCount)
    {
        sequence?.Stop();
        var icon = itemImage.Node;
        Node.Visible = true;
        Node.Alpha = 1;
        itemImage.Sprite = item;
        countText.Value = $"×{presentCount}";
        filter.Alpha = 0;
        ring.Scale = rays.Scale = icon.Scale = countText.Node.Scale = default;
        ring.Alpha = 1;
        rays.Rotation = 0;
        sparks.Play();
        sequence = Sequence.On(this)
            .At(0, filter.FadeTo(1, 0.15f)).At(0, rays.ScaleTo(1, 0.25f, Ease.OutBack)).At(0, rays.TurnBy(90, 1.2f, Ease.Linear))
            .At(0.05f, icon.ScaleTo(1, 0.28f, Ease.OutBack))
            .At(0.1f, ring.ScaleTo(2, 0.5f)).At(0.1f, ring.FadeTo(0, 0.5f))
            .At(0.15f, countText.ScaleTo(1, 0.2f, Ease.OutBack))
            .At(0.38f, () => countText.Value = $"×{nextCount}").At(0.38f, countText.ScaleTo(1.35f, 0.08f)).At(0.46f, countText.ScaleTo(1, 0.12f))
            .At(0.5f, filter.FadeTo(0, 0.16f)).At(0.5f, rays.ScaleTo(0, 0.2f, Ease.InQuad))
            .At(0.62f, icon.ScaleTo(0.5f, 0.18f)).At(0.62f, Node.FadeTo(0, 0.18f));
        sequence.Done(() => Node.Visible = false);
    }

    protected override void OnCreate() => Node.Visible = false;
}
