using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>The XML of one template, read once.</summary>
sealed partial class TemplateFile
{
    TemplateFile(string name, XElement root)
    {
        Name = name;
        Root = root;
        foreach (var element in root.DescendantsAndSelf())
        {
            foreach (var attribute in element.Attributes()) FindPlaces(attribute.Value);
            foreach (var text in element.Nodes().OfType<XText>()) FindPlaces(text.Value);
        }
    }

    public string Name { get; }
    public XElement Root { get; }

    /// <summary>The names that stand in braces: what a user of this template can give.</summary>
    public HashSet<string> Places { get; } = [];

    /// <summary>Places without a default: it can only be used by others, not copied by itself.</summary>
    public bool NeedsValues { get; private set; }

    public static TemplateFile Parse(string name, Stream xml)
    {
        try
        {
            var document = XDocument.Load(xml, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace);
            return new(name, document.Root!);
        }
        catch (XmlException e)
        {
            throw new TemplateException(new(name, e.LineNumber), e.Message);
        }
    }

    public Origin At(XObject x) => new(Name, ((IXmlLineInfo)x).LineNumber);

    /// <summary>A name in braces, with the default after "=" if there is one.</summary>
    [GeneratedRegex(@"\{([A-Za-z_]\w*)(=[^{}]*)?\}")]
    public static partial Regex Place { get; }

    void FindPlaces(string text)
    {
        if (!text.Contains('{')) return;
        foreach (Match match in Place.Matches(text))
        {
            var name = match.Groups[1].Value;
            if (name == "i") continue;
            Places.Add(name);
            NeedsValues |= !match.Groups[2].Success;
        }
    }
}
