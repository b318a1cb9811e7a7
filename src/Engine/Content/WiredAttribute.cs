namespace Engine;

/// <summary>A field that takes the component of its type on the node of its name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WiredAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}
