namespace Game;

/// <summary>The hub of one event. Each event brings the screen itself.</summary>
public sealed class EventTopMain : SceneCustomBase
{
    [Wired] Node presenterParent = null!;

    EventType01TopPresenter? presenter;
    bool isReady;

    protected override async Task Loading()
    {
        if (Args is not EventTopSceneData data) return;
        SoundManager.Instance.PlayBGM(BgmName.BGM_10000001);
        presenter = (await AssetDataLoad.LoadEventTopPresenter<EventType01TopPresenter>(data.EventId).OrNothing())?.Copy(presenterParent);
        if (presenter is not null) isReady = await presenter.Initialize(data.EventId);
    }

    protected override void Initialize()
    {
        if (isReady) presenter!.Run().Forget();
        else Leave().Forget();
    }

    protected override void OnAndroidBackKeyCustom() => presenter?.OnAndroidBackKey();

    /// <summary>Where the server had no answer, its message has been read already.</summary>
    async Task Leave()
    {
        if (presenter is null) await DialogManager.Instance.ShowCommonDialog(StringDefine.Event.EVENT_MISSING_DIALOG_TITLE, StringDefine.Event.EVENT_MISSING_DIALOG_TEXT);
        await Go(SceneName.HOME);
    }
}
