namespace Gallery;

/// <summary>On the root of a template: copies that are given back wait to be used again.</summary>
public sealed class ObjectPool : Component
{
    /// <summary>What all copies of its template share.</summary>
    public object TemplateID => Node.Source.Id;
}
