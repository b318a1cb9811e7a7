namespace Engine;

/// <summary>Something that runs for a while and can be waited for.</summary>
public abstract class Motion
{
    /// <summary>False as soon as it has ended, was stopped or has lost its node.</summary>
    public abstract bool IsRunning { get; }
    public abstract void Stop();
}
