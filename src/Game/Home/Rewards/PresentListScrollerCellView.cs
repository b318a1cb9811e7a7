namespace Game;

/// <summary>One present: what it is, whom it comes from, and how long it waits.</summary>
public sealed class PresentListScrollerCellView : ListRow
{
    [Wired] ItemIcon itemIcon = null!;
    [Wired] Text itemNameText = null!;
    [Wired] Text itemMessageText = null!;
    [Wired] Text itemCountText = null!;
    [Wired] Text timeLimitText = null!;
    [Wired] Node canvasGroup = null!;
    [Wired] CustomButton selectItemButton = null!;

    UserPresent userPresent = null!;

    public void SetData(UserPresent present, ImageLoader imageLoader, bool isLimitDisplay)
    {
        userPresent = present;
        var type = (ObjectType)present.RewardObjectType;
        itemIcon.SetIconData(present.RewardObjectId, type, imageLoader, isQuantity: false);
        itemNameText.Value = type.GetName(present.RewardObjectId);
        itemMessageText.Value = present.Message ?? "";
        itemMessageText.Node.Visible = itemMessageText.Value != "";
        itemCountText.Value = UtilFormat.ToQuantityString(present.RewardQuantity);
        timeLimitText.Value = LimitText(present.LimitedAt);
        canvasGroup.Visible = isLimitDisplay;
    }

    /// <summary>The largest unit that is still full. Exactly a day is told in hours, exactly an hour in minutes.</summary>
    internal static string LimitText(string? limitedAt)
    {
        if (string.IsNullOrEmpty(limitedAt)) return StringDefine.PRESENT_LIMIT_NONE_TEXT;
        var left = UtilDateTime.GetRemainingDate(limitedAt);
        if (left.TotalHours > 24) return string.Format(StringDefine.PRESENT_LIMIT_DAY_TEXT, left.Days);
        if (left.TotalMinutes > 60) return string.Format(StringDefine.PRESENT_LIMIT_HOUR_TEXT, (int)left.TotalHours);
        return string.Format(StringDefine.PRESENT_LIMIT_MINUTES_TEXT, Math.Max(0, (int)left.TotalMinutes));
    }

    protected override void OnCreate() => selectItemButton.OnClick(() => Above<PresentDialog>()!.Receive(userPresent));
}
