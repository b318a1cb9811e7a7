using Server.Storage;

namespace Robot.Journeys;

/// <summary>Something that the robot does in the real program; called by its class name in small letters.</summary>
abstract class Journey
{
    /// <summary>Whether the game talks to its server on the way.</summary>
    public virtual bool NeedsServer(Arguments arguments) => true;

    /// <summary>Whether it asks for a file or folder behind its name. All others are played by <c>.ci/run</c>.</summary>
    public virtual bool NeedsWords => false;

    /// <summary>Whose program it is. Each player has a machine of their own, and all meet on one server.</summary>
    public virtual int Seat => 0;

    /// <summary>Where in the tutorial the player begins; most journeys are about what lies behind it.</summary>
    public virtual int FirstStep(Arguments arguments) => Data.Tutorial.Step.TUTORIAL_END;

    /// <summary>What the player does after quitting and starting the program again.</summary>
    public virtual Journey? AfterRestart => null;

    /// <summary>Changes what the server keeps, before it starts.</summary>
    public virtual void Prepare(string dataFolder) { }

    public abstract void Run(Driver driver, Arguments arguments);

    /// <summary>Lets the game take its server for one on another machine, which somebody else runs.</summary>
    protected static void PlayElsewhere() => ServerConnection.Current = ServerConnection.Current with { IsBuiltIn = false };

    /// <summary>Changes the state of the only player while the server rests.</summary>
    protected static void ChangePlayer(string dataFolder, Action<UserData> change) =>
        ChangeDocument(dataFolder, document => change(document.State));

    /// <summary>The same for all that the server keeps about the player.</summary>
    protected static void ChangeDocument(string dataFolder, Action<PlayerDocument> change)
    {
        using var store = Store.Open(dataFolder);
        store.Begin();
        var player = store.Find("SELECT id FROM player WHERE is_computer = 0", row => row.GetInt64(0));
        if (player == 0) throw new InvalidOperationException($"Nobody has begun to play in {dataFolder}.");
        var document = PlayerDocument.Read(store.ReadDocument(player));
        change(document);
        store.WriteDocument(player, document);
        store.Commit();
    }
}
