namespace Game;

public static partial class StringDefine
{
    /// <summary>The restaurant and its orders.</summary>
    public static class Restaurant
    {
        public const string DIALOG_TITLE_KEYMISSION_CONDITION = "SPECIAL ORDER";
        public const string DIALOG_TITLE_DETAIL_MESSAGE_KEYMISSION_CONDITION = "SPECIAL ORDER発生 必要グルメダル";
        public const string DIALOG_REMAIN_TEXT_KEYMISSION_CONDITION = "あと";
        public const string TOVRIK_MESSAGE_KEYMISSION_CONDITION = "料理を作ってグルメダルが貯まると\n<color=#E96678>SPECIAL ORDER</color>が発生するんだね";
        public const string DIALOG_TITLE_MISSION = "ORDER";
        public const string DIALOG_TITLE_CANCEL_MISSION = "オーダーを取り消し";
        public const string DIALOG_TOP_MESSAGE_CANCEL_MISSION = "オーダーを取り消しますか？";
        public const string DIALOG_BOTTOM_MESSAGE_CANCEL_MISSION = "ぺろクリスタルは無償のものから消費されます";
        public const string DIALOG_TOP_BUTTON_CANCEL_MISSION = "消費して取り消す";
        public const string DIALOG_BOTTOM_BUTTON_CANCEL_MISSION = "CMを視聴して無料で取り消す";
        public const string DIALOG_TOP_MESSAGE_CANCEL_MISSION_FREE = "オーダーを取り消しますか？\n本日の無料取り消し回数";
        public const string DIALOG_BOTTOM_MESSAGE_CANCEL_MISSION_FREE = "オーダーの取り消しは{0}回まで無料\nそれ以降は{1}又は広告の視聴が必要です";
        public const string CANCEL_ADS_CONFIRM_TITLE = "取り消し完了";
        public const string CANCEL_ADS_CONFIRM_MESSAGE = "広告を視聴して\n取り消しを完了しました";
        public const string CANCEL_DONUTS_CONFIRM_TITLE = "取り消し完了";
        public const string CANCEL_DONUTS_CONFIRM_MESSAGE = "{0}を消費して\n取り消しを完了しました";
        public const string CANCEL_SHORTAGE_DONUTS_CONFIRM_TITLE = "{0}不足";
        public const string CANCEL_SHORTAGE_DONUTS_CONFIRM_MESSAGE = "{0}が不足しています";
        public const string DIALOG_TITLE_KEYMISSION = "SPECIAL ORDER";
        public const string DIALOG_DETAIL_MESSAGE_KEYMISSION = "SPECIAL ORDERの料理を作って、お店を大きくしよう！";
        public const string DIALOG_BUTTON_MESSAGE_KEYMISSION = "お店拡大！";
        public const string DIALOG_TITLE_NEED_FOODS = "必要食材";
        public const string DIALOG_TITLE_COOKING = "調理中！";
        public const string DIALOG_MESSAGE_COOKING = "すぐに調理を完了しますか？";
        public const string DIALOG_DETAIL_MESSAGE_COOKING = "{0}は無償のものから消費されます";
        public const string DIALOG_BUTTON_MESSAGE_COOKING = "消費して調理完了する";
        public const string DIALOG_ADS_COUNT_COOKING = "本日の残り回数：{0}/{1}";
        public const string DIALOG_TITLE_SHORTED = "調理完了！";
        public const string DIALOG_MESSAGE_SHORTED = "{0}を消費して\n{1}\nの調理を完了しました";
        public const string DIALOG_MESSAGE_SHORTED_ADS = "CMを視聴して\n{0}\nの調理を完了しました";
        public const string DIALOG_TITLE_PRE_EXTEND = "お店拡大確認";
        public const string DIALOG_MESSAGE_PRE_EXTEND = "グルメダルを消費して\nお店を拡大しますか？";
        public const string DIALOG_NEED_MESSAGE_PRE_EXTEND = "必要グルメダル";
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
