namespace Engine;

/// <summary>A widget whose contents say how large it is.</summary>
interface IMeasured
{
    /// <summary>Its own size where a width or height is not given; null: it fills its parent.</summary>
    Vector2? Measure(float? width, float? height);
}
