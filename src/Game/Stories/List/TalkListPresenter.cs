namespace Game;

/// <summary>Answers the taps on the list of stories.</summary>
public sealed class TalkListPresenter : Component, INetWork
{
    [Wired] TalkListView view = null!;

    Component INetWork.GetOwner => this;

    /// <summary>Binds before it asks, so that a player who finds no server can leave. Then the lists stay empty.</summary>
    public async Task Initialize(TalkListData data)
    {
        view.Initialize(data.TabType);
        view.GoToHomeButton.Subscribe(_ => SceneCustomBase.Go(SceneName.HOME).Forget()).AddTo(this);
        view.ClickedStoryItem.Subscribe(story => Play(story).Forget()).AddTo(this);

        var repository = new StoryListRepository(this);
        await repository.ApiStoryList();
        if (repository.IsError()) return;
        var model = new TalkListModel(repository.Action);
        foreach (var tab in Enum.GetValues<TalkListMain.TabType>()) view.SetCourses(tab, model.GetCourses(tab));
        view.ClickedCourseItem.Subscribe(ShowStories).AddTo(this);
        if (data is { TabType: TalkListMain.TabType.EventStory, EventId: > 0 } && DatabaseManager.Instance.EventMasterTable.TryFindByEventId(data.EventId, out var row))
            ShowStories(new(row.EventId, row.Name ?? "", ""));

        void ShowStories(TalkListCellData course) => view.ShowStories(course, model.GetStories(view.SelectedTab, course.Id));
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
        if (view.IsStorySelect) view.ShowCourses();
        else SceneCustomBase.Go(SceneName.HOME).Forget();
    }

    async Task Play(TalkListCellData story)
    {
        await TalkManager.Play(story.Id, isEvent: view.SelectedTab == TalkListMain.TabType.EventStory);
        SoundManager.Instance.PlayBGM(BgmName.BGM_10000001, fade: false);
    }
}
