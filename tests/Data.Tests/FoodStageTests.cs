/*
 * Checks which stage FoodStages.Find names for a wanted food when a player has come part of the
 * way through a course. One five-stage course is built once and shared, while each case makes its
 * own player from a progress number and a count of cleared stages. A failing case reports its
 * first argument.
 */
namespace Data.Tests;

public sealed class FoodStageTests
{
    const int Country = 2, Rice = 7, Tea = 8, Salt = 9;

    /// <summary>Five stages in a row. Rice is won on the second and the fourth, tea on the last, salt nowhere.</summary>
    static readonly MemoryDatabase Course = MemoryDatabase.Empty.ToImmutableBuilder()
        .ReplaceAll<StageMaster>([.. Enumerable.Range(1, 5).Select(stage => new StageMaster { StageId = stage, CountryId = Country, NextStageId = stage % 5 == 0 ? 0 : stage + 1 })])
        .ReplaceAll<StageRewardMaster>([Reward(1, 2, Rice), Reward(2, 4, Rice), Reward(3, 5, Tea)])
        .Build();

    /// <summary>
    /// The reach is the cleared stages plus the next one. With 3 cleared it ends at stage 4, so
    /// rice leads to 4; with 2 cleared it ends at 3, so rice falls back to 2. Tea lies beyond the
    /// reach and gives 0, while salt, given nowhere, gives 1.
    /// </summary>
    [Theory]
    [InlineData("not played yet", 0, 0, Rice, 1)]
    [InlineData("the next stage gives it", 1, 1, Rice, 2)]
    [InlineData("an earlier one does", 2, 2, Rice, 2)]
    [InlineData("both do", 3, 3, Rice, 4)]
    [InlineData("progress names a stage still to be cleared", 3, 2, Rice, 2)]
    [InlineData("at the end of the course", 5, 5, Rice, 4)]
    [InlineData("out of reach", 3, 3, Tea, 0)]
    [InlineData("no stage gives it", 3, 3, Salt, 1)]
    public void A_food_leads_to_the_last_stage_in_reach_that_gives_it(string when, int progress, int cleared, int food, int expected)
    {
        var player = new UserData
        {
            SuStage = [.. Enumerable.Range(1, cleared).Select(stage => new UserStage { StageId = stage, CountryId = Country })],
            SuStageProgress = progress == 0 ? null : [new() { CountryId = Country, StageId = progress }],
        };
        Assert.True(expected == FoodStages.Find(Course, player, Country, food), when);
    }

    static StageRewardMaster Reward(int id, int stage, int food) => new()
    {
        Id = id,
        CountryId = Country,
        StageId = stage,
        RewardType = RulesDefine.REWARD_NORMAL_CLEAR,
        RewardObjectType = (int)ObjectType.Food,
        RewardObjectId = food,
        RewardQuantity = 1,
    };
}
