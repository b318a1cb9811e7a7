namespace Game;

public static class SceneDefine
{
    /// <summary>The numbers by which server and screens name a scene; the scene master leads from them to the names.</summary>
    public enum TransitionId
    {
        SPLASH = 1,
        TITLE = 2,
        DOWNLOAD = 3,
        HOME = 4,
        RESTAURANT = 5,
        PUZZLE = 6,
        TALK_LIST = 7,
        TALK = 8,
        SHOP = 10,
        FRIEND = 11,
        COURSE_MAP = 12,
        PROFILE = 13,
        EXCHANGE = 14,
        FAN_CLUB = 15,
        COSTUME_CHANGE = 16,
        ENDLESS_STAGE_SELECT = 17,
        EVENT_TOP = 18,
    }
}
