namespace Game;

/// <summary>What is still to be downloaded, and the questions about it.</summary>
public sealed class DownloadModel(IAssetManager assetManager)
{
    static readonly string[] Units = ["B", "KB", "MB", "GB"];

    CatalogItem[] catalogItems = [];
    long downloadSize;

    public async Task Loading()
    {
        catalogItems = await assetManager.GetAllCatalogItemsAsync(includeDownloadedFile: false, CancellationToken.None);
        downloadSize = catalogItems.Sum(item => item.Size);
    }

    /// <summary>Fetches what is missing, if the player wants to and there is room for it; false leads back.</summary>
    public async Task<bool> DownloadStart(Component owner)
    {
        if (downloadSize < 1) return true;
        if (!DiskSpace.HasRoomFor(catalogItems))
        {
            await DialogManager.Instance.ShowCommonDialog(
                StringDefine.ERROR_STORAGE_FULL_TITLE, StringDefine.ERROR_STORAGE_FULL_MESSAGE, layer: DialogType.Front);
            return false;
        }
        // Files of the program's own folder are no download to think about.
        if (!ServerConnection.Current.IsBuiltIn && !await DialogManager.Instance.ShowCommonDialog(
            StringDefine.DOWNLOAD_CONFIRM_TITLE, string.Format(StringDefine.DOWNLOAD_CONFIRM_MESSAGE, ToReadableSize(downloadSize)),
            StringDefine.DOWNLOAD_CONFIRM_BUTTON_OK, StringDefine.Common.BASE_BUTTON_TEXT_CLOSE, layer: DialogType.Front)) return false;

        LoadingManager.Instance.HideLoading(LoadingType.Footprints, force: true);
        using var cover = LoadingManager.Instance.Cover(LoadingType.Download);
        await owner.Wait.For(assetManager.DownloadCatalogItemsAsync(catalogItems));
        return true;
    }

    /// <summary>Whole units, the rest dropped.</summary>
    internal static string ToReadableSize(long size)
    {
        var unit = 0;
        while (size > 1024 && unit < Units.Length - 1)
        {
            size /= 1024;
            unit++;
        }
        return $"{size} {Units[unit]}";
    }
}
