using System.Reflection;

namespace Engine;

/// <summary>Turns written-out elements into a plan: types, settings and wires are looked up here, once.</summary>
sealed class TemplateCompiler(string name, ComponentTypes types, ContentFinder content, List<string> errors)
{
    static readonly Dictionary<string, Action<NodePlan, string>> NodeSettings = new()
    {
        ["name"] = (_, _) => { },
        ["left"] = (node, text) => node.Rule = node.Rule with { Left = Values.Number(text) },
        ["right"] = (node, text) => node.Rule = node.Rule with { Right = Values.Number(text) },
        ["top"] = (node, text) => node.Rule = node.Rule with { Top = Values.Number(text) },
        ["bottom"] = (node, text) => node.Rule = node.Rule with { Bottom = Values.Number(text) },
        ["edges"] = (node, text) =>
        {
            var (top, right, bottom, left) = Values.Edges(text);
            node.Rule = node.Rule with { Top = top, Right = right, Bottom = bottom, Left = left };
        },
        ["width"] = (node, text) => node.Rule = node.Rule with { Width = Values.Number(text) },
        ["height"] = (node, text) => node.Rule = node.Rule with { Height = Values.Number(text) },
        ["size"] = (node, text) => node.Rule = node.Rule with { Width = Values.Vector(text).X, Height = Values.Vector(text).Y },
        ["x"] = (node, text) => node.Rule = node.Rule with { X = Values.Number(text) },
        ["y"] = (node, text) => node.Rule = node.Rule with { Y = Values.Number(text) },
        ["grow"] = (node, text) => node.Rule = node.Rule with { Grow = Values.Number(text) },
        ["pivot"] = (node, text) => node.Pivot = Values.Pivot(text),
        ["scale"] = (node, text) => node.Scale = Values.Vector(text),
        ["rotation"] = (node, text) => node.Rotation = Values.Number(text),
        ["alpha"] = (node, text) => node.Alpha = Values.Number(text),
        ["visible"] = (node, text) => node.Visible = Values.Switch(text),
        ["interactable"] = (node, text) => node.Interactable = Values.Switch(text),
        ["touchable"] = (node, text) => node.Touchable = Values.Switch(text),
        ["blocks"] = (node, text) => node.Blocks = Values.Switch(text),
        ["clip"] = (node, text) => node.Clip = Values.Name<Clipping>(text),
        ["layer"] = (node, text) => node.Layer = text,
        ["order"] = (node, text) => node.Order = (int)Values.Number(text),
        ["tag"] = (node, text) => node.Tag = text,
        ["id"] = (node, text) => node.Id = (int)Values.Number(text),
    };

    readonly List<NodePlan> nodes = [];
    readonly List<TemplateElement> elements = [];
    readonly List<ComponentPlan> components = [];
    readonly List<(int Component, ComponentType Type, Origin Origin, HashSet<object> Sees)> wired = [];
    readonly List<(int Node, TemplateElement Element, TemplatePlan Plan)> kept = [];

    public TemplatePlan Compile(TemplateElement root)
    {
        Add(root, -1);
        var wires = wired.SelectMany(component => component.Type.Wires.Select(wire => Connect(component.Component, wire, component.Origin, component.Sees)))
            .OfType<WirePlan>().ToArray();
        foreach (var component in components)
            if (component.Type == typeof(Animator)) CheckClips(component.Node);
        return new(name, [.. nodes], [.. components], wires);
    }

    void Add(TemplateElement element, int parent)
    {
        var place = nodes.Count;
        var node = new NodePlan { Name = element.Name, Parent = parent };
        nodes.Add(node);
        elements.Add(element);
        var own = AddComponents(element, place);
        SetAll(element, node, own);
        foreach (var child in element.Children)
        {
            if (child.Type == "Template") Keep(child, place);
            else if (!ClipReader.Reads(child.Type)) Add(child, place);
        }
        node.BranchSize = nodes.Count - place;
    }

    void Keep(TemplateElement element, int parent)
    {
        if (element.Children is not [var root])
        {
            Fail(element.Origin, $"{element} must hold one element.");
            return;
        }
        var plan = new TemplateCompiler($"{name}#{element.Name}", types, content, errors).Compile(root);
        kept.Add((parent, element, plan));
    }

