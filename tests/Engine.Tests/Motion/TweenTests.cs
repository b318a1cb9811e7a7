/*
 * Checks tweens and sequences by their values and by the order of their callbacks, in frames of
 * 0.1 s. Loop.Tweens advances what is running, and a count of 0 there shows that nothing ended is
 * kept. The tests share one node, "ball", and the list heard, into which the callbacks write.
 * Time.Scale stretches a frame where several steps must fall into one. Easings and curves are
 * checked as plain functions, without the loop.
 */
namespace Engine.Tests;

public sealed class TweenTests : LoopTest
{
    readonly Node node;
    readonly List<string> heard = [];

    public TweenTests() => node = new("ball");

    [Fact]
    public void A_tween_stands_at_its_start_until_the_next_frame_and_a_wait_as_long_finds_it_at_its_end()
    {
        float value = -1, seen = -1;
        _ = Watch();
        async Task Watch()
        {
            // Belongs to no component, so nothing ends these waits early.
            var wait = new Waits(default);
            await wait.Frame();
            Tween.Value(10, 20, 0.4f, v => value = v, Ease.Linear);
            await wait.Seconds(0.4f);
            seen = value;
        }
        // This frame only ends the wait and starts the tween, which shows its start value 10. The
        // four frames that follow carry it to 20.
        Run(0.1f);
        Assert.Equal(10, value);
        Run(0.2f);
        Assert.Equal(15, value, 0.001f);
        Run(0.2f);
        // Both the tween and the wait end in the fifth frame. That seen is 20 shows that tweens
        // advance before waits go on.
        Assert.Equal((20f, 20f), (value, seen));
    }

    [Fact]
    public void Steps_read_their_start_when_they_start()
    {
        // The timeline is: move until 0.2 s, pause until 0.3 s, jump to (50, 5), then move by 10
        // until 0.5 s. The last move must read its start after the jump, or it would set out from
        // where the node stood when the sequence was built.
        Sequence.On(node)
            .Then(node.MoveTo(10, 0, 0.2f, Ease.Linear)).With(node.TurnTo(-90, 0.1f))
            .Wait(0.1f)
            .Do(() => node.Position = new(50, 5))
            .Then(node.MoveBy(new(10, 0), 0.2f, Ease.Linear));
        Run(0.2f);
        Assert.Equal((new Vector2(10, 0), -90f), (node.Position, node.Rotation));
        // Ends at 0.4 s, halfway through the last move, hence 50 + 5.
        Run(0.2f);
        Assert.Equal(new(55, 5), node.Position);
        Run(0.1f);
        Assert.Equal(new(60, 5), node.Position);
    }

    [Fact]
    public void A_long_frame_keeps_the_order_of_steps_and_callbacks()
    {
        // Makes each frame last 1 s, more than the whole sequence of 0.4 s. The steps must still
        // run in the order of their times, with "at" at 0.3 s falling inside the second move.
        Time.Scale = 10;
        Sequence.On(node)
            .Do(() => heard.Add("first"))
            .Then(node.MoveXTo(1, 0.2f).Started(() => heard.Add("start")).Done(() => heard.Add("end")))
            .Do(() => heard.Add("between"))
            .Then(node.MoveXTo(2, 0.2f))
            .At(0.3f, () => heard.Add("at"))
            .Done(() => heard.Add("done")).Ended(() => heard.Add("ended"));
        Run(0.2f);
        Assert.Equal(["first", "start", "end", "between", "at", "done", "ended"], heard);
        Assert.Equal(2, node.Position.X);
        Assert.Equal(0, Loop.Tweens.Count);
    }

    [Fact]
    public void Stopped_it_reports_its_end_only_and_finished_it_runs_through()
    {
        var stopped = node.MoveXTo(10, 1, Ease.Linear).Done(() => heard.Add("done")).Ended(() => heard.Add("ended"));
        Run(0.5f);
        stopped.Stop();
        // Has no effect after Stop: the node stays at 5 and "done" is not heard.
        stopped.Finish();
        Assert.Equal((5f, "ended"), (node.Position.X, string.Join(' ', heard)));

        var finished = Sequence.On(node).Then(node.MoveXTo(7, 1)).Do(() => heard.Add("last")).Done(() => heard.Add("done"));
        // Comes before any frame has run, so Finish itself has to carry out each step, callbacks
        // included, before it returns.
        finished.Finish();
        Assert.Equal((7f, "ended last done", false), (node.Position.X, string.Join(' ', heard), finished.IsRunning));
    }

    [Fact]
    public void What_is_destroyed_ends_without_a_word()
    {
        var other = new Node("other");
        node.MoveXTo(10, 0.2f).Ended(() => heard.Add("tween"));
        Sequence.On(node).Wait(0.2f).Do(() => heard.Add("owner")).Ended(() => heard.Add("sequence"));
        // The owner is "other", which the next sequence destroys, so this one ends with its owner
        // as well as losing the node it moves.
        Sequence.On(other).Then(node.MoveXTo(10, 0.2f)).Do(() => heard.Add("skipped step"));
        // The owner is destroyed from within its own step, and the step after it must not run any
        // more.
        Sequence.On(other).Do(other.Destroy).Do(() => heard.Add("after its own end"));
        Run(0.1f);
        node.Destroy();
        Run(0.5f);
        Assert.Empty(heard);
        Assert.Equal(0, Loop.Tweens.Count);

        var third = new Node("third");
        Sequence.On(third).Then(new Node("gone").MoveXTo(10, 0.2f)).Do(() => heard.Add("went on"));
        // Nodes made without a parent share one, through which "gone" is found. Here only the
        // target of a step is destroyed and the owner lives, so the step is dropped and the
        // sequence goes on.
        third.Parent!.Find("gone")!.Destroy();
        Run(0.5f);
        Assert.Equal(["went on"], heard);
    }

