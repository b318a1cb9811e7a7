namespace Game;

/// <summary>The balloon that floats over the map while an event runs, and leads there. Of several it takes the latest.</summary>
public sealed class CourseMapEventIconPerformer : Component
{
    const float Bob = 10, BobSeconds = 2.8f, BreathSeconds = 1.5f, ClickSeconds = 0.7f;

    [Wired] CustomButton button = null!;
    [Wired] Node balloonGroup = null!;
    [Wired] Node eventText = null!;

    Tween[] loops = [];
    int eventId;

    protected override void OnCreate()
    {
        eventId = DatabaseManager.Instance.EventMasterTable.GetEventMastersToEndPeriod().Select(row => row.EventId).DefaultIfEmpty().Max();
        Node.Visible = eventId > 0;
        balloonGroup.Position = new(0, -Bob);
        loops =
        [
            balloonGroup.MoveYTo(Bob, BobSeconds, Ease.InOutSine).LoopBack(),
            eventText.ScaleTo(1.15f, BreathSeconds, Ease.InOutSine).LoopBack(),
        ];
        button.OnClick(Open);
    }

    /// <summary>The balloon swells while the screen changes.</summary>
    Task Open()
    {
        foreach (var loop in loops) loop.Stop();
        balloonGroup.ScaleTo(1.2f, ClickSeconds, Ease.OutBack);
        eventText.ScaleTo(1.3f, ClickSeconds, Ease.OutBack);
        return SceneCustomBase.Go(SceneName.EVENT_TOP, new EventTopSceneData(eventId));
    }
}
