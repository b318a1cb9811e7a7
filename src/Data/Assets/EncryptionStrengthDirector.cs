namespace Data;

/// <summary>Decides how strongly the producer of a catalog enciphers a file.</summary>
public static class EncryptionStrengthDirector
{
    public static int DecideStrength(bool isAssetBundle, string assetLoadPath)
    {
        if (isAssetBundle) return (int)EncryptionType.Xor;
        var isSecret = assetLoadPath == AssetDefine.MASTER_LOAD_PATH || assetLoadPath.StartsWith("Script/", StringComparison.Ordinal);
        return (int)(isSecret ? EncryptionType.Aes : EncryptionType.None);
    }
}
