namespace Game;

/// <summary>The balloon that floats over the map while an event runs.</summary>
public sealed class CourseMapEventIconPerformer : Component
{
    const float Bob = 10, BobSeconds = 2.8f, BreathSeconds = 1.5f, ClickSeconds = 0.7f;

    [Wired] CustomButton button = null!;
    [Wired] Node balloonGroup = null!;
    [Wired] Node eventText = null!;

    readonly Subject<Unit> onClickSubject = new();
    Tween[] loops = [];

    public Observable<Unit> OnClickSubject => onClickSubject;

    protected override void OnCreate()
    {
        balloonGroup.Position = new(0, -Bob);
        loops =
        [
            balloonGroup.MoveYTo(Bob, BobSeconds, Ease.InOutSine).LoopBack(),
            eventText.ScaleTo(1.15f, BreathSeconds, Ease.InOutSine).LoopBack(),
        ];
        button.OnClick(PlayClickAnimation);
    }

    /// <summary>The balloon swells while the screen changes.</summary>
    void PlayClickAnimation()
    {
        foreach (var loop in loops) loop.Stop();
        balloonGroup.ScaleTo(1.2f, ClickSeconds, Ease.OutBack);
        eventText.ScaleTo(1.3f, ClickSeconds, Ease.OutBack);
        onClickSubject.OnNext(Unit.Default);
    }
}
