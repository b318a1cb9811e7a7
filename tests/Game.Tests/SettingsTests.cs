using Desktop;

public sealed class SettingsTests
{
    [Fact]
    public void Each_server_finds_its_own_account_in_a_profile()
    {
        string Account(params string[] server) => Settings.Read(["--profile", "home", .. server, "--key", "k"]).Account;
        string[] accounts = [Account(), Account("--server", "http://one:5000"), Account("--server", "http://two:5000"), Account("--server", "http://one:6000")];

        Assert.Equal("home", accounts[0]);
        Assert.Equal(4, accounts.Distinct().Count());
        Assert.Equal(accounts[1], Account("--server", "http://ONE:5000/"));
    }

    [Theory]
    [InlineData("--server", "localhost:5000", "--key", "k")]
    [InlineData("--server", "http://localhost:5000")]
    [InlineData("--tutorial", "first")]
    [InlineData("--tutorial", "15")]
    public void Settings_that_cannot_be_used_are_refused_at_the_start(params string[] arguments) =>
        Assert.Throws<FormatException>(() => Settings.Read(["--profile", "home", .. arguments]));
}
