namespace Game;

/// <summary>Whether a scene change covers the screen first.</summary>
public enum FadeType
{
    None,
    NormalFade,
}
