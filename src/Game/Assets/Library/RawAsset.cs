namespace Game;

/// <summary>A downloaded file as it is. <c>Data</c> is null when only the file was asked for.</summary>
public sealed record RawAsset(string AbsolutePath, byte[]? Data, CatalogItem CatalogItem);
