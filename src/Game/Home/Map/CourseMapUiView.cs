namespace Game;

/// <summary>The name and the page marks over the map.</summary>
public sealed class CourseMapUiView : Component
{
    [Wired] Node restaurantMapName = null!;
    [Wired] Node courseSelectName = null!;
    [Wired] CustomButton mapBackButton = null!;
    [Wired] CustomButton mapNextButton = null!;
    [Wired] CustomButton backButton = null!;
    [Wired] Node mapPointContent = null!;
    [Wired] Image[] mapPoints = null!;

    [Setting] public Sprite? MapPointOn { get; set; }
    [Setting] public Sprite? MapPointOff { get; set; }

    /// <summary>A single page needs neither dots nor arrows.</summary>
    public void Initialize(CourseMapMain.MapType mapType, int mapCount)
    {
        restaurantMapName.Visible = mapType == CourseMapMain.MapType.RestaurantSelect;
        courseSelectName.Visible = backButton.Node.Visible = mapType == CourseMapMain.MapType.CourseSelect;
        mapPointContent.Visible = mapBackButton.Node.Visible = mapNextButton.Node.Visible = mapCount > 1;
        for (var i = 0; i < mapPoints.Length; i++) mapPoints[i].Node.Visible = i < mapCount;
    }

    public void ShowPage(int index)
    {
        for (var i = 0; i < mapPoints.Length; i++) mapPoints[i].Sprite = i == index ? MapPointOn : MapPointOff;
    }
}
