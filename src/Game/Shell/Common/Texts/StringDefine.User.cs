namespace Game;

public static partial class StringDefine
{
    /// <summary>Player registration.</summary>
    public static class User
    {
        public const string DIALOG_MESSAGE_NG_WORD = RuleTexts.NameRefused;
        public const string DIALOG_TITLE_USER_POLICY = "利用規約";
        public const string DIALOG_TITLE_PRIVACY_POLICY = "プライバシーポリシー";
    }
}
