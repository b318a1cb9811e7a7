namespace Game;

/// <summary>A screen or dialog that sends requests; when its component goes, nobody waits for them any more.</summary>
public interface INetWork
{
    Component GetOwner { get; }
}
