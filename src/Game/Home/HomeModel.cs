namespace Game;

/// <summary>What the home screen knows about the player's way through the stages.</summary>
public sealed class HomeModel
{
    bool isPuzzleStageAdd;

    public bool IsEndlessMode { get; private set; }

    /// <summary>The stage that the player plays next in the current country; at the end of a course the last one, -1 without stages.</summary>
    public static int GetNextStage()
    {
        var player = UserDataCache.Instance.UserData;
        var masters = DatabaseManager.Instance;
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        var reached = player.SuStageProgress?.FirstOrDefault(progress => progress.CountryId == countryId)?.StageId
            ?? (masters.StageMasterTable.TryFindFirstStageIdByCountryId(countryId, out var first) ? first : -1);
        return Courses.NextStage(masters.Current, player, reached);
    }

    /// <summary>New stages close the endless mode; the player hears of it once.</summary>
    public void Initialize()
    {
        var preferences = UtilPreferences.Instance;
        IsEndlessMode = UserDataCache.Instance.IsEndlessModeOpen();
        isPuzzleStageAdd = !IsEndlessMode && preferences.GetBool(PreferencesDefine.ENDLESS_OPEN, false);
        if (IsEndlessMode) preferences.SetBool(PreferencesDefine.ENDLESS_OPEN, true);
    }

    /// <summary>Tells once that stages were added, if that is so.</summary>
    public async Task TellAddedStages()
    {
        if (!isPuzzleStageAdd) return;
        isPuzzleStageAdd = false;
        UtilPreferences.Instance.SetBool(PreferencesDefine.ENDLESS_OPEN, false);
        await DialogManager.Instance.ShowCommonDialog(StringDefine.ENDLESS_COURSE_CLOSE_TITLE, StringDefine.ENDLESS_COURSE_CLOSE_MESSAGE);
    }
}
