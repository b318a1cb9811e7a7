/*
 * Names the keys under which values are kept through IPreferences. The text is what is stored, not
 * the constant's name, so changing a text cuts the game off from values already saved, while
 * renaming a constant does not. A key carries no type: read it with the getter that matches its
 * setter, since an implementation may store kinds differently, such as a long as text.
 */
namespace Game;

/// <summary>The keys of the preferences that several areas share.</summary>
public static class PreferencesDefine
{
    public const string SERVER_NAME = "ServerName";
    public const string UUID = "Uuid";
    public const string NONCE = "Nonce";
    public const string DISPLAY_USER_ID = "DisplayUserId";

    /// <summary>Another account has come; what the former one has left is still to be deleted.</summary>
    public const string IS_TAKEN_OVER = "IsTakenOver";

    /// <summary>What the account had here when the play without a server began.</summary>
    public const string BEFORE_OFFLINE = "BeforeOffline";
    public const string ASSET_VERSION = "AssetVersion";
    public const string USER_POLICY_VERSION = "UserPolicyVersion";
    public const string PRIVACY_POLICY_VERSION = "PrivacyPolicyVersion";
    /// <summary>
    /// Kept apart from PLAY_EVENT_STAGE_ID, which has a key of its own; writing one does not touch
    /// the other.
    /// </summary>
    public const string PLAY_STAGE_ID = "PlayStageID";
    public const string ENDLESS_OPEN = "EndlessOpen";

    /// <summary>True means music on.</summary>
    public const string BGM_MUTE = "BgmMute";

    /// <summary>True means effects on.</summary>
    public const string SE_MUTE = "SeMute";
    /// <summary>
    /// A different key from NOTIFICATION_FLAG; the two values are independent.
    /// </summary>
    public const string NOTIFICATION = "Notification";
    public const string NEW_COUNTRY_IDS = "NewCountryIds";
    public const string NEXT_LOGIN_BONUS_DATE = "NextLoginBonusDate";
    /// <summary>
    /// The stored text differs from the constant's name, so look for FriendSortType in a
    /// preferences file.
    /// </summary>
    public const string FRIEND_LIST_SORT_KEY = "FriendSortType";
    /// <summary>
    /// The text says Fan where the constant says FUN; the text is what finds the saved value.
    /// </summary>
    public const string IS_FUN_CLUB_CANCEL_DISPLAY = "IsFanClubCancelDisplay";
    public const string CURRENT_COUNTRY = "CurrentCountry";
    public const string TAKEOVER_PASS = "TakeOverPass";
    public const string NOTIFICATION_FLAG = "NotificationFlag";
    public const string TAKEOVER_PASS_RESET_AT = "TakeOverPassResetAt";
    /// <summary>
    /// The number is part of the stored key. Each of these tutorials has its own, so one can be
    /// deleted without the others.
    /// </summary>
    public const string SUB_TUTORIAL_RESTAURANT = "SubTutorial11301";
    public const string SUB_TUTORIAL_ENDLESS = "SubTutorial11501";
    public const string SUB_TUTORIAL_PUZZLE_PELLOWIND = "SubTutorial11401";
    public const string SUB_TUTORIAL_PUZZLE_BELTCONVEYOR = "SubTutorial11411";
    public const string SUB_TUTORIAL_PUZZLE_LINE = "SubTutorial11421";
    public const string SUB_TUTORIAL_PUZZLE_BOX = "SubTutorial11431";
    public const string EVENT_TOP_FIRST_TIME_DATA = "EventTopFirstTimeData";
    public const string NEW_EVENT_STORY_BADGE = "NewEventStoryBadge";
    public const string PLAY_EVENT_STAGE_ID = "PlayEventStageID";
    public const string RESTAURANT_CHARACTER_STATE = "RestaurantCharacterState";
    public const string RESTAURANT_COOKORDER_STATE = "RestaurantCookOrderState";
}
