namespace Data;

/// <summary>Bytes or a text that cannot be read as the record asked for.</summary>
public sealed class WireException(string message, Exception? cause = null) : Exception(message, cause);
