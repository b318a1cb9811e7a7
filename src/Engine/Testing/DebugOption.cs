/*
 * Lets the debug panel read, change or call a member of an object by reflection. Of lists the
 * members, DebugPanel leaves out those that are not open, DebugView picks a template by their
 * kind, and DebugLine passes taps and edits on to Call, Change and Text. Values are read from the
 * object each time, not kept.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>One property or method of an object in the debug panel.</summary>
sealed class DebugOption(object target, MemberInfo member)
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public;

    readonly DebugRowAttribute row = member.GetCustomAttribute<DebugRowAttribute>() ?? new(member.Name);

    /// <summary>
    /// The name must be that of a bool property, or this throws. DebugPanel asks only as it opens.
    /// </summary>
    public bool IsOpen => row.When is null || (bool)target.GetType().GetProperty(row.When, Declared | BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(target)!;
    public string Caption => row.Caption;
    public string Category => row.Category is "" ? target.GetType().Name : row.Category;
    public bool IsText => member is PropertyInfo { CanWrite: true } property && property.PropertyType == typeof(string);
    public bool IsAction => member is MethodInfo;
    public bool IsSwitch => member is PropertyInfo { CanWrite: true } property && property.PropertyType == typeof(bool);
    public bool IsOn => Value is true;
    public bool CanChange => member is PropertyInfo { CanWrite: true };

    public string Text
    {
        get => Value switch
        {
            bool on => on ? "ON" : "OFF",
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            var other => other?.ToString() ?? "",
        };
        set => ((PropertyInfo)member).SetValue(target, value);
    }

    /// <summary>
    /// For properties only: the cast fails on a method, and so do Text, IsOn and Change.
    /// </summary>
    object? Value => ((PropertyInfo)member).GetValue(target);

    public static IEnumerable<DebugOption> Of(object target)
    {
        var type = target.GetType();
        // Indexers need arguments and are left out, as are property accessors, which count as
        // special names.
        var members = type.GetProperties(Declared).Where(property => property.GetIndexParameters().Length == 0).Cast<MemberInfo>()
            .Concat(type.GetMethods(Declared).Where(method => !method.IsSpecialName && method.GetParameters().Length == 0 && method.DeclaringType != typeof(object)));
        // Categories stand in the order in which they first appear. Sorting is stable, so members
        // of equal Order keep theirs, properties before methods.
        return members.Select(member => new DebugOption(target, member))
            .GroupBy(static option => option.Category).SelectMany(static category => category.OrderBy(static option => option.row.Order));
    }

    public void Call()
    {
        // A task is not awaited: the row refreshes while it may still run.
        if (((MethodInfo)member).Invoke(target, null) is Task task) task.Forget();
    }

    /// <summary>Switches, goes to the next name, or adds so many steps.</summary>
    public void Change(int steps)
    {
        var property = (PropertyInfo)member;
        // Numbers go through double and back to the type of the property: an int of 5 with a Step
        // of 10 becomes 15, or -5 for one step down.
        property.SetValue(target, Value switch
        {
            bool on => !on,
            Enum name => Next(name, steps),
            var number => Convert.ChangeType(Convert.ToDouble(number, CultureInfo.InvariantCulture) + steps * row.Step, property.PropertyType, CultureInfo.InvariantCulture),
        });
    }

    static object Next(Enum name, int steps)
    {
        var all = Enum.GetValues(name.GetType());
        // Adding the length keeps the sum from going below zero: one step back from the first of
        // three names is (0 - 1 + 3) % 3 = 2, the last.
        return all.GetValue((Array.IndexOf(all, name) + steps + all.Length) % all.Length)!;
    }
}
