/*
 * Fills one folder through eight open stores at once, then opens it anew and checks that each key
 * still gives its bytes.
 */
using Studio.Build;

public sealed class StoreTests
{
    /// <summary>Tests and builds run side by side, and many files are alike.</summary>
    [Fact]
    public void Several_programs_may_fill_one_store_at_once()
    {
        var folder = Directory.CreateTempSubdirectory("store-").FullName;
        try
        {
            Store[] open = [.. Enumerable.Range(0, 8).Select(_ => new Store(folder))];
            // Sixteen neighbouring keys share one content, so 800 keys give only 50 different ones
            // and equal bytes are often written at the same time.
            Parallel.For(0, 800, i => open[i % 8].GetOrMake($"{i}", () => [(byte)(i / 16)]));
            foreach (var store in open) store.Dispose();

            using var next = new Store(folder);
            // The maker throws, so an entry that was lost fails the test instead of being quietly
            // made again.
            for (var i = 0; i < 800; i++) Assert.Equal([(byte)(i / 16)], next.Read(next.GetOrMake($"{i}", () => throw new InvalidOperationException($"{i} was forgotten"))));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
