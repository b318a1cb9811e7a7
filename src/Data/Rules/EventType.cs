namespace Data;

/// <summary>What is played in an event.</summary>
public enum EventType
{
    None,
    Endless,
    Stage,
}
