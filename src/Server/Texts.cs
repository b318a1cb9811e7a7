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
    public const string FailedTitle = "エラー";
    public const string Failed = "処理を完了できませんでした。";
    public const string FailedRestart = "処理を完了できませんでした。\nゲームを再起動します。";
    public const string MaintenanceTitle = "メンテナンス中";
    public const string Maintenance = "ただいまメンテナンス中です。\nしばらくお待ちください。";
    public const string NewerStore = "データが新しいバージョンで保存されています。\nゲームを更新してください。";

    public const string NotNowTitle = "ご案内";
    public const string AlreadyTitle = "ご案内";
    public const string FullTitle = "上限に達しています";
    public const string LackTitle = "{0}不足";
    public const string Lack = "{0}が足りません。";

    public const string NotAvailable = "現在ご利用いただけません。";
    public const string OutOfPeriod = "開催期間外です。";
    public const string Thing = "アイテム";
    public const string NoMoreVideos = "本日の動画視聴回数";

    public const string NameTitle = "ユーザー名";
    public const string NameRefused = "使用できないワードが\n入力されました";
    public const string HeartsFull = "ハートが最大まで回復しています。";
    public const string StageClosed = "このステージはまだ遊べません。";
    public const string EndlessClosed = "エンドレスコースはまだ遊べません。";
    public const string NoStarReward = "受け取れるスターボーナスがありません。";
    public const string CostumeRefused = "この衣装は着せられません。";
    public const string PasswordTooSoon = "パスワードは発行から1時間後に再発行できます。";

    public const string PriceChanged = "価格が変更されました。\nもう一度お確かめください。";
    public const string PurchaseLimit = "購入上限に達しています。";
    public const string NoRoom = "所持数の上限を超えるため\n購入できません。";
    public const string Owned = "すでに持っています。";
    public const string ReceiptRefused = "購入情報を確認できませんでした。";

    public const string SpecialBegun = "SPECIAL ORDERはすでに始まっています。";
    public const string SpecialNotEaten = "SPECIAL ORDERに\n食事が終わっていない料理があります";
    public const string NotExtendedTitle = "拡大できません";
    public const string StillCooking = "調理や食事が進行中のため\nお店の拡大ができません";
    public const string ExtendLimitTitle = "拡張上限に達しました";
    public const string ExtendLimit = "レストランが最大まで大きくなりました\nもっとレストランを大きくするには\n次のレストランを拡大しよう!\n";
    public const string ExtendCondition = "\n{0}レストラン {1}レベル";
    public const string NotCancelled = "この注文はキャンセルできません。";
    public const string NoFreeCancel = "本日の無料キャンセルは\nすべて使いました。";
    public const string DishBegun = "この料理はすでに調理しています。";
    public const string DishNotReady = "料理はまだ完成していません。";
    public const string DishNotThere = "この料理は調理していません。";
    public const string StovesTaken = "調理数が最大に達しています\n料理は同時に最大3つまで調理可能です\n調理が完了するまでお待ちください";

    public const string ExchangeLimit = "交換上限に達しています。";
    public const string NotFriend = "このユーザーとの状態が変わりました。\n一覧を更新してください。";
    public const string AlreadyAsked = "すでにフレンド申請をしています。";
    public const string FriendsFull = "フレンドの人数が上限に達しています。";

    public const string FromLoginBonus = "ログインボーナス";
    public const string FromSubscription = "サブスクリプションのお届け";
    public const string FromFriend = "{0}さんからのハート";
    public const string FromSurplus = "所持上限を超えた報酬";
}
