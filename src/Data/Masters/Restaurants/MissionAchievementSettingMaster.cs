/*
 * Holds the dishes, counts and payments of one order in three fixed slots, plus a fund for
 * completing it. GetDishes turns the slots into OrderedDish values, so callers needn't know the
 * numbered columns. An empty slot is recognised by its dish id alone; its count and reward are
 * then ignored.
 */
using MessagePack;

namespace Data;

/// <summary>What an order asks for and pays: up to three dishes.</summary>
[MessagePackObject]
public sealed record MissionAchievementSettingMaster
{
    [Key("mission_id"), MasterKey] public int MissionId { get; init; }

    /// <summary>0 is an empty slot.</summary>
    [Key("cooking_id1")] public int CookingId1 { get; init; }
    [Key("count1")] public int Count1 { get; init; }
    [Key("reward_fund1")] public int RewardFund1 { get; init; }
    [Key("cooking_id2")] public int CookingId2 { get; init; }
    [Key("count2")] public int Count2 { get; init; }
    [Key("reward_fund2")] public int RewardFund2 { get; init; }
    [Key("cooking_id3")] public int CookingId3 { get; init; }
    [Key("count3")] public int Count3 { get; init; }
    [Key("reward_fund3")] public int RewardFund3 { get; init; }
    /// <summary>
    /// Belongs to the order as a whole, so GetDishes doesn't carry it.
    /// </summary>
    [Key("complete_fund")] public int CompleteFund { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>The dishes ordered, without the empty slots.</summary>
    public IEnumerable<OrderedDish> GetDishes()
    {
        // The number is that of the slot, not the position in the result: with slots 1 and 3
        // filled, the dishes come out as 1 and 3. IsExistCookingIdByMissionIdAndNumberAndCookingId
        // expects the same numbers.
        if (CookingId1 != 0) yield return new OrderedDish(1, CookingId1, Count1, RewardFund1);
        if (CookingId2 != 0) yield return new OrderedDish(2, CookingId2, Count2, RewardFund2);
        if (CookingId3 != 0) yield return new OrderedDish(3, CookingId3, Count3, RewardFund3);
    }
}
