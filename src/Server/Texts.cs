namespace Server;

/// <summary>Everything the server says to a player.</summary>
static class Texts
{
    public const string OldAppTitle = "アップデートのお知らせ";
    public const string OldApp = "新しいバージョンがあります。\nストアから更新してください。";
    public const string NotLoggedInTitle = "認証エラー";
    public const string NotLoggedIn = "ログイン情報を確認できませんでした。\nゲームを再起動します。";
    public const string OldAssetsTitle = "データ更新のお知らせ";
    public const string OldAssets = "新しいデータがあります。\nゲームを再起動します。";
    public const string MaintenanceTitle = "メンテナンス中";
    public const string Maintenance = "ただいまメンテナンス中です。\nしばらくお待ちください。";
    public const string NewerStore = "データが新しいバージョンで保存されています。\nゲームを更新してください。";

    public const string NotAvailable = "現在ご利用いただけません。";
    public const string OutOfPeriod = "開催期間外です。";

    public const string NewName = "ぺろ";
    public const string NameTitle = "ユーザー名";
    public const string HeartsFull = "ハートが最大まで回復しています。";
    public const string EndlessClosed = "エンドレスコースはまだ遊べません。";
    public const string NoStarReward = "受け取れるスターボーナスがありません。";
    public const string CostumeRefused = "この衣装は着せられません。";
    public const string PasswordTooSoon = "パスワードは発行から1時間後に再発行できます。";

    public const string PriceChanged = "価格が変更されました。\nもう一度お確かめください。";
    public const string PurchaseLimit = "購入上限に達しています。";
    public const string NoRoom = "所持数の上限を超えるため\n購入できません。";
    public const string Owned = "すでに持っています。";
    public const string ReceiptRefused = "購入情報を確認できませんでした。";

    public const string ExchangeLimit = "交換上限に達しています。";
    public const string NotFriend = "フレンドの状態が変わりました。\n一覧を更新します。";
    public const string AlreadyAsked = "すでにフレンド申請をしています。";
    public const string FriendsFull = "フレンドの人数が上限に達しています。";
    public const string ManyAsked = "お返事を待っている申請がたくさんあります。\nお返事が届くまでお待ちください。";
    public const string ManyAsking = "たくさんの申請が届いているユーザーです。\nまた今度申請してみてください。";

    public const string FromLoginBonus = "ログインボーナス";
    public const string FromSubscription = "定期アイテムのお届け";
    public const string FromFriend = "{0}さんからのハート";
    public const string FromSurplus = "所持上限を超えた報酬";
}
