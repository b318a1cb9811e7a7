using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds components by the names that templates use, in the game's highest project and in all below it.</summary>
sealed class ComponentTypes
{
    static readonly ConcurrentDictionary<Assembly, ComponentTypes> Known = new();

    readonly Dictionary<string, List<Type>> byName = [];

    ComponentTypes(Assembly game)
    {
        foreach (var type in WithThoseBelow(game).Distinct().SelectMany(static assembly => assembly.GetTypes()))
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.IsGenericTypeDefinition) continue;
            if (!byName.TryGetValue(type.Name, out var same)) byName[type.Name] = same = [];
            same.Add(type);
        }
    }

    public static ComponentTypes Of(Assembly game) => Known.GetOrAdd(game, static game => new(game));

    /// <summary>Looks at all classes ahead, so that the first copy of a template costs no frame.</summary>
    public void Learn()
    {
        foreach (var type in byName.Values.SelectMany(static same => same)) ComponentType.Of(type);
    }

    /// <summary>By the name of the class alone: templates that a server published long ago have a namespace before it, and it may have gone.</summary>
    public Type? Find(string name, out string? error)
    {
        error = null;
        if (!byName.TryGetValue(name[(name.LastIndexOf('.') + 1)..], out var same)) error = $"there is no component \"{name}\".";
        else if (same.Count > 1) error = $"\"{name}\" may be {string.Join(" or ", same.Select(static type => type.FullName))}.";
        else return same[0];
        return null;
    }

    /// <summary>Only a project that refers to the engine can have components.</summary>
    static IEnumerable<Assembly> WithThoseBelow(Assembly project)
    {
        var engine = typeof(Component).Assembly;
        if (project == engine) return [engine];
        var below = project.GetReferencedAssemblies();
        return below.Any(name => name.Name == engine.GetName().Name) ? below.Select(Assembly.Load).SelectMany(WithThoseBelow).Append(project) : [];
    }
}
