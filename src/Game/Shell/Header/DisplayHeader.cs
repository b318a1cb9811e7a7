namespace Game;

/// <summary>A header without buttons, for pages that only show what the player has.</summary>
public sealed class DisplayHeader : Component
{
    [Wired] Text heartText = null!;
    [Wired] Text timerText = null!;
    [Wired] Text stoneText = null!;
    [Wired] Text starText = null!;

    public void HeaderUpdate()
    {
        if (UserDataCache.Instance.UserData.SuUserParam is not { } player) return;
        heartText.Value = $"{player.GetStamina()}/{RulesDefine.USER_STAMINA_MAX}";
        var next = Hearts.NextAt(player.Stamina, player.StaminaLastUpdatedAt, UtilDateTime.Now);
        timerText.Node.Visible = next is not null;
        if (next is { } due) timerText.Value = StringDefine.Common.REMAIN_TEXT + UtilDateTime.GetRemainMSDateFormat(due);
        stoneText.Value = player.GetCurrentStone().ToStringThousandSeparator();
        starText.Value = player.Star.ToStringThousandSeparator();
    }

    public void SetHeaderActive(bool isActive) => Node.Alpha = isActive ? 1 : 0;
}