    List<(ComponentType Type, int Place)> AddComponents(TemplateElement element, int node)
    {
        var own = new List<(ComponentType, int)>();
        if (element.Type is not ("Node" or "Scene")) AddComponent(element.Type, element.Origin, [element.File]);
        foreach (var names in element.Components)
            foreach (var part in Values.Parts(names.Names))
                AddComponent(part, names.Origin, names.Sees);
        return own;

        void AddComponent(string typeName, Origin origin, HashSet<object> sees)
        {
            if (types.Find(typeName, out var error) is not { } type)
            {
                Fail(origin, $"{element}: {error}");
                return;
            }
            var known = ComponentType.Of(type);
            if (known.Make is null)
            {
                Fail(origin, $"{element}: {type.Name} needs a constructor without arguments.");
                return;
            }
            own.Add((known, components.Count));
            if (known.Wires.Count > 0) wired.Add((components.Count, known, origin, sees));
            components.Add(new(node, type, known.Make, true, []));
        }
    }

    void SetAll(TemplateElement element, NodePlan node, List<(ComponentType Type, int Place)> own)
    {
        var settings = own.ConvertAll(_ => new List<(Setting Setting, object? Value)>());
        // What speaks of all sides or both axes comes first, so that a single one beside it wins.
        foreach (var (attribute, (text, origin)) in element.Attributes.OrderBy(static x => x.Key is not ("edges" or "size" or "scale")))
        {
            try
            {
                if (!TrySet(attribute, text)) Fail(origin, $"{element} has no \"{attribute}\"; there is {Known(own)}.");
            }
            catch (FormatException e)
            {
                Fail(origin, $"{element}: {attribute}=\"{text}\" must be {e.Message}.");
            }
        }
        for (var i = 0; i < own.Count; i++)
        {
            if (own[i].Type.Type == typeof(Animator))
                settings[i].Add((new("", typeof(AnimatorPlan), 0, static (animator, plan) => ((Animator)animator).Plan = (AnimatorPlan)plan!),
                    new ClipReader(content, errors).Read(element)));
            if (settings[i].Count > 0)
                components[own[i].Place] = components[own[i].Place] with
                {
                    Settings = [.. settings[i].OrderBy(setting => setting.Setting.Place).Select(setting => (setting.Setting.Set, setting.Value))],
                };
        }

        bool TrySet(string attribute, string text)
        {
            if (attribute == "enabled")
            {
                var enabled = Values.Switch(text);
                foreach (var (_, place) in own) components[place] = components[place] with { Enabled = enabled };
                return true;
            }
            if (NodeSettings.TryGetValue(attribute, out var set))
            {
                set(node, text);
                return true;
            }
            var isKnown = false;
            for (var i = 0; i < own.Count; i++)
            {
                if (!own[i].Type.Settings.TryGetValue(attribute, out var setting)) continue;
                isKnown = true;
                if (attribute == "style" && !TextStyles.Has(text)) throw new FormatException("a style from fonts/styles.xml");
                settings[i].Add((setting, content.Value(setting.Type, text)));
            }
            return isKnown;
        }
    }

    WirePlan? Connect(int component, WiredField wire, Origin origin, HashSet<object> sees)
    {
        var field = $"{components[component].Type.Name}.{wire.Field.Name}";
        if (TemplatePlan.IsTemplate(wire.Type)) return ConnectTemplate(component, wire, field, origin, sees);

        var elements = wire.Type.IsArray ? wire.Type.GetElementType() : null;
        var type = elements ?? wire.Type;
        var takesNodes = type == typeof(Node);
        var first = components[component].Node;
        var named = Enumerable.Range(first, nodes[first].BranchSize)
            .Where(node => nodes[node].Name == wire.Name && this.elements[node].SeenBy.Overlaps(sees)).ToList();
        int[] targets = takesNodes ? [.. named] : [.. named.Select(node => ComponentOn(node, type)).Where(place => place >= 0)];

        if (targets.Length == 0)
        {
            if (wire.MayBeEmpty) return null;
            Fail(origin, named.Count == 0
                ? $"{field}: below {this.elements[first]} there is no node \"{wire.Name}\"."
                : $"{field}: the node \"{wire.Name}\" carries no {type.Name} but {CarriedBy(named[0])}.");
            return null;
        }
        if (elements is null && targets.Length > 1)
        {
            Fail(origin, $"{field}: there are {targets.Length} nodes \"{wire.Name}\", {string.Join(" and ", named.Select(node => this.elements[node].Origin))}.");
            return null;
        }
        return new(component, wire.Set, targets, takesNodes, elements, null);
    }

