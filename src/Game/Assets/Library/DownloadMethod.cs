namespace Game;

/// <summary>How a download was asked for.</summary>
public enum DownloadMethod { Wait = 0, Immediately = 1, DownloadCatalogItems = 2 }
