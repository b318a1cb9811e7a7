namespace Game;

/// <summary>With what the course map is opened.</summary>
public sealed record CourseMapData(CourseMapMain.MapType MapType);
