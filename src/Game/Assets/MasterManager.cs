namespace Game;

/// <summary>Brings the downloaded master data into the database.</summary>
public sealed class MasterManager
{
    static readonly PerLoop<MasterManager> Shared = new(() => new());

    MasterManager() { }

    public static MasterManager Instance => Shared.Value;

    /// <summary>True once a load has succeeded.</summary>
    public bool IsLoaded { get; private set; }

    public async Task LoadMasterData()
    {
        var file = await AssetManager.GetAssetManager().LoadRawImmediatelyAsync(AssetDefine.MASTER_LOAD_PATH, withData: true);
        using (Loop.Work()) DatabaseManager.Instance.Preload(await Task.Run(() => new MemoryDatabase(file.Data!)));
        IsLoaded = true;
    }
}
