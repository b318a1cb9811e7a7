namespace Game;

/// <summary>The stages of one course.</summary>
public sealed class StageSelectPresenter : Component, INetWork
{
    [Wired] StageSelectView stageSelectView = null!;

    /// <summary>The player wants to see the map.</summary>
    public Observable<Unit> OnClickCourseButton => stageSelectView.CourseButtonEvent;

    public bool IsShown => stageSelectView.Node.Visible;

    /// <summary>A course has been fetched.</summary>
    public bool HasCourse { get; private set; }

    Component INetWork.GetOwner => this;

    public void Initialize()
    {
        stageSelectView.HomeButtonEvent.Subscribe(_ => SceneCustomBase.Go(SceneName.HOME).Forget()).AddTo(this);
        stageSelectView.StageChosen.Subscribe(stageId => StageStartDialog.Ask(stageId, PuzzleGameType.Normal).Forget()).AddTo(this);
    }

    /// <summary>Fetches and shows a course; false when the server gave none.</summary>
    public async Task<bool> SetCourse(int countryId)
    {
        var repository = new PuzzleStageSelectRepository(this);
        await repository.ApiPuzzleStageSelect(countryId);
        if (repository.IsError()) return false;

        var player = UserDataCache.Instance.UserData;
        var stars = player.SuStageProgress?.FirstOrDefault(progress => progress.CountryId == countryId)?.Star ?? 0;
        var stages = StageSelectData.Course(
            DatabaseManager.Instance.StageMasterTable.GetStageMastersForCountryId(countryId), repository.Action.SuStage ?? []);
        HasCourse = true;
        SetActiveView(true);
        await stageSelectView.SetCourse(countryId, stages, stars);
        return true;
    }

    public void SetActiveView(bool isView) => stageSelectView.SetActive(isView);
}
