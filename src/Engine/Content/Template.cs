namespace Engine;

/// <summary>A parsed template whose copies carry a T at their root.</summary>
public sealed class Template<T> where T : class
{
    internal Template(TemplatePlan plan) => Plan = plan;

    internal TemplatePlan Plan { get; }

    public string Name => Plan.Name;

    /// <summary>The same for all who ask for this template, by whatever type.</summary>
    public object Id => Plan;

    /// <summary>A new copy, laid out and created. Without a parent it lives in the active scene.</summary>
    public T Copy(Node? parent = null)
    {
        var root = Plan.Copy(parent);
        return root.Get<T>() ?? throw new InvalidOperationException($"{Name}: its root carries no {typeof(T).Name}.");
    }

    public Template<TOther> As<TOther>() where TOther : class => new(Plan);
}
