namespace Data;

/// <summary>Fixed names on the resource host.</summary>
public static class RuntimeConst
{
    public const string EncryptedAssetDirectoryName = "Asset";
}
