namespace Data;

/// <summary>One file that can be downloaded, with the load paths that it needs beside it.</summary>
public sealed class CatalogItem
{
    public string LoadPath { get; set; } = "";
    public string AssetPath { get; set; } = "";
    public string FileName { get; set; } = "";
    public bool IsAssetBundle { get; set; }

    /// <summary>Length of the stored, still enciphered file.</summary>
    public long Size { get; set; }

    /// <summary>MD5 of the stored, still enciphered file in lower-case hexadecimal digits.</summary>
    public string Hash { get; set; } = "";

    public int DownloadStep { get; set; }
    public int EncryptionType { get; set; }
    public List<string>? Dependencies { get; set; }

    /// <summary>In what a stored file differs from this entry; null when it is the right one.</summary>
    public string? FaultOf(ReadOnlySpan<byte> file)
    {
        if (file.Length != Size) return $"{file.Length} bytes instead of {Size}";
        return RuntimeUtility.BytesToMd5(file) == Hash ? null : "the hash differs";
    }
}
