using System.Collections.Concurrent;

namespace Studio.Build;

/// <summary>Where something was written: a source file below <c>content/</c> and its line.</summary>
public readonly record struct Origin(string File, int Line = 1)
{
    public override string ToString() => $"{File}:{Line}";
}

/// <summary>Collects what is wrong with the sources, so that all of it can be shown at once.</summary>
public sealed class Problems
{
    readonly ConcurrentDictionary<(Origin Origin, string Reason), byte> all = [];

    public bool Any => !all.IsEmpty;

    public void Add(Origin origin, string reason) => all.TryAdd((origin, reason), 0);

    /// <summary>One line each, by file and line.</summary>
    public IEnumerable<string> Lines => all.Keys
        .OrderBy(problem => problem.Origin.File, StringComparer.Ordinal).ThenBy(problem => problem.Origin.Line)
        .ThenBy(problem => problem.Reason, StringComparer.Ordinal)
        .Select(problem => $"{problem.Origin}: {problem.Reason}");
}

/// <summary>Something cannot be made because its source is wrong.</summary>
public sealed class SourceException(Origin origin, string reason) : Exception(reason)
{
    public Origin Origin => origin;
}
