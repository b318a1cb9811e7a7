namespace Engine;

/// <summary>Where something is written.</summary>
readonly record struct Origin(string File, int Line)
{
    public override string ToString() => $"{File}({Line})";
}

/// <summary>A template that cannot be built: one line for each mistake, with its file and line.</summary>
public sealed class TemplateException(IReadOnlyList<string> errors) : Exception(string.Join('\n', errors))
{
    public IReadOnlyList<string> Errors => errors;

    internal TemplateException(Origin origin, string error) : this([$"{origin}: {error}"]) { }
}
