namespace Gallery;

/// <summary>Fetches lists of files, one file after the other. Whoever listens decides what becomes of an error.</summary>
sealed class AssetListDownload(string baseUrl)
{
    /// <summary>The listener's word; null while it is waited for. One word answers every list that waits.</summary>
    bool? answer;

    public void Resume() => answer = true;

    public void Cancel() => answer = false;

    /// <returns>Whether all of them are there.</returns>
    public async Task<bool> Run(IReadOnlyList<AssetData> assets, DownloadAssetEvent? listener)
    {
        var files = assets.GroupBy(static asset => asset.DownloadFileInfo.Hash).Select(static sharing => sharing.ToArray()).ToArray();
        long need = assets.Sum(static asset => (long)asset.Size), free = Platform.Files.FreeBytes;
        if (need > free && !await Ask(listener, DownloadAssetEvent.ErrorType.DiskSizeShortage, null, new(free, need))) return false;

        listener?.OnNotify?.Invoke(DownloadAssetEvent.NotifyType.DownloadStart, null, new(0, files.Length));
        for (var i = 0; i < files.Length; i++)
        {
            while (!await Fetch(files[i], listener))
                if (!await Ask(listener, DownloadAssetEvent.ErrorType.DownloadError, files[i][0])) return false;
            listener?.OnNotify?.Invoke(DownloadAssetEvent.NotifyType.DownloadOne, files[i][0], new(i + 1, files.Length));
        }
        listener?.OnNotify?.Invoke(DownloadAssetEvent.NotifyType.Complete, null, null);
        return true;
    }

    async Task<bool> Ask(
        DownloadAssetEvent? listener, DownloadAssetEvent.ErrorType error, AssetData? asset, DownloadAssetEvent.ArgsDiskSizeShortage? shortage = null)
    {
        answer = null;
        if (listener?.OnError?.Invoke(error, asset, shortage) != true) return false;
        await ResourcesSystem.Instance.Wait.Until(() => answer is not null);
        return answer == true;
    }

    /// <summary>Fetches once what several assets share, and keeps it under the name of each.</summary>
    async Task<bool> Fetch(AssetData[] sharing, DownloadAssetEvent? listener)
    {
        var asset = sharing[0];
        var file = asset.DownloadFileInfo;
        var paths = sharing.Select(AssetCache.PathOf).Distinct().ToArray();
        if (asset.AssetType is AssetData.Type.Unknown or AssetData.Type.ZipArchive || paths.Contains(null))
        {
            Log.Error($"unknown file type. type={asset.AssetType} path={file.Path}");
            return false;
        }
        var reply = await Platform.Http.Send(new(baseUrl + file.Path)
        {
            LimitIsIdle = true,
            Progress = share => listener?.OnProgress?.Invoke(asset, share),
        });
        if (reply is not { Outcome: HttpOutcome.Reply, Status: >= 200 and < 300 } || SystemUtility.ComputeHashMD5(reply.Body) != file.Hash) return false;
        foreach (var path in paths) FileAccessor.SaveBytes(path!, reply.Body);
        return true;
    }
}
