using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A component of a template with its settings.</summary>
sealed record ComponentPlan(int Node, Type Type, Func<Component> Make, bool Enabled, (Action<Component, object?> Set, object? Value)[] Settings);

/// <summary>A wired field: the component that has it and what it takes.</summary>
/// <param name="Targets">Places of components in the template; of nodes, if <paramref name="TakesNodes"/>.</param>
/// <param name="Elements">The element type of an array; null for a single value.</param>
/// <param name="Fixed">A value that all copies share: a kept template.</param>
sealed record WirePlan(int Component, Action<Component, object?> Set, int[] Targets, bool TakesNodes, Type? Elements, object? Fixed);

/// <summary>A template read once: what its copies are made of, with all its settings and wires as delegates.</summary>
sealed class TemplatePlan(string name, NodePlan[] nodes, ComponentPlan[] components, WirePlan[] wires)
{
    readonly ConcurrentDictionary<Type, object?> typed = new();
    readonly TemplatePlan?[] parts = new TemplatePlan?[nodes.Length];

    public string Name => name;
    public IReadOnlyList<NodePlan> Nodes => nodes;
    public IReadOnlyList<ComponentPlan> Components => components;

    /// <summary>The one <see cref="Template{T}"/> of that type; null if the root carries no T.</summary>
    public object? As(Type template) => typed.GetOrAdd(template, template =>
        template.GetGenericArguments()[0] is var type && type != typeof(Node) && !components.Any(part => part.Node == 0 && type.IsAssignableFrom(part.Type))
            ? null
            : Activator.CreateInstance(template, BindingFlags.Instance | BindingFlags.NonPublic, null, [this], null));

    public static bool IsTemplate(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Template<>);

    /// <summary>A new copy, laid out, created and shown.</summary>
    public Node Copy(Node? parent)
    {
        var world = Loop.Current.World;
        var isLost = parent is { IsDestroyed: true };
        var root = new Node(nodes[0].Name, parent ?? world.Active.Node, world);
        Fill(root);
        if (isLost) root.Destroy();
        return root;
    }

    /// <summary>Makes an existing node the root of a copy.</summary>
    public void Fill(Node root)
    {
        var made = Build(root);
        Loop.Current.Layout.Run(root.Parent ?? root);
        Node.Begin(made);
    }

    /// <summary>All nodes with their components set and wired, not yet laid out nor alive.</summary>
    internal Node[] Build(Node root)
    {
        var made = new Node[nodes.Length];
        var parts = new Component[components.Length];
        made[0] = root;
        for (var i = 0; i < nodes.Length; i++)
        {
            if (i > 0) made[i] = new(nodes[i].Name, made[nodes[i].Parent], root.World);
            made[i].Origin = (this, i);
            nodes[i].Apply(made[i]);
        }
        for (var i = 0; i < components.Length; i++)
        {
            var plan = components[i];
            var component = parts[i] = plan.Make();
            made[plan.Node].Attach(component);
            if (!plan.Enabled) component.Enabled = false;
            foreach (var (set, value) in plan.Settings) set(component, value);
        }
        foreach (var wire in wires) wire.Set(parts[wire.Component], Value(wire, made, parts));
        return made;
    }

    /// <summary>The branch that begins at one of its nodes, as a template of its own.</summary>
    public TemplatePlan Part(int node)
    {
        if (node == 0) return this;
        return parts[node] ??= CutOut(node);
    }

    static object? Value(WirePlan wire, Node[] nodes, Component[] components)
    {
        if (wire.Fixed is not null) return wire.Fixed;
        if (wire.Elements is null) return wire.Targets.Length == 0 ? null : Target(wire.Targets[0]);
        var array = (object[])Array.CreateInstance(wire.Elements, wire.Targets.Length);
        for (var i = 0; i < array.Length; i++) array[i] = Target(wire.Targets[i]);
        return array;

        object Target(int place) => wire.TakesNodes ? nodes[place] : components[place];
    }

    TemplatePlan CutOut(int first)
    {
        var end = first + nodes[first].BranchSize;
        var branch = nodes[first..end].Select((node, i) => node with { Parent = i == 0 ? -1 : node.Parent - first }).ToArray();
        var firstComponent = Array.FindIndex(components, component => component.Node >= first);
        var own = components.Where(component => component.Node >= first && component.Node < end)
            .Select(component => component with { Node = component.Node - first }).ToArray();
        // A wire never leads out of the branch of its component.
        var ownWires = wires.Where(wire => wire.Component >= firstComponent && wire.Component < firstComponent + own.Length)
            .Select(wire => wire with
            {
                Component = wire.Component - firstComponent,
                Targets = Array.ConvertAll(wire.Targets, place => place - (wire.TakesNodes ? first : firstComponent)),
            }).ToArray();
        return new($"{name}/{nodes[first].Name}", branch, own, ownWires);
    }
}
