/*
 * Describes the master tables by reflection over this assembly. ReadAll reads the columns of each
 * type from its properties with a Key attribute, and keeps the types that have at least one
 * MasterKey column, which sets master records apart from other serialized types.
 */
using System.Reflection;
using MessagePack;

namespace Data;

/// <summary>A column of a master table.</summary>
public sealed record MetaColumn(PropertyInfo Property, string WireKey, bool IsKey, bool IsAscending)
{
    public string Name => Property.Name;
}

/// <summary>A master table as its record declares it.</summary>
public sealed record MetaTable(Type RecordType, IReadOnlyList<MetaColumn> Columns)
{
    public string Name => RecordType.Name;

    internal static IReadOnlyDictionary<string, MetaTable> ReadAll()
    {
        var tables =
            from type in typeof(MetaTable).Assembly.GetTypes()
            let table = new MetaTable(type, ReadColumns(type))
            where table.Columns.Any(column => column.IsKey)
            select table;
        // The simple type name is the dictionary key, so two such records of equal name in
        // different namespaces would make this throw.
        return tables.OrderBy(table => table.Name, StringComparer.Ordinal).ToDictionary(table => table.Name);
    }

    static MetaColumn[] ReadColumns(Type record) =>
    [
        .. from property in record.GetProperties()
           let key = property.GetCustomAttribute<KeyAttribute>()
           where key is not null
           select new MetaColumn(
               property,
               key.StringKey!,
               property.IsDefined(typeof(MasterKeyAttribute)),
               property.IsDefined(typeof(AscendingAttribute))),
    ];
}
