using App;
using Database;

namespace StageSelect;

/// <summary>The buttons over the map.</summary>
public sealed class CourseMapUiView : Component
{
    [Wired] Node restaurantMapName = null!;
    [Wired] Node courseSelectName = null!;
    [Wired] CustomButton mapBackButton = null!;
    [Wired] CustomButton mapNextButton = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton backButton = null!;
    [Wired] CustomButton eventButton = null!;
    [Wired] Node mapPointContent = null!;
    [Wired] Image[] mapPoints = null!;

    public event Action? MapBackButtonEvent;
    public event Action? MapNextButtonEvent;
    public event Action? BackButtonEvent;
    public event Action? HomeButtonEvent;
    public event Action? EventButtonEvent;

    [Setting] public Sprite? MapPointOn { get; set; }
    [Setting] public Sprite? MapPointOff { get; set; }

    public void Initialize(CourseMapMain.MapType mapType)
    {
        var isCourseSelect = mapType == CourseMapMain.MapType.CourseSelect;
        restaurantMapName.Visible = !isCourseSelect;
        courseSelectName.Visible = isCourseSelect;
        backButton.Node.Visible = isCourseSelect;
        eventButton.Node.Visible = DatabaseManager.Instance.EventMasterTable.GetEventMastersToEndPeriod().Count > 0;

        mapBackButton.OnClick(() => MapBackButtonEvent?.Invoke());
        mapNextButton.OnClick(() => MapNextButtonEvent?.Invoke());
        backButton.OnClick(() => BackButtonEvent?.Invoke());
        homeButton.OnClick(() => HomeButtonEvent?.Invoke());
        eventButton.OnClick(() => EventButtonEvent?.Invoke());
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
