namespace App;

public static partial class StringDefine
{
    /// <summary>The fan club link.</summary>
    public static class FanClub
    {
        public const string SCENE_TITLE = "DFC連携";
        public const string TOP_TITLE = "DORVALE FRIENDS CLUB\n連携ID発行";
        public const string TOP_MESSAGE = "DFC連携IDはTOVRIK Pelo-Pelo Restaurant\nのアプリとDORVALE FRIENDS CLUBを連携する\nために必要な専用連携IDです";
        public const string ID_FORM_TITLE = "あなたのDFC連携ID";
        public const string COPY_BUTTON = "IDをコピーする";
        public const string BOTTOM_MESSAGE = "DORVALE FRIENDS CLUBと連携を行うことで\n<color=#E96678>ファンクラブログインボーナスを1日1回取得</color>\nすることができます";
        public const string AFTER_TEXT = "DORVALE FRIENDS CLUBと\n<color=#E96678>連携済み</color>だよ";
        public const string DETAIL_BUTTON = "DORVALE FRIENDS CLUB連携方法";
        public const string DIALOG_TITLE_DETAIL = "DFC連携方法";
        public const string DIALOG_TITLE_DONE_COPY = "コピー完了";
        public const string DIALOG_MESSAGE_DONE_COPY = "コピーしました";
        public const string DIALOG_TITLE_EXPIRATION = "ファンクラブ有効期限切れ";
        public const string DIALOG_MESSAGE_EXPIRATION = "ファンクラブの有効期限が切れました\nファンクラブログインボーナスを\n取得するには再度連携が必要です";
    }
}
