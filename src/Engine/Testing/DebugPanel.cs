using System.ComponentModel;

namespace Engine;

/// <summary>Shows an object's public properties and methods as rows (F1). Opens for developers only.</summary>
public static class DebugPanel
{
    static readonly PerLoop<List<object>> Shown = new(static () => []);
    static readonly PerLoop<Node> Panel = new(static () => throw new InvalidOperationException("The panel is closed."));

    public static void Add(object options)
    {
        Shown.Value.Add(options);
        if (options is INotifyPropertyChanged changing) changing.PropertyChanged += Refresh;
        Reopen();
    }

    public static void Remove(object options)
    {
        if (!Shown.Value.Remove(options)) return;
        if (options is INotifyPropertyChanged changing) changing.PropertyChanged -= Refresh;
        Reopen();
    }

    public static bool IsOpen => Panel.OrNull.Exists();

    public static void Toggle()
    {
        if (IsOpen) Panel.Value.Destroy();
        else Open();
    }

    static void Open()
    {
        if (!Loop.Current.Machine.IsForDevelopers) return;
        if (Resources.Template<DebugView>("Debug/Panel")?.Copy(Loop.Current.World.Kept.Node) is not { } view) return;
        view.Show(Shown.Value.SelectMany(DebugOption.Of).Where(static option => option.IsOpen));
        Panel.Value = view.Node;
    }

    static void Reopen()
    {
        if (!IsOpen) return;
        Panel.Value.Destroy();
        Open();
    }

    static void Refresh(object? sender, PropertyChangedEventArgs e)
    {
        if (IsOpen) Panel.Value.Get<DebugView>()?.Refresh();
    }
}

/// <summary>How a member stands in the debug panel.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class DebugRowAttribute(string caption) : Attribute
{
    public string Caption => caption;
    public string Category { get; init; } = "";
    public int Order { get; init; }

    /// <summary>By how much a number changes at a tap.</summary>
    public float Step { get; init; } = 1;

    /// <summary>The row is missing while the object's property of this name, which need not be public, is false.</summary>
    public string? When { get; init; }
}
