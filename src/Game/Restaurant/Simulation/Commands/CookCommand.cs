namespace Game;

/// <summary>Hurries from stove to stove as long as something cooks, and brings each dish that is done.</summary>
/// <param name="isResumed">He has been at it for a while: he begins at a stove.</param>
public sealed class CookCommand(RestaurantModel model, CharacterStaff cook, bool isResumed) : CharacterCommandBase(model, cook)
{
    const float COOK_SPEED = 2;

    public override IEnumerable<CharacterWorkBase> Works()
    {
        RestaurantFurniture? last = null;
        var isPlaced = isResumed;
        while (Model.IsCookingAny(cook))
        {
            if (FindStove(last) is not { } stove)
            {
                yield return new WaitWork(1);
                continue;
            }
            using (Hold(stove))
            {
                last = stove.Furniture;
                yield return isPlaced ? new MoveToWork(stove.ActionPosition) : new WalkWork(stove, COOK_SPEED);
                if (!isPlaced && !stove.Furniture.IsCooking) yield return new PickupAnimationWork(stove);
                isPlaced = false;
                yield return new CookingWork(cook, stove);
            }
            if (Model.FindFinished(cook) is { } dish)
                foreach (var work in Bring(dish)) yield return work;
        }
        foreach (var stove in cook.Kitchenwares) stove.IsCooking = false;
        yield return new WalkWork(cook.GetRestaurantPosition());
        yield return new IdleWork(Direction.SW);
    }

    /// <summary>To the counter where the waiters fetch it; who sits at a counter himself gets it from the cook.</summary>
    IEnumerable<CharacterWorkBase> Bring(CookOrder dish)
    {
        using (Hold(dish))
        {
            Model.Sound(SeName.SE_RESTAURANT_COOKING_FINISH);
            if (!Model.IsCookingAny(cook, except: dish))
                foreach (var stove in cook.Kitchenwares) stove.IsCooking = false;
            yield return new PickupAnimationWork(cook.Direction);
            yield return new GetWork(dish);
            foreach (var work in Carry(dish)) yield return work;
        }
        Model.FinishCooking(dish).Forget();
    }

    /// <summary>Never the one that he has just left, while another is free.</summary>
    FurnitureActionReservation? FindStove(RestaurantFurniture? last)
    {
        var free = cook.Kitchenwares.Where(stove => stove.IsFreeActionReservation(ActionType.Cooking)).ToList();
        if (free.Count > 1 && last is not null) free.Remove(last);
        return free.Count == 0 ? null : free[Model.Random.Next(free.Count)].GetFreeActionPosition(ActionType.Cooking, Model.Random);
    }
}
