namespace Game;

/// <summary>The stage that the puzzle opens with. Events remember theirs apart.</summary>
public static class PlayedStage
{
    public static int Read(PuzzleGameType type) => UtilPreferences.Instance.GetInt(KeyOf(type), 0);

    public static void Keep(PuzzleGameType type, int stageId) => UtilPreferences.Instance.SetInt(KeyOf(type), stageId);

    static string KeyOf(PuzzleGameType type) => type == PuzzleGameType.Event ? PreferencesDefine.PLAY_EVENT_STAGE_ID : PreferencesDefine.PLAY_STAGE_ID;
}
