namespace Game;

public static partial class StringDefine
{
    /// <summary>Names and captions that all areas share.</summary>
    public static class Common
    {
        public const string REMAIN_TEXT = "あと";
        public const string DIALOG_TITLE_MAX_STAMINA = "ハート上限";
        public const string DIALOG_MESSAGE_MAX_STAMINA = "ハートが最大まで回復しています";
        public const string DIALOG_TITLE_CACHE_CLEAR = "キャッシュクリア";
        public const string DIALOG_MESSAGE_CACHE_CLEAR = "キャッシュをクリアしますか？";
        public const string DIALOG_ACCEPT_TEXT_CACHE_CLEAR = "クリアする";
        public const string DIALOG_CANCEL_TEXT_CACHE_CLEAR = "クリアしない";
        public const string NOTIFICATION_TITLE = "トヴリク";
        public const string NOTIFICATION_MESSAGE_STAMINA = "ハートが回復したよ!トヴリク達に会いに行こう♪";
        public const string NOTIFICATION_MESSAGE_COMPLETE_COOK = "料理が完成したよ!レストランに行ってみよう♪";
        public const string BASE_BUTTON_TEXT_ACCEPT = "OK";
        public const string BASE_BUTTON_TEXT_CLOSE = "とじる";
    }
}
