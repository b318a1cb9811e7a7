using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>Writes out an XML template: used templates, slots, repeated elements and places in braces.</summary>
sealed class TemplateExpander(Func<string, TemplateFile?> find, List<string> errors)
{
    const int DeepestUse = 40;

    /// <summary>One use of a file: what its places mean and what goes into its slot.</summary>
    sealed record Use(TemplateFile File, Origin Caller, IReadOnlyDictionary<string, string> Values, Use? User, IReadOnlyList<XElement> SlotContent)
    {
        /// <summary>Stands for this use of the file when wires ask who sees a node.</summary>
        public object Sight { get; init; } = new();
        public int Depth { get; } = User is null ? 0 : User.Depth + 1;
    }

    public TemplateElement? Expand(TemplateFile file)
    {
        var use = new Use(file, file.At(file.Root), new Dictionary<string, string>(), null, []);
        return Expand(file.Root, use).FirstOrDefault();
    }

    IEnumerable<TemplateElement> Expand(XElement x, Use use)
    {
        if (x.Attribute("repeat") is not { } repeat) return ExpandOne(x, use);
        var times = Fill(repeat.Value, repeat, use);
        if (int.TryParse(times, out var count))
            return Enumerable.Range(0, count).SelectMany(i => ExpandOne(x, use with { Values = With(use.Values, "i", i.ToString()) })).ToList();
        Fail(use.File.At(repeat), $"repeat=\"{times}\" is no number.");
        return [];
    }

    IEnumerable<TemplateElement> ExpandOne(XElement x, Use use)
    {
        if (x.Attribute("if") is { } condition && Fill(condition.Value, condition, use) is "" or "no") return [];
        return x.Name.LocalName switch
        {
            "Slot" => ExpandSlot(x, use),
            "Use" => ExpandUse(x, use) is { } root ? [root] : [],
            _ => [ExpandPlain(x, use)],
        };
    }

    List<TemplateElement> ExpandSlot(XElement x, Use use) =>
        use.SlotContent.Count > 0 && use.User is { } user
            ? use.SlotContent.SelectMany(child => Expand(child, user)).ToList()
            : x.Elements().SelectMany(child => Expand(child, use)).ToList();

    TemplateElement ExpandPlain(XElement x, Use use)
    {
        var source = x;
        var sourceUse = use;
        if (x.Attribute("src") is { } src && Load(Fill(src.Value, src, use), use.File.At(src)) is { } file)
        {
            source = file.Root;
            sourceUse = use with { File = file, Caller = use.File.At(x) };
        }
        var element = new TemplateElement(x.Name.LocalName, use.File.At(x), use.Sight)
        {
            Text = Fill(string.Concat(source.Nodes().OfType<XText>().Select(text => text.Value)), source, sourceUse),
        };
        if (source != x) SetAttributes(element, source.Attributes(), sourceUse, [use.Sight]);
        SetAttributes(element, x.Attributes(), use, [use.Sight]);
        foreach (var child in source.Elements()) element.Children.AddRange(Expand(child, sourceUse));
        return element;
    }

    TemplateElement? ExpandUse(XElement x, Use use)
    {
        var origin = use.File.At(x);
        if (x.Attribute("template") is not { } template)
        {
            Fail(origin, "<Use> needs a template=\"…\".");
            return null;
        }
        if (use.Depth > DeepestUse)
        {
            Fail(origin, $"{use.File.Name} uses itself.");
            return null;
        }
        if (Load(Fill(template.Value, template, use), origin) is not { } file) return null;

        var values = new Dictionary<string, string>();
        var others = new List<XAttribute>();
        foreach (var attribute in x.Attributes())
        {
            var name = attribute.Name.LocalName;
            var value = Fill(attribute.Value, attribute, use);
            if (file.Places.Contains(name) && (value != "" || attribute.Value == "")) values[name] = value;
            if (name == "name" || !file.Places.Contains(name)) others.Add(attribute);
        }
        var content = x.Elements().Where(child => child.Name.LocalName != "Set").ToList();
        var inner = new Use(file, origin, values, use, content);
        if (Expand(file.Root, inner).FirstOrDefault() is not { } root) return null;

        if (content.Count > 0 && !file.Root.Descendants("Slot").Any())
            foreach (var child in content) root.Children.AddRange(Expand(child, use));
        root.SeenBy.Add(use.Sight);
        SetAttributes(root, others, use, [.. root.SeenBy]);
        foreach (var set in x.Elements("Set")) ApplySet(set, root, use, inner.Sight);
        return root;
    }

    void ApplySet(XElement set, TemplateElement root, Use use, object sight)
    {
        var name = set.Attribute("node") is { } node ? Fill(node.Value, node, use) : "";
        var targets = Below(root).Where(element => element.Name == name && element.SeenBy.Contains(sight)).ToList();
        if (targets.Count == 0) Fail(use.File.At(set), $"<Set node=\"{name}\">: the template has no such node.");
        foreach (var target in targets)
            SetAttributes(target, set.Attributes().Where(attribute => attribute.Name != "node"), use, [.. target.SeenBy, use.Sight]);
    }

    void SetAttributes(TemplateElement element, IEnumerable<XAttribute> attributes, Use use, HashSet<object> sees)
    {
        foreach (var attribute in attributes)
        {
            var name = attribute.Name.LocalName;
            if (name is "repeat" or "if" or "src" || name == "template" && attribute.Parent!.Name == "Use") continue;
            var value = Fill(attribute.Value, attribute, use);
            // A place left empty means that nothing is said here.
            if (value == "" && attribute.Value != "") continue;
            var origin = use.File.At(attribute);
            if (name == "component") element.Components.Add(new(value, origin, sees));
            else element.Attributes[name] = new(value, origin);
        }
    }

    string Fill(string text, XObject at, Use use) =>
        !text.Contains('{') ? text : TemplateFile.Place.Replace(text, match => Value(match, at, use));

    string Value(Match match, XObject at, Use use)
    {
        var name = match.Groups[1].Value;
        if (use.Values.TryGetValue(name, out var value)) return value;
        if (match.Groups[2].Success) return match.Groups[2].Value[1..];
        if (name == "i") Fail(use.File.At(at), "{i} counts the copies of an element with repeat=\"…\"; there is none around it.");
        else if (use.User is null) Fail(use.File.At(at), $"{{{name}}} has no default, so this template can only be used by others.");
        else Fail(use.Caller, $"{use.File.Name} needs {name}=\"…\".");
        return "";
    }

    TemplateFile? Load(string name, Origin origin)
    {
        var file = find(name);
        if (file is null) Fail(origin, $"there is no template \"{name}\".");
        return file;
    }

    void Fail(Origin origin, string error) => errors.Add($"{origin}: {error}");

    static IEnumerable<TemplateElement> Below(TemplateElement root) => root.Children.SelectMany(Below).Prepend(root);

    static Dictionary<string, string> With(IReadOnlyDictionary<string, string> values, string name, string value) =>
        new(values) { [name] = value };
}
