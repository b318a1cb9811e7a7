namespace Game;

/// <summary>How the server has taken a name.</summary>
public interface INameRepository
{
    bool IsRefusedWord { get; }

    bool IsError();
}
