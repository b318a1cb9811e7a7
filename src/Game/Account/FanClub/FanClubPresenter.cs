using static Game.StringDefine.FanClub;

namespace Game;

/// <summary>One panel with the link id, another for those who are linked.</summary>
public sealed class FanClubPresenter : Component
{
    const int Linked = 1;

    [Wired] Text idFormText = null!;
    [Wired] Node beforeObject = null!;
    [Wired] Node afterObject = null!;
    [Wired] CustomButton copyButton = null!;
    [Wired] CustomButton linkButton = null!;
    [Wired] CustomButton detailButton = null!;
    [Wired] CustomButton endButton = null!;

    static IPreferences Preferences => UtilPreferences.Instance;

    /// <summary>Nobody else runs the server who could link the account.</summary>
    static bool IsAlone => ServerConnection.Current.IsBuiltIn;

    public async Task Initialize()
    {
        SetLink("", isLinked: false);
        copyButton.OnClick(() => CommonDialogHelper.Copy(idFormText.Value));
        linkButton.OnClick(() => Link(true));
        detailButton.OnClick(() => IsAlone
            ? AskToLink(true, DIALOG_TITLE_DETAIL, DIALOG_MESSAGE_LINK, DIALOG_BUTTON_LINK)
            : WebViewDialog.Ask(DIALOG_TITLE_DETAIL, UrlDefine.FAN_CLUB_DETAIL_URL + UrlDefine.UrlCache));
        endButton.OnClick(() => AskToLink(false, DIALOG_TITLE_END, DIALOG_MESSAGE_END, DIALOG_BUTTON_END));
        linkButton.Node.Visible = endButton.Node.Visible = IsAlone;
        copyButton.Node.Visible = !IsAlone;

        if (await Fetch(new FanClubRequest()) is { IsFanClubCancel: > 0 }) Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, true);
    }

    /// <summary>A notice that is owed comes back until the player has answered it.</summary>
    public async Task ShowExpiration()
    {
        if (!Preferences.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false)) return;
        await DialogManager.Instance.ShowCommonDialog(DIALOG_TITLE_EXPIRATION, DIALOG_MESSAGE_EXPIRATION);
        Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false);
    }

    async Task AskToLink(bool isLinked, string title, string question, string accept)
    {
        if (await DialogManager.Instance.ShowCommonDialog(title, question, accept, DIALOG_BUTTON_LATER)) await Link(isLinked);
    }

    Task Link(bool isLinked) => Fetch(new FanClubLinkRequest { IsLinked = isLinked.ToInt() });

    async Task<FanClubData?> Fetch(IEndpoint<FanClubResponse> request)
    {
        if (await this.Send(request) is not { Action: var club }) return null;
        SetLink(club.GcFanClub?.CooperateId ?? "", club.GcFanClub?.Status == Linked);
        return club;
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
