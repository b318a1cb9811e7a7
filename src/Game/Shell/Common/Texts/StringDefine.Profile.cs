namespace Game;

public static partial class StringDefine
{
    /// <summary>The profile.</summary>
    public static class Profile
    {
        public const string DIALOG_TITLE_NAME_INPUT = "ユーザー名変更";
        public const string DIALOG_MESSAGE_NAME_INPUT = "ユーザー名を入力してください";
        public const string DIALOG_OK_TEXT_NAME_INPUT = "変更する";
        public const string DIALOG_TITLE_USER_ID_COPY = "コピー完了";
        public const string DIALOG_MESSAGE_USER_ID_COPY = "コピーしました";
    }
}
