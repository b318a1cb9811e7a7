/*
 * Draws one easing as a row of dots and lets a mover rise by it in a loop. Both use the height of
 * the curve node, so the mover's height matches the curve.
 */
namespace Gallery;

/// <summary>One easing: its curve as dots, and a dot that moves by it.</summary>
public sealed class EaseCell : Component
{
    const int Dots = 18;
    static readonly Color CurveColor = Color.Parse("#C98F5A");

    [Wired] Node curve = null!;
    [Wired] Node mover = null!;
    [Wired] Text nameText = null!;

    public void Show(string name, Ease ease)
    {
        nameText.Value = name;
        var (size, sprite) = (curve.Size, Resources.Get<Sprite>("ui/dot"));
        // These heights are reckoned from the curve's own position, so mover must lie in the same
        // parent space.
        float low = curve.Position.Y - size.Y / 2, high = low + size.Y;
        for (var i = 0; i <= Dots; i++)
        {
            var share = (float)i / Dots;
            // Dots are placed from the middle of the curve: share 0.5 has x 0, and an eased value
            // of 0 lies at the bottom, 1 at the top. Values beyond 1 rise above the box.
            var dot = new Node("dot", curve) { Size = new(7), Position = new(size.X * (share - 0.5f), size.Y * (ease.At(share) - 0.5f)) };
            var image = dot.Add<Image>();
            (image.Sprite, image.Color) = (sprite, CurveColor);
        }
        mover.Position = new(mover.Position.X, low);
        // The last move ends at low, where the first began, so the loop closes without a leap.
        Sequence.On(this).Then(mover.MoveYTo(high, 1.2f, ease)).Wait(0.5f).Then(mover.MoveYTo(low, 0.3f)).Wait(0.3f).Loop();
    }
}
