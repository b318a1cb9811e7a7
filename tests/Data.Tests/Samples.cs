using System.Reflection;
using MessagePack;

namespace Data.Tests;

/// <summary>Makes records whose every field holds a value of its own.</summary>
static class Samples
{
    public static IEnumerable<Type> Records { get; } =
        [.. typeof(Wire).Assembly.GetTypes().Where(type => type.IsDefined(typeof(MessagePackObjectAttribute), inherit: false))];

    public static PropertyInfo[] FieldsOf(Type record) =>
        [.. record.GetProperties().Where(property => property.IsDefined(typeof(KeyAttribute)))];

    public static object Of(Type type)
    {
        var seed = 0;
        return Of(type, ref seed);
    }

    /// <summary>Rows with keys of their own.</summary>
    public static Array Rows(Type record, int count)
    {
        var seed = 0;
        var rows = Array.CreateInstance(record, count);
        for (var i = 0; i < count; i++) rows.SetValue(Of(record, ref seed), i);
        return rows;
    }

    static object Of(Type type, ref int seed)
    {
        if (type == typeof(int)) return ++seed * 1000;
        if (type == typeof(long)) return ++seed + (1L << 40);
        if (type == typeof(string)) return $"文{++seed}";
        if (type.IsArray)
        {
            var element = type.GetElementType()!;
            var array = Array.CreateInstance(element, 2);
            for (var i = 0; i < 2; i++) array.SetValue(Of(element, ref seed), i);
            return array;
        }

        var record = Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type)) field.SetValue(record, Of(field.PropertyType, ref seed));
        return record;
    }
}
