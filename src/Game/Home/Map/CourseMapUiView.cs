namespace Game;

/// <summary>The buttons over the map.</summary>
public sealed class CourseMapUiView : Component
{
    [Wired] Node restaurantMapName = null!;
    [Wired] Node courseSelectName = null!;
    [Wired] CustomButton mapBackButton = null!;
    [Wired] CustomButton mapNextButton = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton backButton = null!;
    [Wired] CourseMapEventIconPerformer eventButton = null!;
    [Wired] Node mapPointContent = null!;
    [Wired] Image[] mapPoints = null!;

    int eventId;

    public event Action? MapBackButtonEvent;
    public event Action? MapNextButtonEvent;
    public event Action? BackButtonEvent;
    public event Action? HomeButtonEvent;

    /// <summary>Of several running events the balloon leads to the latest.</summary>
    public Observable<int> EventChosen => field ??= eventButton.OnClickSubject.Select(_ => eventId);

    [Setting] public Sprite? MapPointOn { get; set; }
    [Setting] public Sprite? MapPointOff { get; set; }

    public void Initialize(CourseMapMain.MapType mapType)
    {
        var isCourseSelect = mapType == CourseMapMain.MapType.CourseSelect;
        restaurantMapName.Visible = !isCourseSelect;
        courseSelectName.Visible = isCourseSelect;
        backButton.Node.Visible = isCourseSelect;
        eventId = DatabaseManager.Instance.EventMasterTable.GetEventMastersToEndPeriod().Select(row => row.EventId).DefaultIfEmpty().Max();
        eventButton.Node.Visible = eventId > 0;

        mapBackButton.OnClick(() => MapBackButtonEvent?.Invoke());
        mapNextButton.OnClick(() => MapNextButtonEvent?.Invoke());
        backButton.OnClick(() => BackButtonEvent?.Invoke());
        homeButton.OnClick(() => HomeButtonEvent?.Invoke());
    }

    public void SetMapUiActive(bool isActive) => Node.Visible = isActive;

    /// <summary>A single page needs neither dots nor arrows.</summary>
    public void SetMapPoint(int mapCount)
    {
        mapPointContent.Visible = mapBackButton.Node.Visible = mapNextButton.Node.Visible = mapCount > 1;
        for (var i = 0; i < mapPoints.Length; i++) mapPoints[i].Node.Visible = i < mapCount;
    }

    public void MapPointIndex(int index)
    {
        for (var i = 0; i < mapPoints.Length; i++) mapPoints[i].Sprite = i == index ? MapPointOn : MapPointOff;
    }
}
