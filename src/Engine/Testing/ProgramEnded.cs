namespace Engine;

/// <summary>The program has ended in the middle of a script, as it was asked to.</summary>
public sealed class ProgramEnded : Exception;
