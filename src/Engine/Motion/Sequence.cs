/*
 * Plays tweens and actions along one time line. The building methods insert steps sorted by start
 * and lengthen the sequence; Write then turns its share into a time and moves all steps there,
 * forward or back. Tweens are sought to their own local time, while actions are called as the time
 * passes them going forward.
 */
namespace Engine;

/// <summary>Steps one after the other, bound to the life of their owner.</summary>
public sealed class Sequence : Tween
{
    readonly record struct Step(double Start, Tween? Tween, Action? Action);

    readonly List<Step> steps = [];
    double end;
    /// <summary>
    /// Start of the latest Then, Wait or Do, where With puts its step. At leaves it alone, though a
    /// late At moves the end and so the next Then.
    /// </summary>
    double lastStart;
    /// <summary>
    /// Time of the last Write. Negative infinity lets an action at 0 still count as ahead.
    /// </summary>
    double place = double.NegativeInfinity;

    Sequence(Node owner) : base(owner, 0, Ease.Linear) { }

    public static Sequence On(IHasNode owner) => new(owner.Node);

    /// <summary>After all steps so far.</summary>
    public Sequence Then(Tween tween) => Add(lastStart = end, tween);

    /// <summary>Beside the step before.</summary>
    public Sequence With(Tween tween) => Add(lastStart, tween);

    /// <summary>
    /// After a tween of 1 second, Wait(0.5) sets lastStart to 1 and the end to 1.5: With would
    /// begin beside the wait, Then after it.
    /// </summary>
    public Sequence Wait(float seconds) => Reach((lastStart = end) + seconds);
    public Sequence Do(Action action) => Add(lastStart = end, action);

    /// <summary>At a time of the sequence, whatever its other steps do.</summary>
    public Sequence At(float time, Tween tween) => Add(time, tween);
    public Sequence At(float time, Action action) => Add(time, action);

    /// <summary>All steps begin anew, from where they began the first time.</summary>
    private protected override void Rewind()
    {
        // Last to first, so that where steps share a property the earliest is put back last.
        for (var i = steps.Count - 1; i >= 0; i--) steps[i].Tween?.Restart();
        place = double.NegativeInfinity;
    }

    private protected override void OnLeave(bool forGood)
    {
        if (!forGood) return;
        foreach (var step in steps) step.Tween?.Abandon();
    }

    private protected override void Write(float share)
    {
        // Without an end there is no share of the way.
        var to = double.IsInfinity(Seconds) ? Elapsed : share * Seconds;
        var from = place;
        place = to;
        if (to >= from) GoForward(from, to);
        else GoBack(to);
    }

    void GoForward(double from, double to)
    {
        // The order by start lets the loop stop at the first step still ahead. IsRunning is asked
        // each time because an action may stop the sequence.
        for (var i = 0; i < steps.Count && steps[i].Start <= to + Waiting.Tolerance && IsRunning; i++)
        {
            var step = steps[i];
            if (step.Tween is not null) step.Tween.Seek(to - step.Start);
            else if (step.Start > from + Waiting.Tolerance) Call(step.Action);
        }
    }

    void GoBack(double to)
    {
        for (var i = steps.Count - 1; i >= 0 && IsRunning; i--)
        {
            // Actions are passed over going back, and are called again when the time next passes
            // them forward.
            if (steps[i] is not { Tween: { } tween, Start: var start }) continue;
            if (to > start) tween.Seek(to - start);
            else tween.Restart();
        }
    }

    Sequence Add(double start, Tween tween)
    {
        tween.BecomeStep();
        Insert(new(start, tween, null));
        return Reach(start + tween.Length);
    }

    Sequence Add(double start, Action action)
    {
        Insert(new(start, null, action));
        return Reach(start);
    }

    void Insert(Step step)
    {
        // Steps with the same start stay in the order in which they were added.
        var i = steps.Count;
        while (i > 0 && steps[i - 1].Start > step.Start) i--;
        steps.Insert(i, step);
    }

    Sequence Reach(double time)
    {
        end = Math.Max(end, time);
        Lengthen(end);
        return this;
    }
}
