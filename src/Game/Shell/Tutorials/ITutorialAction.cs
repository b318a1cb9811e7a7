namespace Game;

/// <summary>A screen or dialog that carries out commands of the tutorial.</summary>
public interface ITutorialAction
{
    /// <summary>Only what the arrow points at reacts to taps. A puzzle is played freely.</summary>
    bool IsGuarded => true;

    /// <summary>What a command calls by that name, as far as it is there; null for a name that means nothing here.</summary>
    IEnumerable<Node>? Targets(string name);

    /// <summary>Plays a story over the screen.</summary>
    Task Story(int storyId) => Task.CompletedTask;

    /// <summary>What else follows a story, pages or an emphasis. False when somebody else asks for the next command.</summary>
    Task<bool> Ended() => Task.FromResult(true);
}
