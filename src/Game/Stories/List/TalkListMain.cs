namespace Game;

/// <summary>The stories that the player has opened, to be read again.</summary>
public sealed class TalkListMain : SceneCustomBase
{
    /// <summary>The tabs, in their order on the screen.</summary>
    public enum TabType
    {
        NormalStory,
        EventStory,
    }

    [Wired] TalkListPresenter presenter = null!;

    protected override Task Loading()
    {
        SoundManager.Instance.PlayBGM(BgmName.BGM_10000001);
        UtilPreferences.Instance.SetBool(PreferencesDefine.NEW_EVENT_STORY_BADGE, false);
        return presenter.Initialize(Args as TalkListData ?? new());
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => presenter.OnAndroidBackKey();
}
