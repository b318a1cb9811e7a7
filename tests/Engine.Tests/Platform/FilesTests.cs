/*
 * Holds the disk in memory and the one on the desktop to the same behaviour, then checks that the
 * desktop one stays inside its profile folder. Each test gets a random folder below the system's
 * temporary one, removed in Dispose. The link tests prepare the folder with plain System.IO calls
 * first and look at the outside afterwards in the same way, so that the class under test does not
 * vouch for itself.
 */
namespace Engine.Tests;

public sealed class FilesTests : IDisposable
{
    readonly string profile = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    public void Dispose()
    {
        // The tests in memory and those of refused paths may never create the folder, and deleting
        // a missing one throws.
        if (Directory.Exists(profile)) Directory.Delete(profile, recursive: true);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Both_disks_behave_alike(bool inMemory)
    {
        IFiles files = inMemory ? new MemoryFiles() : new DesktopFiles(profile);
        files.Write("data/a/one", [1]);
        // A second write replaces the content, which the size of 2 further down confirms.
        files.Write("data/a/one", [1, 2]);
        using (var stream = files.Create("data/two")) stream.Write([3]);
        // Lists the files directly in the folder, with their full path; "data/a/one" belongs to
        // the folder below.
        Assert.Equal(["data/two"], files.List("data"));
        Assert.Equal(["data/a/one"], files.List("data/a"));
        Assert.Equal(["data/a"], files.ListFolders("data"));
        Assert.Empty(files.ListFolders("data/a"));
        Assert.Equal(2, files.Size("data/a/one"));

        // The target folder does not exist yet and is made by the move.
        files.Move("data/two", "cache/b/two");
        Assert.Equal([3], files.Read("cache/b/two"));
        files.DeleteFolder("data");
        // Deleting what is not there passes in silence, and so does listing a deleted folder, but
        // asking for a missing file's size throws.
        files.Delete("data/never");
        Assert.Empty(files.List("data/a"));
        Assert.True(files.FreeBytes > 0);
        Assert.Throws<FileNotFoundException>(() => files.Size("data/two"));
    }

    [Theory]
    [InlineData("data/../secret"), InlineData("/etc/passwd"), InlineData("other/a"), InlineData(@"data\..\a"), InlineData("data//a")]
    public void No_path_leaves_the_folders(string path) =>
        Assert.Throws<ArgumentException>(() => new DesktopFiles(profile).Exists(path));

    [Theory]
    [InlineData("settings/vault"), InlineData("settings/vault.new")]
    public void What_is_written_never_follows_a_link_out_of_the_profile(string link)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Only administrators make links there");
        // Lies below the profile so that Dispose removes it, yet apart from the settings folder
        // that is written to.
        var outside = Path.Combine(profile, "outside");
        Directory.CreateDirectory(Path.Combine(profile, "settings"));
        File.WriteAllText(outside, "mine");
        File.CreateSymbolicLink(Path.Combine(profile, link), outside);

        var files = new DesktopFiles(profile);
        files.Write("settings/vault", [1]);
        // The new content must be readable under its path while the link's target keeps its own.
        Assert.Equal([1], files.Read("settings/vault"));
        Assert.Equal("mine", File.ReadAllText(outside));
    }

    [Theory]
    [InlineData("data"), InlineData("data/asset"), InlineData("cache")]
    public void What_is_deleted_never_lies_behind_a_link_out_of_the_profile(string link)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Only administrators make links there");
        var outside = Directory.CreateDirectory(Path.Combine(profile, "outside/asset")).Parent!;
        File.WriteAllText(Path.Combine(outside.FullName, "mine"), "");
        // The link may lie one folder deep, as in "data/asset", and can only be made in a folder
        // that exists.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(profile, link))!);
        Directory.CreateSymbolicLink(Path.Combine(profile, link), outside.FullName);

        var files = new DesktopFiles(profile);
        // Seen through the link, this path names the real folder "outside/asset", which must
        // survive.
        files.DeleteFolder(link + "/asset");
        foreach (var file in files.List(link)) files.Delete(file);
        files.Write(link + "/new", [1]);
        // Checks both ways at once: nothing outside was deleted, and "new" was not written there.
        Assert.Equal(["asset", "mine"], outside.EnumerateFileSystemInfos().Select(static entry => entry.Name).Order());
        Assert.Equal([1], files.Read(link + "/new"));
    }
}
