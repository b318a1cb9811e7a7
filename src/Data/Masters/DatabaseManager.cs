namespace Data;

/// <summary>Holds the present master data, with a property for each table.</summary>
public sealed partial class DatabaseManager
{
    MemoryDatabase? database;

    public bool IsLoaded => database is not null;

    public MemoryDatabase Current => database ?? throw new InvalidOperationException("No master data is loaded");

    /// <summary>Replaces the master data; a file that cannot be read leaves the present data in use.</summary>
    /// <exception cref="WireException">The file is damaged.</exception>
    public void Preload(ReadOnlyMemory<byte> masterData) => database = new MemoryDatabase(masterData);

    public void Preload(MemoryDatabase masterData) => database = masterData;
}
