/*
 * Sends developers' messages to the engine's log as information, warning or error, some wrapped in
 * a colour tag. Callers pass an object, a format or a condition, and the assertions write only
 * when their condition fails. The two methods for master errors are not bound to the flag and log
 * in every build.
 */
using System.Diagnostics;

namespace Game;

/// <summary>
/// Traces for developers. Calls of what is marked with the flag exist only in builds with <c>-p:DebugLog=true</c>; in every
/// other one not even their arguments are evaluated.
/// </summary>
public static class UtilDebug
{
    /// <summary>
    /// Must be a constant to serve as an attribute's argument. The symbol that counts is the one
    /// defined where the caller is compiled.
    /// </summary>
    internal const string Flag = "APP_DEBUG_LOG";

    public static void LogMasterError(object? obj) => Engine.Log.Error($"{obj}");
    public static void LogMasterErrorFormat(string format, object? obj) => Engine.Log.Error(string.Format(format, obj));

    [Conditional(Flag)] public static void Log(object? obj) => Engine.Log.Info($"{obj}");
    [Conditional(Flag)] public static void LogFormat(string format, object? obj) => Engine.Log.Info(string.Format(format, obj));
    [Conditional(Flag)] public static void LogWarning(object? obj) => Engine.Log.Warning($"{obj}");
    [Conditional(Flag)] public static void LogError(object? obj) => Engine.Log.Error($"{obj}");
    [Conditional(Flag)] public static void LogErrorFormat(string format, params object?[] args) => Engine.Log.Error(string.Format(format, args));

    [Conditional(Flag)] public static void LogBlack(string str) => Paint("black", str);
    [Conditional(Flag)] public static void LogRed(string str) => Paint("red", str);
    [Conditional(Flag)] public static void LogGreen(string str) => Paint("green", str);
    [Conditional(Flag)] public static void LogBlue(string str) => Paint("#0082ff", str);
    [Conditional(Flag)] public static void LogGrey(string str) => Paint("grey", str);
    [Conditional(Flag)] public static void LogYellow(string str) => Paint("yellow", str);
    [Conditional(Flag)] public static void LogOrange(string str) => Paint("#faae00", str);

    /// <summary>
    /// A failure is only logged and execution goes on. The condition must not do work that the game
    /// needs, since it disappears with the call.
    /// </summary>
    [Conditional(Flag)]
    public static void Assert(bool condition, string message)
    {
        if (!condition) Engine.Log.Error(message);
    }

    /// <summary>
    /// For references, where null is the failure; a bool argument picks the other overload.
    /// </summary>
    [Conditional(Flag)]
    public static void Assert(object? condition, string message)
    {
        if (condition is null) Engine.Log.Error(message);
    }

    static void Paint(string color, string text) => Engine.Log.Info($"<color={color}>{text}</color>");
}
