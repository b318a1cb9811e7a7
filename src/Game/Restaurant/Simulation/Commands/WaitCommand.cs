namespace Game;

/// <summary>Stays where he is for some seconds.</summary>
public sealed class WaitCommand(RestaurantModel model, CharacterBase character) : CharacterCommandBase(model, character)
{
    public override IEnumerable<CharacterWorkBase> Works()
    {
        yield return new WaitWork(Model.Random);
    }
}
