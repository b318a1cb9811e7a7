namespace Gallery;

/// <summary>The addresses that one can ask. They lie in the profile, where one may edit them.</summary>
sealed class AddressTable : IGenerateResolver
{
    const string Name = "server_address", Ending = ".json";

    static readonly string[] Files = [MasterDataManager.MASTER_CATALOG, Name];
    static readonly Type[] RowClasses = [typeof(ServerAddress)];

    public static string Path => PathOf(Name);

    /// <summary>Empty when the file cannot be read; the log says why.</summary>
    public IReadOnlyList<ServerAddress> Read()
    {
        foreach (var file in Files.Where(static file => !Platform.Files.Exists(PathOf(file)))) Restore(file);
        var tables = MasterDataManager.Instance;
        tables.Initialize(this);
        return tables.LoadTable(Name) ? [.. tables.GetTableForList<ServerAddress>(Name).Where(static row => row is { Label: not null, Url: not null })] : [];
    }

    /// <summary>As the program brought it along.</summary>
    public void Restore()
    {
        Array.ForEach(Files, Restore);
        MasterDataManager.Instance.Reset();
    }

    /// <summary>The name of a table leads to the class of its rows.</summary>
    IJsonData? IGenerateResolver.CreateInstance(string tableName)
    {
        var rowClass = Array.Find(RowClasses, type => type.Name == tableName.ConvertSnakeCaseToPascalCase());
        return rowClass is null ? null : (IJsonData?)Activator.CreateInstance(typeof(JsonData<>).MakeGenericType(rowClass));
    }

    static string PathOf(string file) => MasterDataManager.GetPath(file, Ending);

    static void Restore(string file) => FileAccessor.SaveBytes(PathOf(file), Resources.Get<TextFile>(BrisolenPath.ToResources(file))!.Bytes);
}
