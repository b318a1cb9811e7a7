namespace Data;

/// <summary>One asset as its producer describes it: the path in the asset tree and the path by which the game asks for it.</summary>
public sealed class AssetTarget
{
    public string LoadPath { get; set; } = "";
    public string AssetPath { get; set; } = "";
    public int EncryptionType { get; set; }
    public List<string>? IncludeAssetPaths { get; set; }
    public int DownloadStep { get; set; }

    public override string ToString() =>
        $"LoadPath: {LoadPath}, AssetPath: {AssetPath}, EncryptionType: {EncryptionType}, DownloadStep: {DownloadStep}";
}
