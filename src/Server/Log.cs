namespace Server;

/// <summary>One line an event: path, player number, code and time, never a secret.</summary>
static class Log
{
    static readonly LineLimit Limit = new(static line => Console.Error.WriteLine(line), TimeProvider.System);

    /// <summary>Never fails: where the disk is full, players must still be answered.</summary>
    public static void Write(string line)
    {
        try
        {
            Limit.Write(line);
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
        }
    }
}
