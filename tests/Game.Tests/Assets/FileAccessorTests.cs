/*
 * Takes FileAccessor through one save, copy and clear of its storage and cache folders, on a test
 * machine made for this run.
 */
using Engine;

public sealed class FileAccessorTests
{
    [Fact]
    public void Files_are_kept_copied_with_their_folders_and_deleted_without_the_preferences()
    {
        using var driver = new Driver(new TestMachine(), typeof(SceneCustomBase).Assembly);
        var data = FileAccessor.StoragePath;
        Assert.Null(FileAccessor.LoadBytes(data + "/none"));
        Assert.False(FileAccessor.Delete(data + "/none"));

        Platform.Preferences.Set("Uuid", "key");
        FileAccessor.SaveString(data + "/a/text", "トヴリク");
        // The inner data/a must survive in cache/copy/data/a/bytes: the copy swaps just the
        // leading source folder for the target.
        FileAccessor.SaveMemoryStream(data + "/a/data/a/bytes", new([1, 2, 3]));
        // Expected to be missing from the copy, although its folder is copied.
        FileAccessor.SaveBytes(data + "/a/b/.DS_Store", [0]);
        FileAccessor.CopyDirectory(data + "/a", FileAccessor.CachePath + "/copy");
        FileAccessor.DeleteSaveAll();

        Assert.Empty(Platform.Files.ListFolders(data));
        // The preference was stored before DeleteSaveAll and must outlast it.
        Assert.Equal("key", Platform.Preferences.Get("Uuid", ""));
        Assert.Equal("トヴリク", FileAccessor.LoadString("cache/copy/text"));
        Assert.Equal([1, 2, 3], FileAccessor.LoadBytes("cache/copy/data/a/bytes")!);
        Assert.False(Platform.Files.Exists("cache/copy/b/.DS_Store"));
        FileAccessor.DeleteCacheAll();
        Assert.Empty(Platform.Files.ListFolders("cache"));
    }
}
