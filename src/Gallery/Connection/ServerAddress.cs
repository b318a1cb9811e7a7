namespace Gallery;

/// <param name="Url">One that begins with "/" leads to the server of the game.</param>
public sealed record ServerAddress(string Label, string Url);
