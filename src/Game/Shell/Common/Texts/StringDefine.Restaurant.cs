/*
 * Holds the Japanese wording of the restaurant's dialogs on cancelling orders, cooking, extending
 * limits and opening new restaurants. Texts with {0} or {1} are patterns, whose arguments must
 * come in the order of the numbers. Wording about the rules of play is taken from RuleTexts, so it
 * is changed there and not here.
 */
namespace Game;

public static partial class StringDefine
{
    /// <summary>The restaurant and its orders.</summary>
    public static class Restaurant
    {
        public const string DIALOG_TITLE_KEYMISSION_CONDITION = "SPECIAL ORDER";
        /// <summary>
        /// {0} is how many cancellations are free, {1} what a further one costs as an alternative
        /// to watching an advertisement.
        /// </summary>
        public const string DIALOG_BOTTOM_MESSAGE_CANCEL_MISSION_FREE = "オーダーの取り消しは{0}回まで無料\nそれ以降は{1}又は広告の視聴が必要です";
        public const string CANCEL_ADS_CONFIRM_TITLE = "取り消し完了";
        public const string CANCEL_ADS_CONFIRM_MESSAGE = "広告を視聴して\n取り消しを完了しました";
        public const string CANCEL_DONUTS_CONFIRM_TITLE = "取り消し完了";
        public const string CANCEL_DONUTS_CONFIRM_MESSAGE = "{0}を消費して\n取り消しを完了しました";
        public const string CANCEL_SHORTAGE_DONUTS_CONFIRM_TITLE = "{0}不足";
        public const string CANCEL_SHORTAGE_DONUTS_CONFIRM_MESSAGE = "{0}が不足しています";
        /// <summary>
        /// The remaining count comes first: 2 and 5 give "本日の残り回数：2/5".
        /// </summary>
        public const string DIALOG_ADS_COUNT_COOKING = "本日の残り回数：{0}/{1}";
        public const string DIALOG_TITLE_SHORTED = "調理完了！";
        public const string DIALOG_MESSAGE_SHORTED = "{0}を消費して\n{1}\nの調理を完了しました";
        /// <summary>
        /// Here {0} is what was cooked, whereas in the message for paying it is {1}, after the
        /// price.
        /// </summary>
        public const string DIALOG_MESSAGE_SHORTED_ADS = "CMを視聴して\n{0}\nの調理を完了しました";
        /// <summary>
        /// A constant can only be set from another constant, so the members of RuleTexts used here
        /// must stay const.
        /// </summary>
        public const string EXTEND_RESTRICTION_CONFIRM_TITLE = RuleTexts.ExtendLimitTitle;
        public const string EXPAND_RESTRICTION_CONFIRM_MESSAGE = RuleTexts.ExtendLimit;
        public const string EXPAND_RESTRICTION_CONFIRM_DETAIL_MESSAGE = RuleTexts.ExtendCondition;
        public const string KEY_MISSION_NOT_YET_ORDER_CONFIRM_TITLE = RuleTexts.NotExtendedTitle;
        public const string KEY_MISSION_NOT_YET_ORDER_CONFIRM_MESSAGE = RuleTexts.SpecialNotEaten;
        public const string NOT_YET_COOKING_END_CONFIRM_TITLE = RuleTexts.StillCookingTitle;
        public const string NOT_YET_COOKING_END_CONFIRM_MESSAGE = RuleTexts.StillCooking;
        public const string DIALOG_TITLE_MULTI_COOKING = "調理中";
        public const string DIALOG_MESSAGE_MULTI_COOKING = RuleTexts.StovesTaken;
        public const string DIALOG_TITLE_NO_STAGE = "注意";
        public const string DIALOG_MESSAGE_NO_STAGE = "まだ獲得できるステージがありません";
        public const string DIALOG_TITLE_OPEN_COUNTRY = "新レストランオープン";
        public const string DIALOG_MESSAGE_OPEN_COUNTRY = "新レストランがオープンしました！\nレストランを見に行ってみよう！";
    }
}
