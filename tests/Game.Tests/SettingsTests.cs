/*
 * Checks how command line, settings file and remembered choice combine into the settings of a
 * start. Each test object gets a fresh temporary folder as its profile, passes it with --profile
 * in each read, and deletes it in Dispose. The tests write settings.json into that folder where
 * they need one, call Settings.Read, and look at the result or at the FormatException.
 */
using Desktop;

public sealed class SettingsTests : IDisposable
{
    readonly string profile = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(profile, recursive: true);

    [Fact]
    public void Each_server_finds_its_own_account_in_a_profile()
    {
        // No --server means the built-in server, whose account lies in the profile folder itself.
        // Any other address gets a place of its own, and host and port both count: one:5000,
        // two:5000 and one:6000 give three different ones.
        string Account(params string[] server) => Settings.Read(["--profile", profile, .. server, "--key", "k"]).Servers[0].AccountIn(profile);
        string[] accounts = [Account(), Account("--server", "http://one:5000"), Account("--server", "http://two:5000"), Account("--server", "http://one:6000")];

        Assert.Equal(profile, accounts[0]);
        Assert.Equal(4, accounts.Distinct().Count());
        // Upper case in the host and a closing slash do not make another server, so a player who
        // types the address differently keeps the account.
        Assert.Equal(accounts[1], Account("--server", "http://ONE:5000/"));
    }

    [Fact]
    public void The_settings_file_names_further_servers()
    {
        File.WriteAllText(Path.Combine(profile, "settings.json"), """{ "cpu": true, "servers": { "test": { "address": "http://test:5000", "key": "k" } } }""");

        var settings = Settings.Read(["--profile", profile]);

        Assert.True(settings.Cpu);
        // The built-in server comes first, without address or key, and those of the file follow
        // it.
        Assert.Equal([new("vok-prod", null, null), new("test", "http://test:5000", "k")], settings.Servers);
    }

    [Fact]
    public void The_next_start_begins_at_the_chosen_server_unless_the_command_line_names_another()
    {
        File.WriteAllText(Path.Combine(profile, "settings.json"), """{ "servers": { "test": { "address": "http://test:5000", "key": "k" } } }""");
        Settings Start(params string[] server) => Settings.Read(["--profile", profile, "--developer", .. server]);
        Assert.True(Start().Server.IsBuiltIn);

        Assert.Null(Start().Choose(null));
        // Each Start reads everything anew, so the choice can reach the next one only through what
        // Choose has stored outside the object.
        Start().Choose("test");

        Assert.Equal("test", Start().Server.Name);
        Assert.Equal("http://one:5000", Start("--server", "http://one:5000", "--key", "k").Server.Address);
        // The stored choice now names a server that no longer exists, and the start falls back to
        // the built-in one instead of failing.
        File.Delete(Path.Combine(profile, "settings.json"));
        Assert.True(Start().Server.IsBuiltIn);
    }

    /// <summary>
    /// The rows are an address without http, a server without its key, a tutorial step that is no
    /// number, and the number 15, which is refused too.
    /// </summary>
    [Theory]
    [InlineData("--server", "localhost:5000", "--key", "k")]
    [InlineData("--server", "http://localhost:5000")]
    [InlineData("--tutorial", "first")]
    [InlineData("--tutorial", "15")]
    public void Settings_that_cannot_be_used_are_refused_at_the_start(params string[] arguments) =>
        Assert.Throws<FormatException>(() => Settings.Read(["--profile", profile, .. arguments]));

    [Theory]
    [InlineData("""{ "cpu": true, """)]
    [InlineData("""{ "Server": "http://test:5000", "key": "k" }""")]
    [InlineData("""{ "servers": { "test": "http://test:5000" } }""")]
    [InlineData("""{ "servers": { "test": { "key": "k" } } }""")]
    public void Nobody_plays_without_knowing_that_the_settings_file_has_a_fault(string json)
    {
        File.WriteAllText(Path.Combine(profile, "settings.json"), json);
        Assert.Throws<FormatException>(() => Settings.Read(["--profile", profile]));
    }
}
