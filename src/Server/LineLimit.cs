namespace Server;

/// <summary>Passes on a hundred lines a second, and before the next one tells how many were left out: no flood of requests fills the disk.</summary>
sealed class LineLimit(Action<string> write, TimeProvider clock)
{
    const int LinesPerSecond = 100;

    readonly Lock turn = new();
    long second;
    int lines;

    public void Write(string line)
    {
        lock (turn)
        {
            var now = clock.GetUtcNow().ToUnixTimeSeconds();
            if (now != second)
            {
                var leftOut = lines - LinesPerSecond;
                (second, lines) = (now, 0);
                if (leftOut > 0) write($"{leftOut} more lines in one second were left out");
            }

            if (++lines <= LinesPerSecond) write(line);
        }
    }
}
