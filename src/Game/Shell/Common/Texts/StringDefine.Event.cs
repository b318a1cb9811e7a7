namespace Game;

public static partial class StringDefine
{
    /// <summary>Events.</summary>
    public static class Event
    {
        public const string EVENT_PERIOD_FORMAT = "開催期間：{0}~{1}まで";
        public const string EVENT_EXCHANGE_PERIOD_FORMAT = "{0}まで";
        public const string EVENT_BANNER_PERIOD_FORMAT = "開催期間：{0}まで";
        public const string OPEN_EVENT_PUZZLE_BUTTON_NAME = "PUZZLE";
        public const string CLOSE_EVENT_PUZZLE_BUTTON_NAME = "イベント終了";
        public const string EVENT_STORY_RELEASE_DIALOG_TITLE = "イベントストーリー解放";
        public const string EVENT_STORY_RELEASE_DIALOG_TEXT = "新しいストーリー\nが解放されました";
        public const string EVENT_END_DIALOG_TITLE = "イベント終了";
        public const string EVENT_END_DIALOG_TEXT = "イベントは終了しました";
        public const string EVENT_INFO_DIALOG_TITLE = "遊び方";
        public const string EVENT_MISSING_DIALOG_TITLE = "イベント";
        public const string EVENT_MISSING_DIALOG_TEXT = "このイベントは今ひらけません";
    }
}
