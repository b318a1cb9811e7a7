namespace Data;

/// <summary>Where exchange tokens come from.</summary>
public enum TokenType
{
    EndContent = 1,
    Event,
}
