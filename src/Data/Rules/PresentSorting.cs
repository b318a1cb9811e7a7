namespace Data;

/// <summary>How the present box is sorted.</summary>
public enum PresentSorting
{
    OldestFirst = 1,
    NewestFirst = 2,
}
