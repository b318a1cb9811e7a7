namespace Game;

public static partial class StringDefine
{
    /// <summary>Player registration.</summary>
    public static class User
    {
        public const string DIALOG_MESSAGE_NG_WORD = "使用できないワードが\n入力されました";
        public const string DIALOG_TITLE_USER_POLICY = "利用規約";
        public const string DIALOG_TITLE_PRIVACY_POLICY = "プライバシーポリシー";
    }
}
