namespace Data;

/// <summary>All that the rules of play know: a player at one moment, the master data and the random numbers.</summary>
public interface ITurn
{
    MemoryDatabase Database { get; }

    UserData State { get; }

    DateTime Now { get; }

    Random Random { get; }
}
