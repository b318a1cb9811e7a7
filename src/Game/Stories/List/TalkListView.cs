/*
 * Keeps one of two levels visible: the contents of the selected tab, or the panel with one
 * course's stories. SetCourses fills the list of a tab, ShowStories fills the panel, and both
 * levels are switched through Show. The number of a tab's enum value is its index in the tab
 * controller and in the arrays, so their order must match the enum.
 */
namespace Game;

/// <summary>Shows the courses of a tab, or the stories of one of them.</summary>
public sealed class TalkListView : Component
{
    [Wired] TabController tabController = null!;

    /// <summary>In the order of the tabs, as are their lists and the notes that tell of an empty one.</summary>
    [Wired] Node[] tabContents = null!;
    [Wired] TalkListScrollerController[] courseLists = null!;
    [Wired] Node[] zeroObjects = null!;

    [Wired] Node storySelect = null!;
    [Wired] CustomButton backButton = null!;
    [Wired] Image titleIcon = null!;
    [Wired] Text titleText = null!;
    [Wired] TalkListScrollerController storyList = null!;

    readonly ImageLoader imageLoader = new();

    public TalkListMain.TabType SelectedTab => (TalkListMain.TabType)tabController.SelectedTabIndex;

    /// <summary>The stories of one course are shown.</summary>
    public bool IsStorySelect => storySelect.Visible;

    /// <summary>
    /// Subscribes before it selects the tab, so that a notice raised by the selection already
    /// reaches ShowCourses. The notes stay hidden until SetCourses has counted the courses.
    /// </summary>
    public void Initialize(TalkListMain.TabType tab)
    {
        foreach (var note in zeroObjects) note.Visible = false;
        backButton.OnClick(ShowCourses);
        tabController.OnSelectedTabAsObservable.Subscribe(_ => ShowCourses()).AddTo(this);
        tabController.SelectTab((int)tab);
    }

    public void SetCourses(TalkListMain.TabType tab, IReadOnlyList<TalkListCellData> courses, Action<TalkListCellData> open)
    {
        courseLists[(int)tab].Show(courses, open);
        zeroObjects[(int)tab].Visible = courses.Count == 0;
    }

    public void ShowCourses() => Show(storySelect: false);

    public void ShowStories(TalkListCellData course, IReadOnlyList<TalkListCellData> stories, Action<TalkListCellData> play)
    {
        titleText.Value = course.Title;
        // Only in the tab of normal stories does a picture stand by the title. For an event
        // course.Picture is not read, so a course may come with an empty one.
        titleIcon.Node.Visible = SelectedTab == TalkListMain.TabType.NormalStory;
        if (titleIcon.Node.Visible) imageLoader.CacheLoad(course.Picture, titleIcon);
        storyList.Show(stories, play);
        Show(storySelect: true);
    }

    /// <summary>
    /// With tab 1 selected, false shows tabContents[1] alone, and true hides them all.
    /// </summary>
    void Show(bool storySelect)
    {
        this.storySelect.Visible = storySelect;
        for (var i = 0; i < tabContents.Length; i++) tabContents[i].Visible = !storySelect && i == tabController.SelectedTabIndex;
    }
}
