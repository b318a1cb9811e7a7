namespace Game;

/// <summary>The scenes of the game by name.</summary>
public static class SceneName
{
    public const string SPLASH = "Splash";
    public const string BLANK = "Blank";
    public const string TITLE = "Title";
    public const string DOWNLOAD = "Download";
    public const string HOME = "Home";
    public const string RESTAURANT = "Restaurant";
    public const string PUZZLE = "Puzzle";
    public const string TALK_LIST = "TalkList";
    public const string TALK = "Talk";
    public const string SYSTEM = "System";
    public const string SHOP = "Shop";
    public const string FRIEND = "Friend";
    public const string COURSE_MAP = "CourseMap";
    public const string PROFILE = "Profile";
    public const string EXCHANGE = "Exchange";
    public const string FAN_CLUB = "FanClub";
    public const string COSTUME_CHANGE = "CostumeChange";
    public const string ENDLESS_STAGE_SELECT = "EndlessStageSelect";
    public const string EVENT_TOP = "EventTop";
    public const string MODEL_CHECK = "ModelCheck";
    public const string TEST_API = "TestApi";
}
