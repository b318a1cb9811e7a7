namespace Game;

/// <summary>The clouds over a country; they drift, and leave when it opens.</summary>
public sealed class CourseMapCloudPerformer : Component
{
    public enum HiddenAnimationDirectionType { Left, Right }

    const float Drift = 25;
    const float Leave = 400;
    const float Seconds = 4;

    [Wired] Node cloudGroup = null!;

    Tween? drift;

    [Setting] public HiddenAnimationDirectionType HiddenAnimationDirection { get; set; }

    public void Initialize(bool isVisible)
    {
        cloudGroup.Visible = isVisible;
        if (isVisible) PlayCloudAnimation();
    }

    public void RunInvisibleAnimation()
    {
        if (!cloudGroup.Visible) return;
        drift?.Stop();
        var to = HiddenAnimationDirection == HiddenAnimationDirectionType.Left ? -Leave : Leave;
        Sequence.On(this)
            .Then(cloudGroup.MoveXTo(to, Seconds, Ease.InSine)).With(cloudGroup.FadeTo(0, Seconds))
            .Done(() => cloudGroup.Visible = false);
    }

    void PlayCloudAnimation()
    {
        var first = Util.random(1f, 9f);
        drift = Sequence.On(this)
            .Then(cloudGroup.MoveXTo(-Drift, first, Ease.InOutSine)).With(cloudGroup.ScaleXTo(1.2f, first, Ease.InOutSine))
            .Done(() => drift = Sequence.On(this)
                .Then(cloudGroup.MoveXTo(Drift, Seconds, Ease.InOutSine)).With(cloudGroup.ScaleXTo(1, Seconds, Ease.InOutSine))
                .LoopBack());
    }
}
