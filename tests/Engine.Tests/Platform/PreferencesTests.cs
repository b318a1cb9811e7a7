namespace Engine.Tests;

public sealed class PreferencesTests
{
    const string File = "settings/preferences";

    sealed record Guest(string Name, int[] Dishes);

    readonly MemoryFiles disk = new();

    [Fact]
    public void All_kinds_survive_a_restart()
    {
        var visits = new Dictionary<int, DateTime> { [7] = new(2026, 4, 1, 12, 30, 15), [8] = DateTime.MaxValue };
        var first = Open();
        first.Set("name", "トヴリク");
        first.Set("stage", 12L);
        first.Set("visits", visits);
        first.Set("guest", new Guest("Pellowind", [1, 2]));
        first.Set("old", true);
        first.Delete("old");
        first.Save();

        var second = Open();
        Assert.Equal("トヴリク", second.Get("name", ""));
        Assert.Equal(12L, second.Get("stage", 0L));
        Assert.Equal(visits, second.Get("visits", new Dictionary<int, DateTime>()));
        Assert.Equal([1, 2], second.Get<Guest?>("guest", null)!.Dishes);
        Assert.False(second.Has("old"));
        Assert.DoesNotContain("Pellowind", System.Text.Encoding.UTF8.GetString(disk.Read(File)));
    }

    [Fact]
    public void The_file_before_serves_when_the_newest_is_damaged_and_outlives_the_next_save()
    {
        var first = Open();
        first.Set("uuid", "a");
        first.Save();
        first.Set("other", 1);
        first.Save();
        Damage();

        var second = Open();
        Assert.Equal("a", second.Get("uuid", ""));
        second.Set("other", 2);
        second.Save();
        Damage();
        Assert.Equal("a", Open().Get("uuid", ""));
    }

    [Fact]
    public void A_damaged_vault_does_not_lock_them_up()
    {
        var preferences = Open();
        preferences.Set("uuid", "a");
        preferences.Save();
        disk.Write("settings/vault", new byte[100]);
        Assert.Equal("a", Open().Get("uuid", ""));
    }

    [Fact]
    public void A_value_asked_for_as_another_kind_is_an_error_and_stays()
    {
        var preferences = Open();
        preferences.Set("count", "many");
        Assert.Throws<InvalidOperationException>(() => preferences.Get("count", 7));
        Assert.Equal("many", preferences.Get("count", ""));
    }

    [Fact]
    public void What_is_saved_after_the_disk_has_failed_survives_a_restart()
    {
        var profile = Directory.CreateTempSubdirectory("profile");
        var obstacle = profile.CreateSubdirectory("settings/vault.new");
        var files = new DesktopFiles(profile.FullName);
        var first = new PreferenceStore(files, new FileVault(files));
        first.Set("uuid", "a");
        first.Save();
        obstacle.Delete();
        first.Set("other", 1);
        first.Save();

        Assert.Equal("a", new PreferenceStore(files, new FileVault(files)).Get("uuid", ""));
        profile.Delete(recursive: true);
    }

    PreferenceStore Open() => new(disk, new FileVault(disk));

    void Damage()
    {
        var bytes = disk.Read(File);
        bytes[^1] ^= 1;
        disk.Write(File, bytes);
    }
}
