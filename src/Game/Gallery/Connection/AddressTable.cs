using Brisolen;
using Brisolen.Extensions;

namespace Gallery;

/// <summary>The addresses that one can ask. They lie in the profile, where one may edit them.</summary>
sealed class AddressTable : IGenerateResolver
{
    const string Name = "server_address", Ending = ".json";

    static readonly Type[] RowClasses = [typeof(ServerAddress)];

    public static string Path => MasterDataManager.GetPath(Name, Ending);

    /// <summary>Empty when the file cannot be read; the log says why.</summary>
    public IReadOnlyList<ServerAddress> Read()
    {
        foreach (var name in new[] { MasterDataManager.MASTER_CATALOG, Name })
            if (FileAccessor.LoadBytes(MasterDataManager.GetPath(name, Ending)) is null) Restore(name);
        MasterDataManager.Instance.Initialize(this);
        return MasterDataManager.Instance.LoadTable(Name) ? MasterDataManager.Instance.GetTableForList<ServerAddress>(Name) : [];
    }

    public void Restore() => Restore(Name);

    /// <summary>The name of a table leads to the class of its rows.</summary>
    IJsonData? IGenerateResolver.CreateInstance(string tableName)
    {
        var rowClass = Array.Find(RowClasses, type => type.Name == tableName.ConvertSnakelCaseToPascalCase());
        return rowClass is null ? null : (IJsonData?)Activator.CreateInstance(typeof(JsonData<>).MakeGenericType(rowClass));
    }

    static void Restore(string name) =>
        FileAccessor.SaveBytes(MasterDataManager.GetPath(name, Ending), Resources.Get<TextFile>(BrisolenPath.ToResources(name))!.Bytes);
}
