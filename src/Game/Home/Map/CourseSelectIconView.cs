namespace Game;

/// <summary>A country with its cleared stages and won stars.</summary>
public sealed class CourseSelectIconView : CourseIconViewBase
{
    const int TASK_NUM = 3;

    [Wired] Text clearStageText = null!;
    [Wired] Text clearTaskText = null!;
    [Wired] Node completeImage = null!;

    protected override void DataUpdate(CountryMaster country)
    {
        var progress = UserDataCache.Instance.UserData.SuStageProgress?.FirstOrDefault(entry => entry.CountryId == country.CountryId);
        var stages = DatabaseManager.Instance.StageMasterTable.GetStageMastersForCountryId(country.CountryId).Count();
        clearStageText.Value = $"{progress?.StageClearNum ?? 0}<size=20> / {stages}</size>";
        clearTaskText.Value = $"{progress?.Star ?? 0}<size=20> / {stages * TASK_NUM}</size>";
        completeImage.Visible = (progress?.Star ?? 0) >= stages * TASK_NUM;
    }
}
