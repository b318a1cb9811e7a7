namespace Game;

/// <summary>Fills a row of icons with the rewards of a stage; icons too many are hidden.</summary>
static class RewardRow
{
    public static void Show(IReadOnlyList<ItemIcon> icons, IEnumerable<StageRewardMaster> rewards, ImageLoader imageLoader)
    {
        var shown = rewards.Take(icons.Count).ToArray();
        for (var i = 0; i < icons.Count; i++)
        {
            icons[i].Node.Visible = i < shown.Length;
            if (i >= shown.Length) continue;
            icons[i].SetIconData(shown[i].RewardObjectId, (ObjectType)shown[i].RewardObjectType, imageLoader);
            icons[i].SetQuantity(shown[i].RewardQuantity);
        }
    }
}
