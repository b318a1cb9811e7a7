namespace Server.Tests;

public sealed class LineLimitTests
{
    [Fact]
    public void Of_a_flood_a_hundred_lines_are_written_and_the_others_counted()
    {
        var clock = new TestClock();
        List<string> lines = [];
        var limit = new LineLimit(lines.Add, clock);
        Parallel.For(0, 350, _ => limit.Write("refused"));
        Assert.Equal(100, lines.Count);

        clock.Pass(1);
        limit.Write("next");
        clock.Pass(1);
        limit.Write("last");
        Assert.Equal(["250 more lines in one second were left out", "next", "last"], lines.Skip(100));
    }
}
