namespace Robot.Journeys;

/// <summary>Something that the robot does in the real program; called by its class name in small letters.</summary>
abstract class Journey
{
    /// <summary>Whether the game talks to its server on the way.</summary>
    public virtual bool NeedsServer(Arguments arguments) => true;

    /// <summary>What the player does after quitting and starting the program again.</summary>
    public virtual Journey? AfterRestart => null;

    public abstract void Run(Driver driver, Arguments arguments);
}
