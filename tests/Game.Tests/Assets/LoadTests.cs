/*
 * Pins down how the runtime asset manager counts, downloads, queues and releases assets against a
 * scripted host. Items are added to the host first, since Ready then gives a manager that knows
 * them. Load and the driver's Finish run frames until a task ends, and Counter shows the reference
 * counts. Tests that need a second manager dispose of the first and call Create, which finds the
 * files already stored on the same machine.
 */
using Engine;

public sealed class LoadTests : AssetTest
{
    [Fact]
    public void Counts_an_asset_with_all_it_needs_and_lets_go_of_it_at_the_last_unload()
    {
        Host.Add("a", "b", "c");
        Host.Add("b", "c");
        Host.Add("c");
        var manager = Ready();

        Assert.Equal("a", Load(manager, "a"));
        // c counts twice for one load of a: once because a needs it and once because b does.
        Assert.Equal([("a", 1), ("b", 1), ("c", 2)], Counter.Select(entry => (entry.Key, entry.Value)).Order());
        Assert.Equal("a", Load(manager, "a"));
        // A second load counts the whole tree again, so c goes from 2 to 4, and one unload takes 2
        // back.
        Assert.Equal(4, Counter["c"]);

        manager.Unload("a");
        Assert.Equal(2, Counter["c"]);
        manager.Unload("a");
        Assert.Empty(Counter);
        Assert.Equal("a", Load(manager, "a"));
        // Opening it again after the last unload reads the stored file, so the host was asked once
        // in total.
        Assert.Equal(1, Host.Count("a"));
    }

    [Fact]
    public void Things_that_need_each_other_still_open()
    {
        Host.Add("a", "b");
        Host.Add("b", "a");
        Assert.Equal("a", Load(Ready(), "a"));
        // Each is counted once although a leads to b and b back to a, so the walk must stop at
        // what it has already met.
        Assert.Equal([("a", 1), ("b", 1)], Counter.Select(entry => (entry.Key, entry.Value)).Order());
    }

    /// <summary>There are more ways to the last one than anybody could walk.</summary>
    [Fact]
    public void A_catalog_may_branch_as_often_and_reach_as_deep_as_it_likes()
    {
        const int depth = 20_000;
        // Each item names the next one twice, which doubles the ways at every step. A walk without
        // a memory of visited items would never end, and a recursive one could exhaust the stack.
        for (var i = 0; i < depth; i++) Host.Items.Add(new() { LoadPath = $"{i}", FileName = $"{i}", Dependencies = [$"{i + 1}", $"{i + 1}"] });
        Host.Add($"{depth}");
        var manager = Ready();
        Assert.False(manager.HasDownloaded("0"));
        Assert.Equal(depth + 1, Driver.Finish(manager.GetCatalogItemsAsync(0, includeDownloadedFile: true, default)).Length);
    }

    [Fact]
    public void Overlapping_loads_open_a_file_once_and_what_is_open_comes_within_the_call()
    {
        Host.Add("a");
        var manager = Ready();
        // The second call starts before the first has finished; both share one file but count
        // separately.
        var (first, second) = (manager.LoadImmediatelyAsync<TextFile>("a"), manager.LoadImmediatelyAsync<TextFile>("a"));
        Driver.Finish(Task.WhenAll(first, second));

        Assert.Same(first.Result, second.Result);
        Assert.Equal(2, Counter["a"]);
        Assert.True(manager.LoadImmediatelyAsync<TextFile>("a").IsCompletedSuccessfully);
    }

    [Fact]
    public void Queued_orders_come_back_in_their_order_and_stay_queued_after_a_failure()
    {
        Host.Add("a");
        Host.Add("raw", isBundle: false, [1, 2, 3]);
        var manager = Ready();
        var heard = new List<string>();
        manager.LoadRaw("raw", withData: true, raw => heard.Add($"raw {raw.Data!.Length}"));
        manager.Load<TextFile>("a", file => heard.Add(file!.Text));
        Host.Troubles["f-a"] = Trouble.Missing;
        // Answers the question whether to try again with no, which ends the wait as cancelled.
        Retries.Enqueue(false);
        Assert.Throws<OperationCanceledException>(() => Driver.Finish(manager.Wait()));
        // The raw file had no trouble of its own, yet its callback is held back too.
        Assert.Empty(heard);

        Host.Troubles.Clear();
        manager.Dispose();
        var next = Create();
        next.LoadRaw("raw", withData: false, raw => heard.Add($"file {raw.Data is null}"));
        next.LoadRaw("raw", withData: true, raw => heard.Add($"raw {raw.Data!.Length}"));
        next.Load<TextFile>("a", file => heard.Add(file!.Text));
        Driver.Finish(next.Wait());
        // The asset is reported before the raw files although it was queued last; the raw orders
        // keep their own sequence. Without withData, Data is null.
        Assert.Equal(["a", "file True", "raw 3"], heard);
    }

    [Fact]
    public void Unknown_paths_and_other_types_are_told_apart()
    {
        Host.Add("a");
        var manager = Ready();
        var missing = Assert.Throws<NullAssetException>(() => Load(manager, "nowhere"));
        Assert.Equal("存在しないアセットバンドルが指定されました。nowhere", missing.Message);
        Assert.Empty(Counter);
        // A known path asked for as the wrong type gives null, whereas an unknown path throws.
        Assert.Null(Driver.Finish(manager.LoadImmediatelyAsync<Picture>("a")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_damaged_file_is_fetched_again_within_the_same_load(bool isShort)
    {
        var item = Host.Add("a");
        var manager = Ready();
        Load(manager, "a");
        manager.Dispose();

        var path = manager.GetStorePath(item.FileName);
        var bytes = Machine.Files.Read(path);
        // One case drops the last byte, the other flips a bit and keeps the length, so a check of
        // the size alone would miss it.
        if (isShort) bytes = bytes[..^1];
        else bytes[^1] ^= 1;
        Machine.Files.Write(path, bytes);

        Assert.Equal("a", Load(Create(), "a"));
        // One download for the first load and one to replace the damaged file.
        Assert.Equal(2, Host.Count("a"));
    }

    [Fact]
    public void A_manager_that_goes_ends_its_loads_and_leaves_nothing_to_the_next()
    {
        Host.Add("a");
        var manager = Ready();
        var running = manager.LoadImmediatelyAsync<TextFile>("a");
        manager.Dispose();

        Assert.Throws<ObjectDisposedException>(() => Driver.Finish(running));
        Assert.Throws<ObjectDisposedException>(() => Load(manager, "a"));
        // The load that was cut off must not leave a count behind for the next manager.
        Assert.Empty(Counter);
        Assert.Equal("a", Load(Create(), "a"));
    }
}
