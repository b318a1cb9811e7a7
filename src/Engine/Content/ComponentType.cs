using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A property that templates set, as a delegate.</summary>
sealed record Setting(string Name, Type Type, int Place, Action<Component, object?> Set);

/// <summary>A field that templates wire, as a delegate.</summary>
sealed record WiredField(string Name, FieldInfo Field, Action<Component, object?> Set)
{
    public Type Type => Field.FieldType;
    public bool MayBeEmpty => new NullabilityInfoContext().Create(Field).WriteState == NullabilityState.Nullable;
}

/// <summary>What the reader knows about a class of components; found out once.</summary>
sealed class ComponentType
{
    static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    ComponentType(Type type)
    {
        Type = type;
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        if (constructor is not null && !type.IsAbstract) Make = () => (Component)Activator.CreateInstance(type, nonPublic: true)!;
        for (var part = type; part != typeof(Component) && part is not null; part = part.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (var field in part.GetFields(own))
                if (field.GetCustomAttribute<WiredAttribute>() is { } wired)
                    Wires.Add(new(wired.Name ?? field.Name, field, field.SetValue));
            foreach (var member in part.GetMembers(own))
                if (member.GetCustomAttribute<SettingAttribute>() is { } setting)
                    Add(member, setting.Name ?? char.ToLowerInvariant(member.Name[0]) + member.Name[1..], Depth(part));
        }
    }

    public Type Type { get; }

    /// <summary>Null if it cannot be made from a template.</summary>
    public Func<Component>? Make { get; }
    public List<WiredField> Wires { get; } = [];
    public Dictionary<string, Setting> Settings { get; } = [];

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    void Add(MemberInfo member, string name, int depth)
    {
        var type = (member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType;
        // A style first, so that what is written beside it wins; then those of the base class, then in written order,
        // so that a range is set before the value inside it.
        var place = name == "style" ? -1 : depth * 1000 + Settings.Count;
        Settings.TryAdd(name, new(name, type, place, Setter(member)));
    }

    /// <summary>Nothing is compiled for it before it has been used some times: most of a thousand members never are.</summary>
    static Action<Component, object?> Setter(MemberInfo member)
    {
        if (member is FieldInfo field) return field.SetValue;
        var set = MethodInvoker.Create(((PropertyInfo)member).SetMethod!);
        return (component, value) => set.Invoke(component, value);
    }

    static int Depth(Type type)
    {
        var depth = 0;
        for (var above = type.BaseType; above is not null; above = above.BaseType) depth++;
        return depth;
    }
}
