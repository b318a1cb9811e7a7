namespace Gallery;

/// <summary>Knows which rows the tables have.</summary>
public interface IGenerateResolver
{
    /// <summary>Null for a table that nobody needs.</summary>
    IJsonData? CreateInstance(string tableName);
}
