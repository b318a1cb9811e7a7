namespace Game;

/// <summary>One strip of belt under the tiles.</summary>
public sealed class GimmickBeltConveyorView : Component
{
    const float Frame = 0.25f, CanvasUnits = 100;

    [Wired] WorldImage beltConveyorFrontRenderer = null!;
    [Wired] WorldImage beltConveyorBackRenderer = null!;

    /// <summary>Lies just below the lower rim of its row, from its left end on.</summary>
    public void SetStrip(Strip strip)
    {
        var width = 0.375f * strip.Width;
        var left = TileDisplay.GetPosition(new(strip.X, strip.Y, 0));
        Node.Position = new(left.X - 0.375f + width / 2, left.Y);
        beltConveyorFrontRenderer.Node.Size = new(width, 0.56f);
        beltConveyorBackRenderer.Node.Size = new Vector2(width + Frame, 1) * CanvasUnits;
    }

    /// <summary>Squashes, shrinks and hides.</summary>
    public void PlayTween() => Sequence.On(this)
        .Then(Node.ScaleTo(new Vector2(1, 0.8f), 0.1f))
        .Then(Node.ScaleTo(1, 0.1f))
        .Then(Node.ScaleTo(0.3f, 0.4f)).With(Node.FadeTo(0, 0.4f))
        .Done(() => Node.Visible = false);
}
