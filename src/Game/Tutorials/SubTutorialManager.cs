namespace Game;

/// <summary>Explains a feature when the player first meets it, once on each machine.</summary>
public static class SubTutorialManager
{
    /// <summary>Goes on at once if the player has read it to its end before.</summary>
    public static async Task Show(string subTutorialName)
    {
        var preferences = UtilPreferences.Instance;
        if (preferences.GetBool(subTutorialName, false)) return;
        var pages = DatabaseManager.Instance.TutorialExplainMasterTable.FindByExplainId(GetExplainId(subTutorialName)).OrderBy(page => page.SecId);
        await TutorialExplainDialog.Ask([.. pages], ExplainDirection.Bottom);
        preferences.SetBool(subTutorialName, true);
    }

    static int GetExplainId(string subTutorialName) => subTutorialName switch
    {
        PreferencesDefine.SUB_TUTORIAL_RESTAURANT => SubTutorial.RESTAURANT_EXPLAIN_ID,
        PreferencesDefine.SUB_TUTORIAL_ENDLESS => SubTutorial.ENDLESS_EXPLAIN_ID,
        PreferencesDefine.SUB_TUTORIAL_PUZZLE_PELLOWIND => SubTutorial.PELLOWIND_EXPLAIN_ID,
        PreferencesDefine.SUB_TUTORIAL_PUZZLE_BELTCONVEYOR => SubTutorial.BELTCONVEYOR_EXPLAIN_ID,
        PreferencesDefine.SUB_TUTORIAL_PUZZLE_LINE => SubTutorial.LINE_EXPLAIN_ID,
        PreferencesDefine.SUB_TUTORIAL_PUZZLE_BOX => SubTutorial.BOX_EXPLAIN_ID,
        _ => 0,
    };
}
