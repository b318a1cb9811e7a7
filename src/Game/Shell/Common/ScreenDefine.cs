namespace Game;

/// <summary>Drawing layers and text colours of all screens.</summary>
public static class ScreenDefine
{
    /// <summary>Back to front.</summary>
    public static readonly string[] Layers = ["Back", "Floor", "Default", "Objects", "HUD", "UI", "UIFront", "Story", "Front"];

    public const string TEXT_COLOR_BLACK = "454545";
    public const string TEXT_COLOR_WHITE = "F8F6ED";
    public const string TEXT_COLOR_GRAY = "777670";
    public const string TEXT_COLOR_RED = "E84B4B";
    public const string TEXT_COLOR_GREEN = "2DC1A0";
    public const string TEXT_COLOR_PINK = "E96678";
}
