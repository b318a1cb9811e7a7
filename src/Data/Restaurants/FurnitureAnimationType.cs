namespace Data;

/// <summary>What moves by itself on a piece of furniture.</summary>
public enum FurnitureAnimationType
{
    None = 0,

    /// <summary>An animation for each facing, which shows all of the piece; on chairs it plays before them.</summary>
    Animation = 1,

    /// <summary>One animation for all facings, which plays before the piece.</summary>
    Custom = 2,
}
