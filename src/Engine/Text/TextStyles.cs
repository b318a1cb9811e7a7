using System.Xml.Linq;

namespace Engine;

/// <summary>The named looks of texts in content/fonts/styles.xml.</summary>
static class TextStyles
{
    const string File = "fonts/styles.xml";

    static readonly PerLoop<Dictionary<string, List<Action<Text>>>> Styles = new(Read);

    public static bool Has(string name) => Styles.Value.ContainsKey(name);

    public static void Apply(string name, Text text)
    {
        if (!Styles.Value.TryGetValue(name, out var style)) throw new FormatException($"a style in {File}, not '{name}'");
        foreach (var set in style) set(text);
    }

    static Dictionary<string, List<Action<Text>>> Read() =>
        Loop.Current.Content.Find(File) is { } path
            ? XElement.Load(path).Elements().ToDictionary(static style => style.Name.LocalName, static style => style.Attributes().Select(Read).ToList())
            : [];

    static Action<Text> Read(XAttribute attribute)
    {
        if (!ComponentType.Of(typeof(Text)).Settings.TryGetValue(attribute.Name.LocalName, out var setting))
            throw new FormatException($"{File}: a text has no '{attribute.Name}'.");
        var type = Nullable.GetUnderlyingType(setting.Type) ?? setting.Type;
        var value = Values.ParserOf(type)!(attribute.Value);
        return text => setting.Set(text, value);
    }
}