    [Fact]
    public void The_newer_of_two_owns_its_property_for_good()
    {
        node.MoveTo(100, 100, 1, Ease.Linear).Done(() => heard.Add("older"));
        Run(0.3f);
        node.MoveXTo(0, 0.2f);
        Run(0.9f);
        // The newer move takes over X only. The older one keeps Y up to 100 and still reports its
        // end, but does not take X back after the newer has ended at 0.5 s.
        Assert.Equal(new(0, 100), node.Position);
        Assert.Equal(["older"], heard);
    }

    [Fact]
    public void A_shake_within_another_comes_to_rest_where_the_first_began()
    {
        (node.Position, node.Rotation) = (new(3, 4), 30);
        node.ShakeTurn(20, 3, 1);
        node.ShakePlace(5, 3, 1);
        Run(0.4f);
        // Makes sure that the second shake really begins off the resting place. Otherwise the
        // final check would pass even if it took its own start for the place of rest.
        Assert.NotInRange(node.Rotation, 29, 31);
        node.ShakeTurn(20, 3, 1);
        node.ShakePlace(5, 3, 1);
        Run(1.2f);
        Assert.Equal((new Vector2(3, 4), 30f), (node.Position, node.Rotation));
    }

    [Fact]
    public void Loops_begin_where_they_began_and_loops_back_return()
    {
        var places = new List<float>();
        Sequence.On(node).Then(node.MoveXTo(2, 0.2f, Ease.Linear)).Then(node.MoveBy(new(2, 0), 0.2f, Ease.Linear)).Loop(2);
        for (var i = 0; i < 8; i++)
        {
            Run(0.1f);
            places.Add(MathF.Round(node.Position.X, 3));
        }
        // The fourth value is 0 and not 4: where a round ends and another follows, the frame shows
        // the start of the next. The end value appears only after the last round.
        Assert.Equal([1, 2, 3, 0, 1, 2, 3, 4], places);

        places.Clear();
        Sequence.On(node).Then(node.MoveXTo(0, 0.1f)).Then(node.MoveXTo(9, 0.1f, Ease.Linear)).LoopBack(1).Done(() => heard.Add("back"));
        for (var i = 0; i < 4; i++)
        {
            Run(0.1f);
            places.Add(MathF.Round(node.Position.X, 3));
        }
        // Starts from 4, where the loops before left the node, goes to 0 and 9, then runs the same
        // way backwards to 0 and 4.
        Assert.Equal([0, 9, 0, 4], places);
        Assert.Equal(["back"], heard);
    }

    [Theory]
    [InlineData(350, 10, 370), InlineData(0, 270, -90), InlineData(-170, 170, -190)]
    public void Turns_take_the_short_way(float from, float to, float end)
    {
        node.Rotation = from;
        node.TurnTo(to, 0.1f);
        Run(0.3f);
        Assert.Equal(end, node.Rotation, 0.01f);
    }

    [Fact]
    public void Every_easing_begins_at_0_and_ends_at_1()
    {
        foreach (var easing in Enum.GetValues<Easing>())
        {
            var ease = new Ease(easing);
            Assert.Equal((easing, 0f, 1f), (easing, MathF.Round(ease.At(0), 5), MathF.Round(ease.At(1), 5)));
            // Easings whose name ends in "Back" are let off, since they may leave the range from 0
            // to 1 on their way.
            Assert.True(easing.ToString().EndsWith("Back", StringComparison.Ordinal) || ease.At(0.3f) is > 0 and < 1);
        }
    }

    [Fact]
    public void A_curve_passes_its_keys_and_does_not_swing_beyond_them()
    {
        var curve = new Curve([new(0, 0), new(0.4f, 1.3f), new(1, 1)]);
        // Time 2 lies behind the last key and gives that key's value.
        Assert.Equal((0f, 1.3f, 1f), (curve.At(0), curve.At(0.4f), curve.At(2)));
        // The highest key is 1.3, so a smooth curve that overshoots it between the keys fails
        // here; the extra 0.00001 allows for rounding.
        for (float t = 0; t < 1; t += 0.01f) Assert.InRange(curve.At(t), 0, 1.30001f);
    }

    [Fact]
    public void Whatever_fails_is_logged_and_leaves_the_others_running()
    {
        var (after, errors) = (0, new List<string>());
        Log.Written += Hear;
        Tween.Value(0, 1, 0.2f, _ => throw new InvalidOperationException("at once"));
        // Survives its start value 0 and fails on the first later one, while the tween above fails
        // on its very first value.
        Tween.Value(0, 1, 0.3f, share => { if (share > 0) throw new InvalidOperationException("on the way"); });
        Sequence.On(node).Wait(0.1f).Do(() => throw new InvalidOperationException("in a sequence"));
        node.MoveXTo(1, 0.2f).Started(() => throw new InvalidOperationException("when it starts")).Done(() => after++);
        Run(0.4f);
        Log.Written -= Hear;

        // A failing Started callback does not stop its own tween: the node arrives and Done is
        // called once.
        Assert.Equal((1, 1f), (after, node.Position.X));
        // Each failure is logged once, so a tween that has thrown is not tried again in later
        // frames.
        foreach (var failure in (string[])["at once", "on the way", "in a sequence", "when it starts"]) Assert.Single(errors, line => line.Contains(failure));

        void Hear(LogLevel level, string line)
        {
            if (level == LogLevel.Error) errors.Add(line);
        }
    }
}
