/*
 * Hands each message with its level to the handlers of Written, at once and on the caller's
 * thread; without a handler it is dropped.
 */
namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the program says about itself: one line an event.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message);
    public static void Warning(string message) => Write(LogLevel.Warning, message);
    public static void Error(string message) => Write(LogLevel.Error, message);

    static void Write(LogLevel level, string message) => Written?.Invoke(level, message);
}
