namespace Game;

/// <summary>The map of the countries: chooses the restaurant, or a course with its stages.</summary>
public sealed class CourseMapMain : SceneCustomBase
{
    public enum MapType { RestaurantSelect, CourseSelect }

    [Wired] CourseMapPresenter courseMapPresenter = null!;
    [Wired] CourseMapUiView mapUiView = null!;
    [Wired] StageSelectPresenter stageSelectPresenter = null!;
    [Wired] Header header = null!;
    [Wired] CustomButton mapBackButton = null!;
    [Wired] CustomButton mapNextButton = null!;
    [Wired("backButton")] CustomButton stagesButton = null!;
    [Wired("courseButton")] CustomButton mapButton = null!;

    MapType mapType;

    bool IsCourseSelect => mapType == MapType.CourseSelect;

    /// <summary>A country on the map was tapped: its stages follow, or its restaurant.</summary>
    public async Task Choose(int countryId)
    {
        if (IsCourseSelect) await ShowCourse(countryId);
        else if (countryId == RestaurantLocalSaveData.GetCurrentCountryId()) await Go(SceneName.HOME);
        else
        {
            // The restaurant behind home belongs to the country before and has to go with its scenes.
            RestaurantLocalSaveData.SetCurrentCountryId(countryId);
            ChangeScene(SceneName.HOME, null, FadeType.NormalFade);
        }
    }

    protected override async Task Loading()
    {
        mapType = (Args as CourseMapData)?.MapType ?? MapType.RestaurantSelect;
        header.Initialize(IsCourseSelect ? Header.HeaderType.Puzzle : Header.HeaderType.Home);
        header.SetActiveMenu(false);
        header.SetActivePlusButton(false);
        mapBackButton.OnClick(() => Turn(-1));
        mapNextButton.OnClick(() => Turn(1));
        stagesButton.OnClick(ShowStages);
        mapButton.OnClick(() => Swap(isStages: false));
        await courseMapPresenter.Initialize(mapType);
        mapUiView.Initialize(mapType, courseMapPresenter.MapCount);
        mapUiView.ShowPage(courseMapPresenter.MapIndex);

        stageSelectPresenter.SetActiveView(false);
        if (!IsCourseSelect) return;
        if (await stageSelectPresenter.SetCourse(RestaurantLocalSaveData.GetCurrentCountryId())) mapUiView.Node.Visible = false;
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom()
    {
        if (IsCourseSelect && !stageSelectPresenter.IsShown) ShowStages().Forget();
        else HomeButton.Press();
    }

    void Turn(int pages)
    {
        courseMapPresenter.Turn(pages);
        mapUiView.ShowPage(courseMapPresenter.MapIndex);
    }

    /// <summary>Without an answer from the server the map stays, with its buttons.</summary>
    async Task ShowCourse(int countryId)
    {
        await Wait.For(Fade.Instance.FadeOut());
        if (await stageSelectPresenter.SetCourse(countryId)) mapUiView.Node.Visible = false;
        Fade.Instance.FadeIn().Forget();
    }

    /// <summary>Without a course, which a request may have failed to bring, that of the present country is asked for.</summary>
    Task ShowStages() =>
        stageSelectPresenter.HasCourse ? Swap(isStages: true) : ShowCourse(RestaurantLocalSaveData.GetCurrentCountryId());

    async Task Swap(bool isStages)
    {
        await Wait.For(Fade.Instance.FadeOut());
        stageSelectPresenter.SetActiveView(isStages);
        mapUiView.Node.Visible = !isStages;
        Fade.Instance.FadeIn().Forget();
    }
}
