namespace Performances;

/// <summary>The clouds over a country; they drift, and leave when it opens.</summary>
public sealed class CourseMapCloudPerformer : Component
{
    public enum HiddenAnimationDirectionType { Left, Right }

    const float DRIFT = 25;
    const float LEAVE = 400;
    const float SECONDS = 4;

    [Wired] Node cloudGroup = null!;

    readonly Subject<Unit> onCompleteSubject = new();
    Tween? drift;

    [Setting] public HiddenAnimationDirectionType HiddenAnimationDirection { get; set; }

    /// <summary>The clouds have left.</summary>
    public Observable<Unit> OnCompleteAsObservable => onCompleteSubject;

    public void Initialize(bool isVisible)
    {
        cloudGroup.Visible = isVisible;
        if (isVisible) PlayCloudAnimaiton();
    }

    public void RunInvisibleAnimaiton()
    {
        if (!cloudGroup.Visible) return;
        drift?.Stop();
        var to = HiddenAnimationDirection == HiddenAnimationDirectionType.Left ? -LEAVE : LEAVE;
        Sequence.On(this)
            .Then(cloudGroup.MoveXTo(to, SECONDS, Ease.InSine)).With(cloudGroup.FadeTo(0, SECONDS))
            .Done(() =>
            {
                onCompleteSubject.OnNext(Unit.Default);
                cloudGroup.Visible = false;
            });
    }

    void PlayCloudAnimaiton()
    {
        var first = Utility.Util.random(1f, 9f);
        drift = Sequence.On(this)
            .Then(cloudGroup.MoveXTo(-DRIFT, first, Ease.InOutSine)).With(cloudGroup.ScaleXTo(1.2f, first, Ease.InOutSine))
            .Done(() => drift = Sequence.On(this)
                .Then(cloudGroup.MoveXTo(DRIFT, SECONDS, Ease.InOutSine)).With(cloudGroup.ScaleXTo(1, SECONDS, Ease.InOutSine))
                .LoopBack());
    }
}
