namespace Engine;

/// <summary>What the machine shows above the program: nothing below it hears a tap or the back key meanwhile.</summary>
public abstract class SystemSheet : Component
{
    const int InFront = 1_000_000;

    static readonly PerLoop<HashSet<SystemSheet>> Opened = new(static () => []);

    public static bool IsOpen => Opened.OrNull is { Count: > 0 };

    /// <summary>Null, and one log line, where the program has no such template.</summary>
    private protected static T? Open<T>(string template) where T : SystemSheet
    {
        var sheet = Resources.Template<T>(template)?.Copy(Loop.Current.World.Kept.Node);
        if (sheet is null) return null;
        sheet.Node.Layer = Screen.Layers.LastOrDefault();
        sheet.Node.Order = InFront;
        Opened.Value.Add(sheet);
        return sheet;
    }

    private protected static bool WentBack => Loop.Current.Input.WentDown("Escape");

    private protected void Close()
    {
        Opened.Value.Remove(this);
        Node.Destroy();
    }
}
