namespace Gallery;

/// <summary>A table that the framework shall know.</summary>
public sealed record MasterCatalog(string Table, string File = "", int DeleteFlag = 0);
