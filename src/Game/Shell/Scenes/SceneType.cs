namespace Game;

/// <summary>What a scene is to the player: only the main ones fade, load behind a cover and answer the back key.</summary>
public enum SceneType
{
    Main,
    Sub,
    System,
    Multi,
}
