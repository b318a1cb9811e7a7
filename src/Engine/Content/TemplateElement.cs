namespace Engine;

/// <summary>One attribute, with the place where its value was written.</summary>
readonly record struct TemplateAttribute(string Value, Origin Origin);

/// <summary>Components named by an element, and the files whose nodes their wires see.</summary>
sealed record ComponentNames(string Names, Origin Origin, HashSet<object> Sees);

/// <summary>An element as it will be built: all templates it uses are already written out in it.</summary>
sealed class TemplateElement(string type, Origin origin, object file)
{
    public string Type => type;
    public Origin Origin => origin;

    /// <summary>The use of a file in which it is written.</summary>
    public object File => file;
    public string Text { get; init; } = "";
    public Dictionary<string, TemplateAttribute> Attributes { get; } = [];
    public List<ComponentNames> Components { get; } = [];
    public List<TemplateElement> Children { get; } = [];

    /// <summary>The files that see this node: its own, and for the root of a used template also the user's.</summary>
    public HashSet<object> SeenBy { get; } = [file];

    public string Name => Attributes.TryGetValue("name", out var name) ? name.Value : type;

    public override string ToString() => Attributes.ContainsKey("name") ? $"<{type} name=\"{Name}\">" : $"<{type}>";
}
