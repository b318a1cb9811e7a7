using Engine;

public sealed class DownloadTests : AssetTest
{
    [Fact]
    public void Fetches_what_is_missing_six_at_a_time_and_reports_to_the_end()
    {
        for (var i = 0; i < 40; i++) Host.Add($"a{i}");
        var manager = Ready();
        Host.HoldUntil = 6;
        Fetch(manager);

        Assert.Equal(6, Host.MostAtOnce);
        Assert.Equal((40, 1f), (Progress.Reports[^1].DownloadedCount, Progress.Reports[^1].Progress));
        Assert.Equal(1, Progress.Completed);
        Assert.Empty(Driver.Finish(manager.GetAllCatalogItemsAsync(includeDownloadedFile: false, default)));
    }

    [Theory]
    [InlineData(Trouble.Missing)]
    [InlineData(Trouble.CutOff)]
    [InlineData(Trouble.OtherPage)]
    public void A_file_that_never_comes_whole_is_tried_four_times_and_never_stored(object trouble)
    {
        var item = Host.Add("a");
        var manager = Ready();
        Host.Troubles[item.FileName] = (Trouble)trouble;
        Retries.Enqueue(false);

        Assert.Throws<OperationCanceledException>(() => Fetch(manager));
        Assert.Equal(4, Host.Count("a"));
        Assert.False(Machine.Files.Exists(manager.GetStorePath(item.FileName)));
        Assert.Equal(1, Progress.Errors);
        Assert.False(Machine.Device.KeepAwake);
    }

    [Fact]
    public void A_retry_asks_for_everything_unfinished_and_for_nothing_else()
    {
        for (var i = 0; i < 20; i++) Host.Add($"a{i}");
        var manager = Ready();
        Host.Troubles["f-a3"] = Trouble.Missing;
        Retries.Enqueue(true);
        Retries.Enqueue(false);
        Assert.Throws<OperationCanceledException>(() => Fetch(manager));
        var stored = Host.Items.Where(item => Machine.Files.Exists(manager.GetStorePath(item.FileName))).Select(item => item.FileName).ToHashSet();
        Host.Requests.Clear();
        Host.Troubles.Clear();

        Assert.Throws<OperationCanceledException>(() => Fetch(manager));
        Assert.Empty(Host.Requests);
        Fetch(Create());
        Assert.Equal(Host.Items.Select(item => item.FileName).Except(stored).Order(), Host.Requests.Order());
    }

    [Fact]
    public void A_disk_that_fills_up_is_told_of_and_the_download_goes_on_when_there_is_room()
    {
        var item = Host.Add("a");
        var manager = Ready();
        Machine.Disk.FreeBytes = item.Size - 1;
        Retries.Enqueue(true);
        DiskFull = () => Machine.Disk.FreeBytes = 5000;

        Fetch(manager);

        Assert.Empty(Retries);
        Assert.True(Machine.Files.Exists(manager.GetStorePath(item.FileName)));
    }

    [Fact]
    public void Whoever_waits_for_a_download_that_is_given_up_ends_with_it()
    {
        Host.Add("a");
        Host.Add("b");
        var manager = Ready();
        Host.Troubles["f-a"] = Trouble.Missing;
        Retries.Enqueue(false);
        Task[] loads = [manager.LoadImmediatelyAsync<TextFile>("a"), manager.LoadImmediatelyAsync<TextFile>("b")];
        Driver.Until(() => loads.All(load => load.IsCompleted));
        Assert.All(loads, load => Assert.True(load.IsCanceled));
    }

    [Fact]
    public void A_catalog_that_cannot_be_used_leaves_the_one_before()
    {
        var good = Host.Add("a");
        var manager = Ready();
        var files = Host.Files;
        Action<CatalogItem>[] mistakes =
        [
            item => item.FileName = "../x",
            item => item.FileName = good.FileName,
            item => item.Size = -1,
            item => item.LoadPath = "a",
        ];
        foreach (var mistake in mistakes)
        {
            var item = Host.Add("b");
            mistake(item);
            Assert.Throws<InvalidDataException>(() => Driver.Finish(manager.UpdateVersion("2")));
            Host.Items.Remove(item);
            Assert.False(manager.ShouldUpdate("1"));
            Assert.True(Create().ExistsInCatalog("a"));
        }
    }

    [Fact]
    public void Files_of_earlier_versions_are_found_and_deleted()
    {
        Host.Add("a");
        var manager = Ready();
        Fetch(manager);
        Machine.Files.Write(manager.GetStorePath("old"), [1, 2]);
        var unusable = Driver.Finish(manager.CollectUnusableFilesAsync(default));
        Assert.Equal(("old", 2L), (unusable.Single().FileName, unusable.Single().Size));
        Driver.Finish(manager.DeleteFilesAsync(unusable, default));
        Assert.Single(Driver.Finish(manager.CollectAllAssetFilesAsync(default)));
    }

    /// <summary>Else the clearing at a login would take away the files of a running download.</summary>
    [Fact]
    public void Unfinished_files_are_not_listed_and_go_at_the_next_login()
    {
        var manager = Ready();
        var half = manager.GetStorePath("unfinished/f-a");
        Machine.Files.Write(half, [1]);
        Assert.Empty(Driver.Finish(manager.CollectAllAssetFilesAsync(default)));
        Create();
        Assert.False(Machine.Files.Exists(half));
    }

    void Fetch(RuntimeAssetManager manager) =>
        Driver.Finish(manager.DownloadCatalogItemsAsync(Driver.Finish(manager.GetAllCatalogItemsAsync(false, default))));
}
