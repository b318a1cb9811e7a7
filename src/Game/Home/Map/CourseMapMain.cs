namespace Game;

/// <summary>The map of the countries: chooses the restaurant, or a course with its stages.</summary>
public sealed class CourseMapMain : SceneCustomBase
{
    public enum MapType { RestaurantSelect, CourseSelect }

    [Wired] CourseMapPresenter courseMapPresenter = null!;
    [Wired] CourseMapUiView mapUiView = null!;
    [Wired] StageSelectPresenter stageSelectPresenter = null!;
    [Wired] Header header = null!;

    MapType mapType;

    bool IsCourseSelect => mapType == MapType.CourseSelect;

    protected override async Task Loading()
    {
        mapType = (Args as CourseMapData)?.MapType ?? MapType.RestaurantSelect;
        header.Initialize(IsCourseSelect ? Header.HeaderType.Puzzle : Header.HeaderType.Home);
        header.SetActiveMenu(false);
        header.SetActivePlusButton(false);
        mapUiView.Initialize(mapType);
        await courseMapPresenter.Initialize(mapType);
        mapUiView.SetMapPoint(courseMapPresenter.MapCount);
        Bind();

        stageSelectPresenter.SetActiveView(false);
        if (!IsCourseSelect) return;
        stageSelectPresenter.Initialize();
        if (await stageSelectPresenter.SetCourse(RestaurantLocalSaveData.GetCurrentCountryId())) mapUiView.SetMapUiActive(false);
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom()
    {
        if (IsCourseSelect && !stageSelectPresenter.IsShown) ShowStages();
        else GoHome();
    }

    void Bind()
    {
        mapUiView.HomeButtonEvent += GoHome;
        mapUiView.BackButtonEvent += ShowStages;
        mapUiView.MapNextButtonEvent += () => courseMapPresenter.Turn(1);
        mapUiView.MapBackButtonEvent += () => courseMapPresenter.Turn(-1);
        mapUiView.EventChosen.Subscribe(eventId => Go(SceneName.EVENT_TOP, new EventTopSceneData(eventId)).Forget()).AddTo(this);
        courseMapPresenter.MapIndex.Subscribe(mapUiView.MapPointIndex).AddTo(this);
        courseMapPresenter.CountryChosen.Subscribe(OnChooseCountry).AddTo(this);
        stageSelectPresenter.OnClickCourseButton.Subscribe(_ => ShowMap()).AddTo(this);
    }

    void OnChooseCountry(int countryId)
    {
        if (IsCourseSelect)
        {
            ShowCourse(countryId).Forget();
            return;
        }
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        if (countryId == RestaurantLocalSaveData.GetCurrentCountryId())
        {
            Go(SceneName.HOME).Forget();
            return;
        }
        // The restaurant behind home belongs to the country before and has to go with its scenes.
        RestaurantLocalSaveData.SetCurrentCountryId(countryId);
        ChangeScene(SceneName.HOME, null, FadeType.NormalFade);
    }

    void GoHome()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        Go(SceneName.HOME).Forget();
    }

    /// <summary>Without an answer from the server the map stays, with its buttons.</summary>
    async Task ShowCourse(int countryId)
    {
        await Wait.For(BehindFade());
        if (await stageSelectPresenter.SetCourse(countryId)) mapUiView.SetMapUiActive(false);
        Fade.Instance.FadeIn();
    }

    /// <summary>Without a course, which a request may have failed to bring, that of the present country is asked for.</summary>
    void ShowStages()
    {
        if (stageSelectPresenter.HasCourse) Swap(isStages: true).Forget();
        else ShowCourse(RestaurantLocalSaveData.GetCurrentCountryId()).Forget();
    }

    void ShowMap() => Swap(isStages: false).Forget();

    async Task Swap(bool isStages)
    {
        await Wait.For(BehindFade());
        stageSelectPresenter.SetActiveView(isStages);
        mapUiView.SetMapUiActive(!isStages);
        Fade.Instance.FadeIn();
    }

    Task BehindFade()
    {
        var covered = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Fade.Instance.FadeOut(covered.SetResult);
        return covered.Task;
    }
}
