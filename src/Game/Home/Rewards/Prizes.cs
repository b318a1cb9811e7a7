namespace Game;

/// <summary>Tells what the player has been given: costumes and partners each by themselves, the rest together.</summary>
public static class Prizes
{
    public static async Task Tell(IEnumerable<UserPresent> given)
    {
        var things = given
            .GroupBy(static thing => (thing.RewardObjectType, thing.RewardObjectId, thing.Message))
            .Select(static same => same.First() with { RewardQuantity = same.Sum(static thing => thing.RewardQuantity) })
            .ToLookup(static thing => NewArrivalDialog.Presents((ObjectType)thing.RewardObjectType));
        foreach (var thing in things[true]) await NewArrivalDialog.Ask((ObjectType)thing.RewardObjectType, thing.RewardObjectId);
        UserPresent[] others = [.. things[false]];
        if (others is [var single]) await PrizeDialog.Ask((ObjectType)single.RewardObjectType, single.RewardObjectId, single.RewardQuantity);
        else if (others.Length > 0) await PresentListDialog.Ask(StringDefine.PRESENT_ITEM_GET_TITLE, StringDefine.PRESENT_ITEM_GET_MESSAGE, others);
    }
}
