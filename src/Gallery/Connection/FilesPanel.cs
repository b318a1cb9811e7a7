/*
 * Downloads up to thirty catalogue files and shows the state of each as a coloured mark. Find
 * fills the list once the database is loaded, Fetch downloads what is missing, and Clear empties
 * the cache; all three run through Work, which locks the buttons meanwhile. Fetch gives one file a
 * wrong hash on purpose, so that the download calls Ask and waits. Resume puts the right hash back
 * and lets it go on, while the other button cancels the list.
 */
namespace Gallery;

/// <summary>Fetches thirty files of the running server in one list, and stumbles over one of them.</summary>
public sealed class FilesPanel : Component
{
    const int Most = 30, Spoilt = 17;
    const float Jump = 1.7f, JumpTime = 0.3f;

    static readonly Color Missing = Color.Parse("#E3C9A4"), Present = Color.Parse("#4FBF9F"), Faulty = Color.Parse("#E8503A");

    /// <summary>
    /// A mark and its file share an index, so there must be at least as many marks as files.
    /// </summary>
    [Wired] Image[] marks = null!;
    [Wired] Text filesText = null!;
    [Wired] Button fetchButton = null!;
    [Wired] Button clearButton = null!;
    [Wired] Button resumeButton = null!;
    [Wired] Button giveUpButton = null!;

    AssetData[] files = [];
    AssetData? faulty;

    protected override void OnCreate()
    {
        fetchButton.Clicked.Add(() => Work(Fetch).Forget());
        clearButton.Clicked.Add(() => Work(Clear).Forget());
        resumeButton.Clicked.Add(Resume);
        giveUpButton.Clicked.Add(UResources.CancelDownloadAndCacheAssetList);
        foreach (var mark in marks) mark.Color = Missing;
        Switch(isWorking: false);
        if (DatabaseManager.Instance.IsLoaded) Work(Find).Forget();
        else fetchButton.Interactable = clearButton.Interactable = false;
    }

    /// <summary>A list that waits for a word would wait for ever.</summary>
    protected override void OnDestroy() => UResources.CancelDownloadAndCacheAssetList();

    async Task Work(Func<Task> work)
    {
        Switch(isWorking: true);
        try
        {
            await work();
        }
        finally
        {
            // The buttons come back even when the work throws.
            Switch(isWorking: false);
        }
    }

    async Task Find()
    {
        // The address of the assets must be set before anything is fetched from it.
        UResources.Initialize(
            $"{NetWorkManager.Instance.NetworkInfo.ResourceHost}/asset/{AppManager.Instance.AssetVersion}/Android/{RuntimeConst.EncryptedAssetDirectoryName}/");
        var items = await Wait.For(AssetManager.GetAssetManager().GetAllCatalogItemsAsync(includeDownloadedFile: true, Gone));
        files = [.. items.Take(Most).Select(DataOf)];
        await ShowMissing();
    }

    async Task Fetch()
    {
        var missing = await ShowMissing();
        // The file is spoilt only if the list reaches index 17 and that file is missing. The
        // changed copy goes into DownloadFileInfo, while the file's own Hash stays right for
        // Resume.
        if (files.ElementAtOrDefault(Spoilt) is { } spoilt && missing.Contains(spoilt)) spoilt.DownloadFileInfo = spoilt.DownloadFileInfo with { Hash = new('0', 32) };
        // The result is false when the list was given up, which the text then tells.
        var isWhole = await Wait.For(UResources.DownloadAndCacheAssetList(missing, new() { OnNotify = Count, OnError = Ask }));
        filesText.Value = isWhole ? "ぜんぶ そろいました。" : "とちゅうで やめました。";
    }

    async Task Clear()
    {
        await Wait.For(UResources.ClearUnusedCache([]));
        await ShowMissing();
    }

    async Task<IReadOnlyList<AssetData>> ShowMissing()
    {
        var missing = await Wait.For(UResources.CheckCachedAssetList(files));
        for (var i = 0; i < files.Length; i++) marks[i].Color = missing.Contains(files[i]) ? Missing : Present;
        // With 30 files of which 12 are missing, this reads 18 / 30.
        filesText.Value = $"{files.Length - missing.Count} / {files.Length}";
        return missing;
    }

    void Count(DownloadAssetEvent.NotifyType type, AssetData? file, DownloadAssetEvent.ArgsDownload? args)
    {
        // Only DownloadOne is taken to carry a file and counts; other notices are left alone.
        if (type != DownloadAssetEvent.NotifyType.DownloadOne) return;
        filesText.Value = $"{args!.DownloadCount} / {args.TotalCount}";
        Mark(file!, Present);
    }

    /// <summary>Holds the list until a button is pressed, if there is still one to press.</summary>
    bool Ask(DownloadAssetEvent.ErrorType type, AssetData? file, DownloadAssetEvent.ArgsDiskSizeShortage? shortage)
    {
        // No file means that disk space ran short. Resume then finds null and changes no hash.
        faulty = file;
        // People count from one: the file at index 17 is called the 18th.
        filesText.Value = file is null ? "あいている ばしょが たりません。" : $"{Array.IndexOf(files, file) + 1}ばんめの ファイルが ただしく とどきません。";
        if (file is not null) Mark(file, Faulty);
        resumeButton.Node.Visible = giveUpButton.Node.Visible = true;
        return this.Exists();
    }

    void Resume()
    {
        // Hash still holds the value from the catalogue, so the next try is checked against the
        // right one.
        if (faulty is not null) faulty.DownloadFileInfo = faulty.DownloadFileInfo with { Hash = faulty.Hash };
        // The Work that began the download is still running, so the main buttons stay locked; this
        // call hides the two that Ask has shown.
        Switch(isWorking: true);
        UResources.ResumeDownloadAndCacheAssetList();
    }

    void Mark(AssetData file, Color color)
    {
        var mark = marks[Array.IndexOf(files, file)];
        mark.Color = color;
        // The mark is enlarged at once and then shrinks back to its normal size, which draws the
        // eye to it.
        mark.Node.Scale = new(Jump);
        mark.ScaleTo(1, JumpTime, Ease.OutBack);
    }

    void Switch(bool isWorking)
    {
        fetchButton.Interactable = clearButton.Interactable = !isWorking;
        // Both are hidden in either state; only Ask shows them.
        resumeButton.Node.Visible = giveUpButton.Node.Visible = false;
    }

    /// <summary>
    /// The hash is stored twice in upper case: once for the download, which Fetch may spoil, and
    /// once as the value to restore from.
    /// </summary>
    static AssetData DataOf(CatalogItem item) => new()
    {
        AssetType = AssetData.Type.BinaryData,
        FileName = item.FileName,
        Hash = item.Hash.ToUpperInvariant(),
        Size = (int)item.Size,
        DownloadFileInfo = new(item.FileName, item.Hash.ToUpperInvariant()),
    };
}
