namespace Game;

/// <summary>Pays for a dish. The empty plate is gone at once.</summary>
public sealed class PayWork(CookOrder order) : CharacterWorkBase
{
    protected override bool Execute()
    {
        order.Put(null);
        Model.FinishEat(order).Forget();
        return true;
    }
}
