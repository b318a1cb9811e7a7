namespace Game;

/// <summary>A stored asset file.</summary>
public readonly record struct AssetFileInfo(string FileName, string StorePath, long Size);
