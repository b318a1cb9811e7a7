namespace Server.Storage;

/// <summary>What a player's row tells besides the document.</summary>
public sealed record PlayerRow(long Id, string DisplayId, string Uuid, string Name, string? LastLogin, bool IsComputer, DateTime Created);
