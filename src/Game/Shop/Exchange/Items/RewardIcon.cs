namespace Game;

/// <summary>Shows what an offer gives; a single thing needs no number.</summary>
static class RewardIcon
{
    public static void SetReward(this ItemIcon itemIcon, ExchangeRewardMaster reward, ImageLoader imageLoader)
    {
        itemIcon.SetIconData(reward.RewardObjectId, (ObjectType)reward.RewardObjectType, imageLoader, isQuantity: reward.RewardQuantity > 1);
        itemIcon.SetQuantity(reward.RewardQuantity);
    }
}
