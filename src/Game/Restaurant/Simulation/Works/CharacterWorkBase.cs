namespace Game;

/// <summary>One small step of somebody. It begins when the one before has ended, and one begins in a frame at most.</summary>
public abstract class CharacterWorkBase
{
    private protected RestaurantModel Model { get; private set; } = null!;
    private protected CharacterBase Character { get; private set; } = null!;

    internal bool Start(RestaurantModel model, CharacterBase character)
    {
        (Model, Character) = (model, character);
        return Execute();
    }

    /// <summary>Begins; true when that was all.</summary>
    protected abstract bool Execute();

    /// <summary>Goes on in every later frame until it is done.</summary>
    internal virtual bool TaskUpdate(float dt) => true;
}
