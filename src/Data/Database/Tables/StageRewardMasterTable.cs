/*
 * Picks a stage's rewards by the kind of clear. Each public finder passes its own reward type to
 * FindReward, which takes the stage's run and filters it into a new list.
 */
using App;
using Database.Puzzles;

namespace Database.Tables;

public sealed partial class StageRewardMasterTable
{
    public List<StageRewardMaster> FindFirstClearReward(int stageId) => FindReward(stageId, Common.REWARD_FIRST_CLEAR);

    public List<StageRewardMaster> FindClearReward(int stageId) => FindReward(stageId, Common.REWARD_NORMAL_CLEAR);

    public List<StageRewardMaster> FindFeverClearReward(int stageId) => FindReward(stageId, Common.REWARD_COMBO_FEVER_CLEAR);

    List<StageRewardMaster> FindReward(int stageId, int rewardType) =>
        [.. FindRun(stageId, row => row.StageId).Where(row => row.RewardType == rewardType)];
}
