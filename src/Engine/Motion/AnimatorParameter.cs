namespace Engine;

/// <summary>A value that leads an animator from clip to clip.</summary>
public sealed class AnimatorParameter(string name, ParameterKind kind)
{
    public string Name => name;
    public ParameterKind Kind => kind;

    /// <summary>Switches are 0 and 1.</summary>
    public float Value { get; set; }
}
