namespace Data;

/// <summary>The folders of the asset tree and the name of the master data file.</summary>
public static class AssetDefine
{
    public const string ASSET_BUNDLE_PATH = "Assets/AssetBundle";
    public const string RAW_ASSET_PATH = "RawAssets";
    public const string MASTER_FILE_NAME = "MasterData.bytes";
    public const string MASTER_LOAD_PATH = "MasterData_bytes";
}
