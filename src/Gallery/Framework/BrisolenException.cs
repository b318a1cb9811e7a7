namespace Gallery;

/// <summary>Something that the framework refuses.</summary>
public sealed class BrisolenException(string message, Exception? innerException = null) : Exception(message, innerException);
