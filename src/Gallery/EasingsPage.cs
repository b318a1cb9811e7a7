/*
 * Shows a cell for each named easing and one for a free curve, then starts five looping motions.
 * The motions are kept in one array, through which the three buttons pause, resume or finish them
 * together.
 */
namespace Gallery;

/// <summary>Every easing beside its curve; jumps, paths, shakes and loops that can be stopped.</summary>
public sealed class EasingsPage : Component
{
    [Wired] Node grid = null!;
    [Wired] Template<EaseCell> cell = null!;
    [Wired] Node jumper = null!;
    [Wired] Node flyer = null!;
    [Wired] Node shaker = null!;
    [Wired] Node trembler = null!;
    [Wired] Node swinger = null!;
    [Wired] Button pauseButton = null!;
    [Wired] Button resumeButton = null!;
    [Wired] Button finishButton = null!;

    protected override void OnCreate()
    {
        foreach (var easing in Enum.GetValues<Easing>()) cell.Copy(grid).Show(easing.ToString(), new(easing));
        // The points overshoot to 1.25, fall back to 0.85 and settle at 1, so the curve leaves the
        // range from 0 to 1 on its way.
        cell.Copy(grid).Show("Curve", new Curve([new(0, 0), new(0.35f, 1.25f), new(0.7f, 0.85f), new(1, 1)]));

        // Taken before any motion begins, so that the second jump leads back to the true starting
        // place.
        var start = jumper.Position;
        Tween[] motions =
        [
            Sequence.On(this).Then(jumper.JumpTo(start + new Vector2(230, 0), 70, 3, 1.5f)).Wait(0.4f).Then(jumper.JumpTo(start, 70, 3, 1.5f)).Wait(0.4f).Loop(),
            flyer.Follow([.. Around(flyer.Position, 70, 50)], 3, Ease.Linear).Loop(),
            Sequence.On(this).Then(shaker.ShakeTurn(24, 6, 1)).Wait(0.6f).Loop(),
            Sequence.On(this).Then(trembler.ShakePlace(14, 9, 0.8f)).Wait(0.8f).Loop(),
            swinger.MoveXTo(170, 1.6f, Ease.InOutSine).LoopBack(),
        ];
        pauseButton.Clicked.Add(() => Array.ForEach(motions, motion => motion.Pause()));
        resumeButton.Clicked.Add(() => Array.ForEach(motions, motion => motion.Resume()));
        finishButton.Clicked.Add(() => Array.ForEach(motions, motion => motion.Finish()));
    }

    /// <summary>Back to where the way began, which is its right end.</summary>
    static IEnumerable<Vector2> Around(Vector2 right, float width, float height)
    {
        for (var i = 1; i <= 12; i++)
        {
            // With 70 and 50, step 3 lies at (-70, 50) from the start, step 6 at (-140, 0), and
            // step 12 back at (0, 0). The start itself is not given out first, since the flyer is
            // there already.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            yield return right + new Vector2((cos - 1) * width, sin * height);
        }
    }
}
