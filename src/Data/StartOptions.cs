namespace Data;

/// <summary>What a program takes on its command line, by name: "--name VALUE", or a switch "--name" where it takes no value.</summary>
public sealed class StartOptions : Dictionary<string, (string Value, string Meaning)>
{
    public override string ToString() => string.Join('\n', this.Select(static option => $"  {$"--{option.Key} {option.Value.Value}",-18}{option.Value.Meaning}"));

    /// <exception cref="FormatException">Names what is unknown or incomplete.</exception>
    public Dictionary<string, string> Read(IReadOnlyList<string> arguments)
    {
        var values = new Dictionary<string, string>();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i].TrimStart('-');
            if (!arguments[i].StartsWith("--", StringComparison.Ordinal) || !TryGetValue(name, out var option))
                throw new FormatException($"Unknown option {arguments[i]}.");
            if (option.Value == "") values[name] = "true";
            else values[name] = ++i < arguments.Count ? arguments[i] : throw new FormatException($"--{name} needs a value.");
        }
        return values;
    }
}
