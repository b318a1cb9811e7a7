namespace Engine;

public enum FillDirection { Whole, Right, Left, Up, Down, Round }

/// <summary>The share of a picture that is shown, and from where it grows.</summary>
public readonly record struct Fill(FillDirection Direction, float Share)
{
    public static readonly Fill Whole = new(FillDirection.Whole, 1);
}
