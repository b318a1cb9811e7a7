namespace Studio.Clay.Figures;

/// <summary>Whether a place of the face picture belongs to a part; the picture is 1 wide and high.</summary>
public delegate bool Region(float x, float y);

/// <summary>The fur of a head at a place of its picture; z is the depth, 0 in the middle of the head.</summary>
public delegate Glaze Coat(float x, float y, float z);

/// <summary>A part of the outline that is blown up for itself: the skull, an ear.</summary>
/// <param name="Depth">Scales its thickness.</param>
/// <param name="Twist">How far it turns along with the head.</param>
public sealed record Puff(Region Where, float Depth, float Z = 0, float X = 0.5f, float Twist = 0, float Lean = 0, float Y = 0.42f)
{
    /// <summary>Fur of its own, where it differs from the head's.</summary>
    public Glaze? Fur { get; init; }
}

/// <summary>A snout: it stands out from the skull by <paramref name="High"/>.</summary>
public readonly record struct Snout(float X, float Y, float RadiusX, float RadiusY, float High, float Hard);

/// <summary>Where the picture, 256 pixels wide, has its left eye and its mouth; a width of 0 is a mouth that cannot change.</summary>
public readonly record struct Features(int EyeX, int EyeY, int EyeWidth, int EyeHeight, int MouthTop = 0, int MouthBottom = 0, int MouthWidth = 0);

/// <summary>How a ready-made face picture becomes a head that can be turned.</summary>
public sealed record Face(string Art, Coat Coat, Puff[] Puffs, Features Features)
{
    public Snout[] Snouts { get; init; } = [];

    /// <summary>Thin things like whiskers, up to this many pixels, are not blown up.</summary>
    public float Thin { get; init; }

    /// <summary>The ellipse in which the picture itself is shown on the skull; outside it only the coat.</summary>
    public (float X, float Y, float RadiusX, float RadiusY) Shown { get; init; } = (0.5f, 0.66f, 0.3f, 0.2f);

    /// <summary>The picture covers all of the front, not only eyes, nose and mouth.</summary>
    public bool Whole { get; init; }

    /// <summary>Eyelids for eyes so large that they cannot be wiped away.</summary>
    public Glaze? Lids { get; init; }
    public float Gamma { get; init; } = 1;

    /// <summary>The snout is pink and stays so, whatever colour the fur is dyed.</summary>
    public bool HasPinkSnout { get; init; }

    /// <summary>Fills the outline up around a chin that hangs below the cheeks, which would be blown up to a stump.</summary>
    internal Region? Jaw { get; init; }

    /// <summary>Draws a friendlier mouth than the picture has.</summary>
    public bool Smiles { get; init; }
    public float Square { get; init; }
}
