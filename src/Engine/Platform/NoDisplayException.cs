namespace Engine;

/// <summary>There is nothing on which a window could open.</summary>
public sealed class NoDisplayException(string message) : Exception(message);
