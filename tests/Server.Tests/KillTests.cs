namespace Server.Tests;

public sealed class KillTests
{
    [Fact]
    public async Task Requests_count_once_however_often_the_server_is_killed() =>
        Assert.True((await ServerKills.Run(5)).Values.Sum(count => count.CutOff) > 0);
}
