namespace Engine;

/// <summary>What of the contents of a node is shown.</summary>
public enum Clipping
{
    None,
    /// <summary>What lies in its rectangle.</summary>
    Rect,
    /// <summary>What lies on its picture.</summary>
    Shape,
    /// <summary>What lies between its left and right edges.</summary>
    Columns,
    /// <summary>What lies between its upper and lower edges.</summary>
    Rows,
}
