namespace Game;

/// <summary>The screen of an event: greets the player with what is new, and leads to everything that belongs to the event.</summary>
public sealed class EventType01TopPresenter : Component
{
    [Wired] EventType01TopView view = null!;
    [Wired] CustomButton puzzleButton = null!;
    [Wired] CustomButton infoButton = null!;
    [Wired] CustomButton storyButton = null!;
    [Wired] CustomButton shopButton = null!;
    [Wired] CustomButton exchangeButton = null!;

    EventType01TopModel model = null!;
    bool isGreeting = true;

    static DatabaseManager Masters => DatabaseManager.Instance;

    int EventId => model.EventId;

    /// <summary>Asks the server how the player stands; false without an answer.</summary>
    public async Task<bool> Initialize(int eventId)
    {
        if (await this.Send(new EventTokenListRequest { EventId = eventId }) is not { } reply) return false;
        model = new(new(Masters.EventMasterTable.FindByEventId(eventId), Masters.EventStoryPointMasterTable.FindByEventId(eventId), reply.Action));
        await view.Initialize(model);
        return true;
    }

    /// <summary>Tells what is new, one after the other; the first visit also tells the event's story and how it is played.</summary>
    public async Task Run()
    {
        try
        {
            await view.PlayAchieveAnimation();
            if (model.IsFirstTime) await PlayOpening();
            if (model.Data.IsAchievePoint)
                await DialogManager.Instance.ShowCommonDialog(StringDefine.Event.EVENT_STORY_RELEASE_DIALOG_TITLE, StringDefine.Event.EVENT_STORY_RELEASE_DIALOG_TEXT);
            if (model.IsFirstTime) await ShowInformation();
        }
        finally
        {
            isGreeting = false;
        }
    }

    public void OnAndroidBackKey()
    {
        if (isGreeting) return;
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
        SceneCustomBase.Go(SceneName.HOME).Forget();
    }

    protected override void OnCreate()
    {
        puzzleButton.OnClick(OpenPuzzle);
        infoButton.OnClick(ShowInformation);
        storyButton.OnClick(() => SceneCustomBase.Go(SceneName.TALK_LIST, new TalkListData(TalkListMain.TabType.EventStory, EventId)));
        shopButton.OnClick(() => SceneCustomBase.Go(SceneName.SHOP, new ShopSceneData(ShopPanelType.Special)));
        exchangeButton.OnClick(() => SceneCustomBase.Go(SceneName.EXCHANGE, new ExchangeSceneData(ExchangeTabType.Event, EventId)));
    }

    async Task PlayOpening()
    {
        if (model.Data.OpeningStoryId > 0) await TalkManager.Play(model.Data.OpeningStoryId, isEvent: true);
        model.KeepVisit();
        AttributionReporter.SendEventStart(EventId);
    }

    Task ShowInformation() => WebViewDialog.Ask(
        StringDefine.Event.EVENT_INFO_DIALOG_TITLE, UrlDefine.ResourceHost + string.Format(UrlDefine.EVENT_INFO_URL, EventId) + UrlDefine.UrlCache);

    /// <summary>A page that was left open past the event's end opens anew.</summary>
    async Task OpenPuzzle()
    {
        if (!model.IsOpen)
        {
            await DialogManager.Instance.ShowCommonDialog(StringDefine.Event.EVENT_END_DIALOG_TITLE, StringDefine.Event.EVENT_END_DIALOG_TEXT);
            await SceneCustomBase.Go(SceneName.EVENT_TOP, new EventTopSceneData(EventId));
        }
        else if (EventStageSelectData.Read(Masters.Current, EventId, model.Data.SuEventEndless) is { } run) await EventType01StageStartDialog.Ask(run);
    }
}
