namespace Server.Tests;

public sealed class CommandLineTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("program").FullName;

    [Theory]
    [InlineData("--help", 0, "--data FOLDER")]
    [InlineData("--data DATA --urls http://127.0.0.1:80000", 2, "http://127.0.0.1:80000 is no address of this machine")]
    [InlineData("--data DATA --urls http://example.org:80", 2, "http://example.org:80 is no address of this machine")]
    [InlineData("--data DATA --address example.org", 2, "example.org is no address for players")]
    [InlineData("--data DATA --adress https://example.org", 2, "Unknown option --adress")]
    [InlineData("--data", 2, "--data needs a value")]
    [InlineData("--data DATA --content DATA", 2, "There is no content in DATA")]
    [InlineData("--data DAMAGED", 2, "signing-key.txt is damaged")]
    [InlineData("fan-club link 1 --data DATA", 2, "No players are kept in DATA")]
    [InlineData("fan-club link 1 --data DAMAGED", 2, "file is not a database")]
    [InlineData("fan-club link 1", 2, "fan-club link|end ID --data FOLDER")]
    public void A_mistake_ends_the_program_with_a_sentence(string arguments, int code, string sentence)
    {
        var data = Path.Combine(folder, "data");
        var damaged = Directory.CreateDirectory(Path.Combine(folder, "damaged")).FullName;
        File.WriteAllText(Path.Combine(damaged, "signing-key.txt"), "");
        File.WriteAllText(Path.Combine(damaged, "players.db"), "Nothing that SQLite has written");

        var (ended, output) = ServerProgram.Run(arguments.Replace("DATA", data).Replace("DAMAGED", damaged).Split(' '));
        Assert.Contains(sentence.Replace("DATA", data), output);
        Assert.Equal((code, false), (ended, output.Contains("   at ")));
        Assert.False(File.Exists(Path.Combine(data, "players.db")));
    }

    [Fact]
    public async Task Alone_it_makes_its_key_and_finds_the_content_that_was_built_with_it()
    {
        using var server = ServerProgram.Start(folder, key: null);
        var key = File.ReadAllText(Path.Combine(folder, "signing-key.txt"));
        Assert.Equal(64, key.Length);
        using var client = await new TestClient(server.Address, key).Begin();
        Assert.Contains(client.State.SuRestaurant!, restaurant => restaurant.CountryId == 2);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
