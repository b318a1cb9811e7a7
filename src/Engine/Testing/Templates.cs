using System.Text;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads every template and scene once.</summary>
public static class Templates
{
    /// <summary>A template with values for its places, as if another template used it.</summary>
    public static Template<Node> Use(string path, IReadOnlyDictionary<string, string> values)
    {
        var use = new XElement("Use", new XAttribute("template", path), values.Select(value => new XAttribute(value.Key, value.Value)));
        return new(Loop.Current.Content.Plan(path, Encoding.UTF8.GetBytes(use.ToString()), static (_, _) => null));
    }

    /// <summary>All mistakes in built-in templates, one line each. Templates that need values are checked where they are used.</summary>
    public static IReadOnlyList<string> CheckAll()
    {
        var content = Loop.Current.Content;
        var errors = new List<string>();
        foreach (var name in content.TemplateNames())
        {
            try
            {
                if (content.File(name)!.NeedsValues) continue;
                content.Plan(name);
            }
            catch (TemplateException e)
            {
                errors.AddRange(e.Errors);
            }
        }
        return [.. errors.Distinct()];
    }
}
