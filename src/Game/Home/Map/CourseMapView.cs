namespace Game;

/// <summary>One page of the map.</summary>
public sealed class CourseMapView : Component
{
    [Wired] Image mapImage = null!;
    [Wired] Node iconParent = null!;
    [Wired] Node cloudParent = null!;

    public Node IconParent => iconParent;
    public Node CloudParent => cloudParent;

    public void SetMap(Sprite? map) => mapImage.Sprite = map;
}
