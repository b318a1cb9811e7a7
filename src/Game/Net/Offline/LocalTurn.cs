namespace Game;

/// <summary>A copy of the held player state on which the rules do their work.</summary>
sealed class LocalTurn : ITurn
{
    readonly UserData before;

    public LocalTurn(UserData held, MemoryDatabase database, DateTime now, Random random)
    {
        (Database, Now, Random) = (database, now, random);
        before = Wire.Copy(held);
        before.SuMission = before.SuMission.Without(order => !order.IsOpen);
        State = Wire.Copy(before);
    }

    public MemoryDatabase Database { get; }
    public UserData State { get; }
    public DateTime Now { get; }
    public Random Random { get; }

    /// <summary>What the held state must merge; nothing if all is as before.</summary>
    public UserData? Changes => State.ChangesSince(before, Now);
}
