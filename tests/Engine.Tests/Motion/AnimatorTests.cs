/*
 * Plays a small plan of three clips on a node tree and checks tracks, events and transitions frame
 * by frame. The animator sits on "inner", moves the child "star" by name, and its events reach
 * methods of the Ear on the parent node "stage". From "in" the plan goes on to "idle" at the
 * clip's end, from "idle" back to "in" when mood is above 2, and from any clip to "out" on the
 * trigger "End".
 */
namespace Engine.Tests;

public sealed class AnimatorTests : LoopTest
{
    sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];
        /// <summary>
        /// Called by the event of the same name in the plan, not from code here, so renaming it
        /// alone breaks the link.
        /// </summary>
        void Bang() => Heard.Add("bang");
        void Tick() => Heard.Add("tick");
    }

    readonly Node star;
    readonly Animator animator;
    readonly Ear ear;

    public AnimatorTests()
    {
        var stage = new Node("stage");
        ear = stage.Add<Ear>();
        var inner = new Node("inner", stage);
        star = new("star", inner);
        animator = inner.Add<Animator>();
        animator.Plan = new(
            [
                new("in", 1, Loop: false)
                {
                    Tracks = [new("star", TrackKind.X, [new(0, new(0), Ease.Linear), new(1, new(10), Ease.Linear)])],
                    Events = [new(0.25f, "Bang")],
                },
                new("idle", 0.5f, Loop: true)
                {
                    Tracks = [new("star", TrackKind.Visible, [new(0, new(1), default), new(0.25f, new(0), default)])],
                    Events = [new(0, "Tick")],
                },
                new("out", 0.1f, Loop: false),
            ],
            [("mood", ParameterKind.Int)],
            [new("in", "idle", null), new(null, "out", "End"), new("idle", "in", "mood") { Above = 2 }]);
    }

    [Fact]
    public void An_event_that_a_long_frame_jumps_over_comes_once()
    {
        Time.Scale = 8;
        animator.Play("in");
        // Each frame now lasts 0.8 s of clip time: the first jumps from 0 over the event at 0.25,
        // the second runs beyond the end at 1.
        Run(0.2f);
        Assert.Equal((10f, "bang"), (star.Position.X, string.Join(' ', ear.Heard)));

        ear.Heard.Clear();
        Time.Scale = 1;
        Run(0.1f);
        Assert.Equal("idle", animator.Playing);
        Run(1.1f);
        // The event at 0 sounds at the start and again at each turn of the 0.5 s loop: at 0, 0.5
        // and 1 s.
        Assert.Equal(["tick", "tick", "tick"], ear.Heard);
    }

    [Fact]
    public void Triggers_and_parameters_lead_to_other_clips()
    {
        var motion = animator.Play("in");
        animator.Set("mood", 3);
        Run(0.5f);
        // Mood is already above 2, but that transition starts from "idle" only, so "in" plays on.
        Assert.Equal("in", animator.Playing);
        animator.Play("idle");
        Assert.False(motion.IsRunning);
        Run(0.1f);
        Assert.Equal("in", animator.Playing);
        animator.Trigger("End");
        Run(0.3f);
        // No transition leaves "out" without a trigger, so it stays the playing clip after its 0.1
        // s and reports itself finished.
        Assert.Equal(("out", true, 0.1f), (animator.Playing, animator.IsFinished, animator.Length));
    }

    [Fact]
    public void Switched_off_it_holds_and_hidden_it_begins_anew()
    {
        animator.Play("in");
        Run(0.6f);
        animator.Enabled = false;
        Run(0.5f);
        // At 10 units a second 0.6 s gives 6. The 0.5 s switched off are not made up for, so 0.1 s
        // more gives 7.
        Assert.Equal(6, star.Position.X, 0.01f);
        animator.Enabled = true;
        Run(0.1f);
        Assert.Equal(7, star.Position.X, 0.01f);

        animator.Trigger("End");
        animator.Node.Visible = false;
        Run(0.5f);
        Assert.Null(animator.Playing);
        animator.Node.Visible = true;
        Assert.Equal(("in", 0f), (animator.Playing, star.Position.X));
        Run(0.2f);
        // The trigger set before hiding is forgotten; had it survived, "out" would be playing by
        // now.
        Assert.Equal("in", animator.Playing);
    }
}
