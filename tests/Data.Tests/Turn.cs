namespace Data.Tests;

/// <summary>A player at one moment, without any server.</summary>
sealed record Turn(MemoryDatabase Database, UserData State, DateTime Now) : ITurn
{
    public Random Random { get; } = new(1);
}
