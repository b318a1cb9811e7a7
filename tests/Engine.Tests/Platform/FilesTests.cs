namespace Engine.Tests;

public sealed class FilesTests : IDisposable
{
    readonly string profile = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    public void Dispose()
    {
        if (Directory.Exists(profile)) Directory.Delete(profile, recursive: true);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Both_disks_behave_alike(bool inMemory)
    {
        IFiles files = inMemory ? new MemoryFiles() : new DesktopFiles(profile);
        files.Write("data/a/one", [1]);
        files.Write("data/a/one", [1, 2]);
        using (var stream = files.Create("data/two")) stream.Write([3]);
        Assert.Equal(["data/two"], files.List("data"));
        Assert.Equal(["data/a/one"], files.List("data/a"));
        Assert.Equal(["data/a"], files.ListFolders("data"));
        Assert.Empty(files.ListFolders("data/a"));
        Assert.Equal(2, files.Size("data/a/one"));

        files.Move("data/two", "cache/b/two");
        Assert.Equal([3], files.Read("cache/b/two"));
        files.DeleteFolder("data");
        files.Delete("data/never");
        Assert.Empty(files.List("data/a"));
        Assert.True(files.FreeBytes > 0);
        Assert.Throws<FileNotFoundException>(() => files.Size("data/two"));
    }

    [Theory]
    [InlineData("data/../secret"), InlineData("/etc/passwd"), InlineData("other/a"), InlineData(@"data\..\a"), InlineData("data//a")]
    public void No_path_leaves_the_folders(string path) =>
        Assert.Throws<ArgumentException>(() => new DesktopFiles(profile).Exists(path));
}
