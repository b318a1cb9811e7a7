/*
 * Gives a stage's rewards by occasion: the three public methods each fix a reward type and share
 * FindReward.
 */
namespace Data;

public sealed partial class StageRewardMasterTable
{
    public List<StageRewardMaster> FindFirstClearReward(int stageId) => FindReward(stageId, RulesDefine.REWARD_FIRST_CLEAR);

    public List<StageRewardMaster> FindClearReward(int stageId) => FindReward(stageId, RulesDefine.REWARD_NORMAL_CLEAR);

    public List<StageRewardMaster> FindFeverClearReward(int stageId) => FindReward(stageId, RulesDefine.REWARD_COMBO_FEVER_CLEAR);

    /// <summary>
    /// Narrows to the stage through FindRun on StageId, the column marked Ascending, then keeps one
    /// reward type; no match gives an empty list.
    /// </summary>
    List<StageRewardMaster> FindReward(int stageId, int rewardType) =>
        [.. FindRun(stageId, row => row.StageId).Where(row => row.RewardType == rewardType)];
}
