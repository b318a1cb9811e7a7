namespace Data;

/// <summary>The four facings on the floor; each is a step along one axis of the grid.</summary>
public enum Direction
{
    None = 0,

    /// <summary>Towards smaller x: to the viewer, left on the screen.</summary>
    SW = 1,

    /// <summary>Towards larger y: away from the viewer, left on the screen.</summary>
    NW = 2,

    /// <summary>Towards larger x: away from the viewer, right on the screen.</summary>
    NE = 3,

    /// <summary>Towards smaller y: to the viewer, right on the screen.</summary>
    SE = 4,
}
