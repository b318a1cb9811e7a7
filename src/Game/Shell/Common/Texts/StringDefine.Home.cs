namespace Game;

public static partial class StringDefine
{
    /// <summary>The home screen and its menu.</summary>
    public static class Home
    {
        public const string DIALOG_TITLE_APP_QUIT = "ゲーム終了確認";
        public const string DIALOG_MESSAGE_APP_QUIT = "ゲームを終了します\nよろしいですか？";
        public const string DIALOG_BUTTON_OK_APP_QUIT = "終了する";
        public const string DIALOG_BUTTON_CANCEL_APP_QUIT = "続ける";
        public const string DIALOG_TITLE_HELP = "ヘルプ";
        public const string DIALOG_TITLE_SUPPORT = "お問い合わせ";
        public const string DIALOG_TITLE_RIGHT_NOTATION = "権利表記";
        public const string DIALOG_BUTTON_OK_FAN_CLUB = "再度連携する";
        public const string DIALOG_BUTTON_CANCEL_FAN_CLUB = "いまはしない";
        public const string DIALOG_TITLE_ADVERTISING_CONFIRM = "毎日特別なギフトを貰おう！";
        public const string DIALOG_MESSAGE_ADVERTISING_CONFIRM = "CMを視聴して\n毎日ギフトを受け取りますか？";
        public const string DIALOG_BUTTON_OK_ADVERTISING_CONFIRM = "視聴する";
        public const string DIALOG_BUTTON_CANCEL_ADVERTISING_CONFIRM = "とじる";
        public const string DIALOG_MESSAGE_ADVERTISING_DONE = "CM視聴により\n{0}を\n入手しました";
        public const string DIALOG_LIMIT_MESSAGE_ADVERTISING_DONE = "本日の残り回数：{0}/{1}";
        public const string NEW_COSTUME_TITLE = "新しい いしょう！";
        public const string NEW_COSTUME_PLACE = "メニューの「着せ替え」で きられるよ";
        public const string NEW_GUEST_COSTUME_PLACE = "「着せ替え」の「お客さん」で きられるよ";
        public const string NEW_PARTNER_TITLE = "新しい なかま！";
        public const string NEW_PARTNER_PLACE = "パズルを はじめる まえに えらべるよ";
        public const string DIALOG_UNPUBLISHED_TAKEOVER = "未発行";
        public const string DIALOG_CAUTION_TAKEOVER = "・引継ぎパスワードは他の人に見られないようにしてください\n・メモやスクリーンショットで大切に保管してください\n・引継ぎパスワードの発行、もしくは更新を行うと\n　1時間の間更新ができなくなりますのでご注意ください";
        public const string DIALOG_CAUTION_NONE_USERID_TAKEOVER = "・ユーザーIDはゲームを始めると自動で発行されます\n・ユーザーIDがない状態で\n　引継ぎパスワードを発行することは できません";
        public const string DIALOG_PUBLISH_PASSWORD_BUTTON_TAKEOVER = "引継ぎパスワードを発行する";
        public const string DIALOG_UPDATE_PASSWORD_BUTTON_TAKEOVER = "引継ぎパスワードを更新する";
        public const string DIALOG_TITLE_TAKEOVER_DONE_API = "引継ぎ成功";
        public const string DIALOG_MESSAGE_TAKEOVER_DONE_API = "引継ぎが成功しました\nアプリを再起動します";
        public const string DIALOG_TITLE_TAKEOVER_ERROR_API = "引継ぎ失敗";
        public const string DIALOG_MESSAGE_TAKEOVER_ERROR_API = "ユーザーIDと引継ぎパスワードを\n確認して再度入力してください";
        public const string DIALOG_TITLE_TAKEOVER_CONFIRMATION = "詳細確認";
        public const string DIALOG_MESSAGE_TAKEOVER_CONFIRMATION = "引継ぎは詳細を確認してから\n行なってください";
        public const string DIALOG_BUTTON_TAKEOVER_CONFIRMATION_RIGHT = "詳細確認";
        public const string DIALOG_BUTTON_TAKEOVER_CONFIRMATION_LEFT = "スキップ";
        public const string DIALOG_TITLE_TAKEOVER_DETAIL = "引継ぎ詳細";
        public const string DIALOG_TITLE_NOTICE = "お知らせ";
        public const string DIALOG_FOOD_CATALOG_FILTER_NAME_ALL = "すべて";
        public const string SHOP_INVITATION_MESSAGE = "{0}が足りません\nショップにいって購入しよう";
        public const string SHOP_INVITATION_BUTTON = "ショップへ";
    }
}