    WirePlan? ConnectTemplate(int component, WiredField wire, string field, Origin origin, HashSet<object> sees)
    {
        var first = components[component].Node;
        var found = kept.Where(template => template.Node >= first && template.Node < first + nodes[first].BranchSize
            && template.Element.Name == wire.Name && template.Element.SeenBy.Overlaps(sees)).ToList();
        if (found.Count == 0 && wire.MayBeEmpty) return null;
        if (found.Count != 1)
        {
            Fail(origin, $"{field}: there {(found.Count == 0 ? "is no" : $"are {found.Count}")} <Template name=\"{wire.Name}\"> below {elements[first]}.");
            return null;
        }
        if (found[0].Plan.As(wire.Type) is { } template) return new(component, wire.Set, [], false, null, template);
        Fail(found[0].Element.Origin, $"{field}: the root of <Template name=\"{wire.Name}\"> carries no {wire.Type.GetGenericArguments()[0].Name}.");
        return null;
    }

    /// <summary>Clips name nodes and methods; a mistake there would show only when they play.</summary>
    void CheckClips(int node)
    {
        var animator = elements[node];
        var known = nodes.GetRange(node, nodes[node].BranchSize).Select(static inside => inside.Name).ToHashSet();
        foreach (var clip in animator.Children.Where(static child => child.Type == "Clip"))
        {
            foreach (var part in clip.Children)
            {
                if (part.Type == "Track" && part.Attributes.GetValueOrDefault("node").Value is { } target && !known.Contains(target))
                    Fail(part.Origin, $"the clip \"{clip.Name}\" moves \"{target}\", but there is no such node inside {animator}.");
                if (part.Type == "Event" && part.Attributes.GetValueOrDefault("call").Value is { } method && !CanCall(node, method))
                    Fail(part.Origin, $"the clip \"{clip.Name}\" calls {method}(), but no component on {animator} or above has it.");
            }
        }
        var clips = animator.Children.Where(static child => child.Type == "Clip").Select(static clip => clip.Name).ToHashSet();
        foreach (var change in animator.Children.Where(static child => child.Type == "Go"))
            if (change.Attributes.GetValueOrDefault("to").Value is not { } to || !clips.Contains(to))
                Fail(change.Origin, $"{animator} has no clip \"{change.Attributes.GetValueOrDefault("to").Value}\" to go to.");
    }

    /// <summary>True also where no class of the game stands above: the method may be where the template is used.</summary>
    bool CanCall(int node, string method)
    {
        var any = false;
        for (; node >= 0; node = nodes[node].Parent)
        {
            foreach (var component in components)
            {
                if (component.Node != node || component.Type.Assembly == typeof(Component).Assembly) continue;
                any = true;
                if (component.Type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not null) return true;
            }
        }
        return !any;
    }

    int ComponentOn(int node, Type type) => components.FindIndex(component => component.Node == node && type.IsAssignableFrom(component.Type));

    string CarriedBy(int node)
    {
        var carried = components.Where(component => component.Node == node).Select(component => component.Type.Name).ToList();
        return carried.Count == 0 ? "nothing" : string.Join(", ", carried);
    }

    /// <summary>All that can be written on an element: its own settings, then what every node has.</summary>
    static string Known(List<(ComponentType Type, int Place)> own) => string.Join(", ",
        [.. own.SelectMany(component => component.Type.Settings.Keys).Distinct().Order(), .. NodeSettings.Keys, "enabled"]);

    void Fail(Origin origin, string error) => errors.Add($"{origin}: {error}");
}
