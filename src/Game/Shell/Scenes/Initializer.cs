namespace Game;

/// <summary>Sets up what must stand before the first scene.</summary>
public sealed class Initializer
{
    static readonly PerLoop<Initializer> once = new(() => new());

    Initializer()
    {
        Screen.Layers = ScreenDefine.Layers;
        Screen.Surround = Resources.Get<Sprite>("ui/surround");
    }

    public static void Run() => _ = once.Value;
}
