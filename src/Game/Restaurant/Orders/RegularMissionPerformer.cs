namespace Game;

/// <summary>Lets an order's card drop into its row, slide along it and fly away.</summary>
public sealed class RegularMissionPerformer : Component
{
    const float Slant = -16;

    /// <summary>From where a card comes, seen from its place, and to where it flies.</summary>
    static readonly Vector2 Offset = new(-100, -200);

    [Wired] Node circleEffect = null!;
    [Wired] Node cookingParent = null!;

    public Sequence RunArising(Node card, Vector2 place)
    {
        card.Position = place + Offset;
        card.Rotation = Slant;
        circleEffect.Scale = Vector2.Zero;
        circleEffect.Alpha = 1;
        return Sequence.On(this)
            .Then(card.MoveTo(place, 0.4f, Ease.OutSine)).With(card.TurnTo(0, 0.4f, Ease.OutSine))
            .Wait(0.1f)
            .Do(() => circleEffect.Visible = true)
            .Then(circleEffect.ScaleTo(1, 0.4f, Ease.Linear)).With(circleEffect.FadeTo(0, 0.4f, Ease.Linear))
            .At(0.5f, cookingParent.ScaleTo(1.2f, 0.15f)).At(0.65f, cookingParent.ScaleTo(1, 0.15f))
            .Do(() => circleEffect.Visible = false);
    }

    /// <summary>Comes to a halt with a little swing.</summary>
    public Sequence RunSliding(Node card, Vector2 place) => Sequence.On(this)
        .Then(card.MoveTo(place, 0.3f, Ease.InSine)).With(card.TurnTo(1, 0.3f))
        .Then(card.TurnTo(-7, 0.1f)).Then(card.TurnTo(3, 0.08f)).Then(card.TurnTo(0, 0.06f));

    /// <summary>Flies to twice its place, and out of the screen.</summary>
    public Sequence RunLeaving(Node card) => Sequence.On(this)
        .Then(card.MoveBy(card.WorldPosition * 100 + Offset, 0.3f, Ease.InSine)).With(card.TurnTo(Slant, 0.3f, Ease.InSine));

    protected override void OnCreate() => circleEffect.Visible = false;
}
