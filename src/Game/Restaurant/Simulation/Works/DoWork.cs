namespace Restaurants;

/// <summary>Something that takes no time.</summary>
public sealed class DoWork(Action action) : CharacterWorkBase
{
    protected override bool Execute()
    {
        action();
        return true;
    }
}
