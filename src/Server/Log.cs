namespace Server;

/// <summary>One line an event: path, player number, code and time, never a secret.</summary>
static class Log
{
    public static void Write(string line) => Console.Error.WriteLine(line);
}
