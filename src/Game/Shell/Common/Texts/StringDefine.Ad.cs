namespace Game;

public static partial class StringDefine
{
    /// <summary>Rewarded videos.</summary>
    public static class Ad
    {
        public const string DIALOG_TITLE_AD_PLAY_ERROR = "再生失敗";
        public const string DIALOG_MESSAGE_AD_PLAY_ERROR = "再生できるCMがありません。\nしばらくしてからもう一度お試しください。";
    }
}
