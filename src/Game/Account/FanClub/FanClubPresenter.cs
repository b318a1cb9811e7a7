namespace Game;

/// <summary>One panel with the link id, another for those who are linked.</summary>
public sealed class FanClubPresenter : Component
{
    const int Linked = 1;

    [Wired] Text idFormText = null!;
    [Wired] Node beforeObject = null!;
    [Wired] Node afterObject = null!;
    [Wired] CustomButton copyButton = null!;
    [Wired] CustomButton detailButton = null!;

    static IPreferences Preferences => UtilPreferences.Instance;

    public async Task Initialize()
    {
        SetLink("", isLinked: false);
        copyButton.OnClick(() => CommonDialogHelper.Copy(idFormText.Value));
        detailButton.OnClick(() => WebViewDialog.Ask(StringDefine.FanClub.DIALOG_TITLE_DETAIL, UrlDefine.FAN_CLUB_DETAIL_URL + UrlDefine.UrlCache));

        if (await this.Send(new FanClubRequest()) is not { Action: var club }) return;
        SetLink(club.GcFanClub?.CooperateId ?? "", club.GcFanClub?.Status == Linked);
        if (club.IsFanClubCancel.ToBool()) Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, true);
    }

    /// <summary>A notice that is owed comes back until the player has answered it.</summary>
    public async Task ShowExpiration()
    {
        if (!Preferences.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false)) return;
        await DialogManager.Instance.ShowCommonDialog(StringDefine.FanClub.DIALOG_TITLE_EXPIRATION, StringDefine.FanClub.DIALOG_MESSAGE_EXPIRATION);
        Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false);
    }

    /// <param name="id">Empty when the server gave none: then there is nothing to copy.</param>
    void SetLink(string id, bool isLinked)
    {
        beforeObject.Visible = !isLinked;
        afterObject.Visible = isLinked;
        idFormText.Value = id;
        copyButton.Interactable = id != "";
    }
}
