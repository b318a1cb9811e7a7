namespace Game;

public static partial class StringDefine
{
    /// <summary>The fan club link.</summary>
    public static class FanClub
    {
        public const string DIALOG_TITLE_DETAIL = "DFC連携方法";
        public const string DIALOG_MESSAGE_LINK = "ひとりで あそんでいる ときは\nここで すぐに 連携できるよ";
        public const string DIALOG_BUTTON_LINK = "連携する";
        public const string DIALOG_TITLE_END = "DFC連携を おわる";
        public const string DIALOG_MESSAGE_END = "とくべつな プレゼントが\nとどかなくなるけど\nまた いつでも 連携できるよ";
        public const string DIALOG_BUTTON_END = "おわる";
        public const string DIALOG_BUTTON_LATER = "いまはしない";
        public const string DIALOG_TITLE_EXPIRATION = "ファンクラブ有効期限切れ";
        public const string DIALOG_MESSAGE_EXPIRATION = "ファンクラブの有効期限が切れました\nファンクラブログインボーナスを\n取得するには再度連携が必要です";
    }
}
