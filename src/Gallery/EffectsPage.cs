/*
 * Starts the looping colour and movement effects when the page is made, and ties the two buttons
 * to the stamp's clip and the blurred backdrop. The particles play when Burst is called.
 */
namespace Gallery;

/// <summary>Colour effects, clips, particles and the blurred backdrop.</summary>
public sealed class EffectsPage : Component
{
    [Wired] Node flash = null!;
    [Wired] Image turning = null!;
    [Wired] Image shine = null!;
    [Wired] Animator stamp = null!;
    [Wired] Particles glitter = null!;
    [Wired] Button againButton = null!;
    [Wired] Button blurButton = null!;
    [Wired] Blur blur = null!;

    protected override void OnCreate()
    {
        flash.Find<Image>("picture")!.Tint = new(1.5f, 1.5f, 1.5f);
        turning.TurnBy(360, 8, Ease.Linear).Loop();
        // The sweep starts from where the node is, so it is put at the left end first.
        shine.Node.Position = new(-160, 0);
        shine.MoveXTo(160, 1.4f, Ease.InOutSine).Loop();
        againButton.Clicked.Add(() => stamp.Trigger("Again"));
        // Any factor above 0 leads to 0, so a press while the blur is still growing turns it back.
        blurButton.Clicked.Add(() => blur.FactorTo(blur.Factor > 0 ? 0 : 5, 0.3f));
    }

    void Burst() => glitter.Play();
}
