namespace Game;

/// <summary>The stages of one course.</summary>
public sealed class StageSelectPresenter : Component
{
    [Wired] StageSelectView stageSelectView = null!;

    public bool IsShown => stageSelectView.Node.Visible;

    /// <summary>A course has been fetched.</summary>
    public bool HasCourse { get; private set; }

    /// <summary>Fetches and shows a course; false when the server gave none.</summary>
    public async Task<bool> SetCourse(int countryId)
    {
        if (await this.Send(new PuzzleStageSelectRequest { CountryId = countryId }) is not { } reply) return false;

        var player = UserDataCache.Instance.UserData;
        var stars = player.SuStageProgress?.FirstOrDefault(progress => progress.CountryId == countryId)?.Star ?? 0;
        var stages = StageSelectData.Course(DatabaseManager.Instance.StageMasterTable.GetStageMastersForCountryId(countryId), reply.Action.SuStage ?? []);
        HasCourse = true;
        SetActiveView(true);
        await stageSelectView.SetCourse(countryId, stages, stars);
        return true;
    }

    public void SetActiveView(bool isView) => stageSelectView.SetActive(isView);
}
