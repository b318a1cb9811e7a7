using Server.Hosting;
using Server.Storage;

namespace Server.Play;

/// <summary>One request of one player: the player, the master data, the time and the random numbers.</summary>
public sealed class Session : ITurn
{
    readonly GameRequest request;
    byte[]? stored;
    Action? countFailure;
    Action<UserData>? addition;

    internal Session(
        Store store, ServerSettings settings, Content content, Random random, WordList refusedWords, GameRequest request, PlayerRow? player,
        DateTime now)
    {
        Store = store;
        Settings = settings;
        Content = content;
        Random = random;
        RefusedWords = refusedWords;
        this.request = request;
        Row = player!;
        Now = now;
    }

    public Store Store { get; }

    public ServerSettings Settings { get; }

    public MemoryDatabase Database => Content.MasterData;

    public Random Random { get; }

    public WordList RefusedWords { get; }

    public DateTime Now { get; }

    public int AssetVersion => Content.Version;

    /// <summary>Missing only where a request comes before the login.</summary>
    public PlayerRow Row { get; private set; } = null!;

    public PlayerDocument Player { get; private set; } = new();

    public UserData State => Player.State;

    public UserParam Param => State.SuUserParam!;

    internal Content Content { get; private set; }

    internal Caller Caller => request.Caller;

    /// <summary>Takes up what was published since.</summary>
    public void RenewContent() => Content = Content.Renew(Settings);

    /// <summary>Adds to the reply what has not changed; all changes are in it anyway.</summary>
    public void AddToReply(Action<UserData> addition) => this.addition = addition;

    /// <summary>Remembers what to write about a refused request; everything else of it is undone.</summary>
    public void OnFailure(Action count) => countFailure = count;

    /// <summary>Does work that would hold up other players. All before it is done twice, so it comes as early as it can.</summary>
    public T Outside<T>(Func<T> work) where T : class => request.Finding as T ?? throw new LongWork(work);

    /// <summary>Reads what the player has. A request reads one document only, since it is stored at the end.</summary>
    internal void Enter(PlayerRow row)
    {
        Row = row;
        stored = Store.ReadDocument(row.Id);
        Player = PlayerDocument.Read(stored);
        this.ReadLetters();
        this.ChangeDay();
    }

    /// <summary>Stores the player if anything has changed, and tells the client what.</summary>
    internal UserData? Leave()
    {
        if (stored is null) return null;

        UserData? changes = null;
        var document = Player.Write();
        if (!document.AsSpan().SequenceEqual(stored))
        {
            changes = State.ChangesSince(PlayerDocument.Read(stored).State, Now);
            if (Array.Exists(State.SuMission ?? [], mission => !mission.IsOpen))
            {
                State.SuMission = State.SuMission.Without(mission => !mission.IsOpen);
                document = Player.Write();
            }

            Store.WriteDocument(Row.Id, State.GcUser, document);
        }

        addition?.Invoke(changes ??= new UserData());
        return changes;
    }

    internal void CountFailure() => countFailure?.Invoke();
}
