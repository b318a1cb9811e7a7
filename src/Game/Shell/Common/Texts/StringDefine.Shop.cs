/*
 * Holds the Japanese wording of the shop: prices, sale periods, purchase limits, confirmations,
 * and the outcomes of buying and of restoring an interrupted purchase. Many texts are patterns
 * with numbered places, and the caller has to supply the arguments in that order and choose the
 * pattern that fits the unit or the outcome.
 */
namespace Game;

public static partial class StringDefine
{
    /// <summary>The shop.</summary>
    public static class Shop
    {
        public const string SHOP_PAID_DETAIL = "この商品は有償{0}のみで購入できます";
        public const string SHOP_CONFIRM_DIALOG_MIDDLE_MESSAGE = "必要なぺろクリスタル";
        public const string SHOP_CONFIRM_DIALOG_MIDDLE_PAID_MESSAGE = "必要な有償ぺろクリスタル";
        /// <summary>
        /// {0} is the name of the paid currency and {1}, on a line of its own, what was bought of
        /// it.
        /// </summary>
        public const string SHOP_STONE_BUY_DONE_DIALOG_MESSAGE = "有償{0}を\n{1}\n購入しました";
        public const string SHOP_DIALOG_SPECIAL_COMMERCIAL_CODE_TITLE = "特商法";
        public const string SHOP_DIALOG_ASSET_SETTLEMENT_METHOD_TITLE = "資金決済法";
        public const string SHOP_BUY_DONE = "{0}を\n購入しました";
        public const string SHOP_SALE_LIMIT_DATE = "SALE！{0}まで";
        /// <summary>
        /// {0} is the limit for the whole period and {1} what is left of it; with 3 and 1 it says
        /// three times at most, one remaining.
        /// </summary>
        public const string SHOP_BUY_LIMIT = "期間内<color=#FFDE4A>{0}回</color>まで！残り{1}回";
        public const string SHOP_TIME_LIMIT = "残り{0}";
        /// <summary>
        /// The number must already be in the unit of the pattern: two weeks are 14 here, but 2 in
        /// the pattern for weeks.
        /// </summary>
        public const string SHOP_TIME_LIMIT_DAY = "購入から{0}日間";
        public const string SHOP_TIME_LIMIT_WEEK = "購入から{0}週間";
        public const string SHOP_TIME_LIMIT_MONTH = "購入から{0}ヶ月";
        public const string SHOP_TIME_LIMIT_EVENT = "イベント期間中";
        public const string SHOP_SALE_TERM = "{0}まで";
        /// <summary>
        /// Needs a number, since a string would ignore the format: 1200 gives "1,200円" under a
        /// culture that groups with commas, and 0 still gives "0円".
        /// </summary>
        public const string SHOP_PRICE = "{0:#,0}円";
        public const string SHOP_STONE_LACK_TITLE = "{0}不足";
        public const string SHOP_STONE_LACK_MESSAGE = "{0}が不足しています";
        public const string SHOP_PURCHASE_LIMIT_TITLE = "購入制限";
        public const string SHOP_PURCHASE_LIMIT_MESSAGE = "購入上限に達しています";
        public const string SHOP_ITEM_OVER_COUNT = "99+";
        public const string SHOP_RESTORE_CONFIRM_TITLE = "購入確認";
        public const string SHOP_RESTORE_CONFIRM_MESSAGE = "前回の購入処理が正常に終了しませんでした。復元処理を行います。";
        public const string SHOP_RESTORE_DONE_TITLE = "復元完了";
        public const string SHOP_RESTORE_DONE_MESSAGE = "購入処理が正常に終了しました。";
        public const string SHOP_PURCHASE_FAILED_TITLE = "購入失敗";
        public const string SHOP_PURCHASE_FAILED_MESSAGE = "選択された商品の購入処理に失敗しました。";
        public const string SHOP_PURCHASE_FAILED_PURCHASING_UNAVAILABLE = "現在購入することができません。";
        public const string SHOP_PURCHASE_FAILED_USER_CANCELLED_TITLE = "購入キャンセル";
        public const string SHOP_PURCHASE_FAILED_USER_CANCELLED_MESSAGE = "購入をキャンセルしました。";
        public const string SHOP_STONE_BUY_BUTTON_TITLE = "購入する";
        public const string SHOP_STONE_BUY_CANCEL_BUTTON_TITLE = "キャンセル";
        public const string SHOP_ITEM_CATALOG_LIMIT_TIME = "あと{0}";
    }
}
