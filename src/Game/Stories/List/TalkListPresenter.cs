/*
 * Connects the view to the server's answer, the model and the player of stories. Initialize sets
 * up the view before it waits for the answer, then fills the course list of every tab, and only
 * then opens the event named in the incoming data, if there is one. Tapping a course asks the
 * model for its stories; tapping a story plays it.
 */
namespace Game;

/// <summary>Answers the taps on the list of stories.</summary>
public sealed class TalkListPresenter : Component
{
    [Wired] TalkListView view = null!;

    /// <summary>Without an answer from the server the lists stay empty.</summary>
    public async Task Initialize(TalkListData data)
    {
        view.Initialize(data.TabType);
        if (await this.Send(new StoryListRequest()) is not { Action: var opened }) return;
        var model = new TalkListModel(opened);
        foreach (var tab in Enum.GetValues<TalkListMain.TabType>()) view.SetCourses(tab, model.GetCourses(tab), ShowStories);
        if (data is { TabType: TalkListMain.TabType.EventStory, EventId: > 0 } && DatabaseManager.Instance.EventMasterTable.TryFindByEventId(data.EventId, out var row))
            ShowStories(new(row.EventId, row.Name ?? "", ""));

        void ShowStories(TalkListCellData course) =>
            view.ShowStories(course, model.GetStories(view.SelectedTab, course.Id), story => Play(story).Forget());
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
        if (view.IsStorySelect) view.ShowCourses();
        else SceneCustomBase.Go(SceneName.HOME).Forget();
    }

    /// <summary>
    /// The wait ends once the story is over, even one that could not be loaded, and only then does
    /// the list's music replace the story's. A cancelled wait skips the music.
    /// </summary>
    async Task Play(TalkListCellData story)
    {
        await TalkManager.Play(story.Id, isEvent: view.SelectedTab == TalkListMain.TabType.EventStory);
        SoundManager.Instance.PlayBGM(BgmName.BGM_10000001, fade: false);
    }
}
