namespace Data;

/// <summary>Where a food can be won.</summary>
public static class FoodStages
{
    /// <summary>
    /// The stage to which a player is led for a food: of those that give it the last he may play. Who has not played in the
    /// country begins with its first stage. 0 when all of them lie beyond his reach.
    /// </summary>
    public static int Find(MemoryDatabase database, UserData player, int countryId, int foodId)
    {
        database.StageMasterTable.TryFindFirstStageIdByCountryId(countryId, out var first);
        if (player.SuStageProgress?.FirstOrDefault(progress => progress.CountryId == countryId) is not { } progress) return first;

        int[] stages =
        [
            .. database.StageRewardMasterTable.All
                .Where(reward => reward.CountryId == countryId && reward.RewardType == RulesDefine.REWARD_NORMAL_CLEAR)
                .Where(reward => reward.RewardObjectType == (int)ObjectType.Food && reward.RewardObjectId == foodId)
                .Select(reward => reward.StageId),
        ];
        if (stages.Length == 0) return first;
        var reached = Courses.NextStage(database, player, progress.StageId);
        return stages.Where(stage => stage <= reached).DefaultIfEmpty().Max();
    }
}
