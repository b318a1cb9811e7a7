namespace Game;

/// <summary>Pays for a dish. The empty plate is gone at once.</summary>
public sealed class PayWork(CookOrder dish) : CharacterWorkBase
{
    protected override bool Execute()
    {
        dish.Put(null);
        Model.FinishEat(dish).Forget();
        return true;
    }
}
