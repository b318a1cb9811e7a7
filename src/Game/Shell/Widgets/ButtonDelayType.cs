namespace Game;

/// <summary>How long a tapped button keeps all buttons from working.</summary>
public enum ButtonDelayType
{
    Short,
    Normal,
    Long,
}
