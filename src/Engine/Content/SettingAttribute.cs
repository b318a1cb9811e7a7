namespace Engine;

/// <summary>A property that templates can set by an attribute of its name.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class SettingAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}
