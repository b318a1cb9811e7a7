namespace Game;

/// <summary>Shows the link id, or that the link is made.</summary>
public sealed class FanClubPresenter : Component, INetWork
{
    const int Linked = 1;

    [Wired] FanClubView fanClubView = null!;

    Component INetWork.GetOwner => this;

    static IPreferences Preferences => UtilPreferences.Instance;

    public async Task Initialize()
    {
        fanClubView.SetLink("", isLinked: false);
        fanClubView.HomeButtonEvent.Subscribe(_ => SceneCustomBase.Go(SceneName.HOME).Forget()).AddTo(this);
        fanClubView.CopyButtonEvent.Subscribe(id => CommonDialogHelper.Copy(id).Forget()).AddTo(this);
        fanClubView.DetailButtonEvent.Subscribe(_ => ShowDetail().Forget()).AddTo(this);

        var repository = new FanClubRepository(this);
        await repository.ApiFanClub();
        if (repository.IsError()) return;
        var link = repository.Action.GcFanClub;
        fanClubView.SetLink(link?.CooperateId ?? "", link?.Status == Linked);
        if (repository.Action.IsFanClubCancel > 0) Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, true);
    }

    /// <summary>A notice that is owed comes back until the player has answered it.</summary>
    public async Task ShowExpiration()
    {
        if (!Preferences.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false)) return;
        await DialogManager.Instance.ShowCommonDialog(StringDefine.FanClub.DIALOG_TITLE_EXPIRATION, StringDefine.FanClub.DIALOG_MESSAGE_EXPIRATION);
        Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false);
    }

    static Task ShowDetail() => WebViewDialog.Ask(StringDefine.FanClub.DIALOG_TITLE_DETAIL, UrlDefine.FAN_CLUB_DETAIL_URL + UrlDefine.UrlCache);
}
