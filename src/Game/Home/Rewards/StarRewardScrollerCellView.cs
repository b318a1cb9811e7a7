using System.Globalization;

namespace Game;

/// <summary>A number of stars and what it brings.</summary>
public sealed class StarRewardScrollerCellView : ListRow
{
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text itemCountText = null!;
    [Wired] Text messageText = null!;
    [Wired] Node normalFrame = null!;
    [Wired] Node achievementFrame = null!;

    public void SetData(StarRewardMaster reward, bool isReached, ImageLoader imageLoader)
    {
        var type = (ObjectType)reward.RewardObjectType;
        itemIcon.SetIconData(reward.RewardObjectId, type, imageLoader, isQuantity: false);
        itemNameText.Value = type.GetName(reward.RewardObjectId);
        itemCountText.Value = UtilFormat.ToQuantityString(reward.RewardQuantity);
        messageText.Value = reward.Star.ToString(CultureInfo.InvariantCulture);
        (normalFrame.Visible, achievementFrame.Visible) = (!isReached, isReached);
    }
}
