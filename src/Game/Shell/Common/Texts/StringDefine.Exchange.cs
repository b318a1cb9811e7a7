namespace Game;

public static partial class StringDefine
{
    /// <summary>The exchange.</summary>
    public static class Exchange
    {
        public const string EXCHANGE_LIMIT_COUNT_TEXT = "残り：{0}/{1}";
        public const string EXCHANGE_ITEM_EXCHANGE_TEXT = "{0}を交換しました";
        public const string EXCHANGE_ITEM_CONFIRM_PRICE_TEXT = "必要な{0}";
        public const string EXCHANGE_ITEM_FAILURE_TITLE = "{0}不足";
        public const string EXCHANGE_ITEM_FAILURE_TEXT = "{0}が\n不足しています";
        public const string EXCHANGE_EVENT_LIMIT_DATE = "交換期限：{0}まで";
        public const string EXCHANGE_ZERO_PREVIEW_TEXT_TOKEN = "<color=#E96678>全てのステージをクリア</color>すると、\nクッキーと交換できるようになるよ。";
        public const string EXCHANGE_ZERO_PREVIEW_TEXT_COSTUME = "<color=#E96678>全てのステージをクリア</color>すると、\n衣装を交換できるようになるよ。";
        public const string EXCHANGE_ZERO_PREVIEW_TEXT_COSTUME_NO_PRODUCTS = "<color=#E96678>集めたクッキーで衣装を交換できるよ</color>\n交換できるまでもう少し待っててね！";
        public const string EXCHANGE_ZERO_PREVIEW_TEXT_EVENT = "<color=#E96678>イベントが開催される</color>と、\n交換できるようになるよ。";
    }
}
