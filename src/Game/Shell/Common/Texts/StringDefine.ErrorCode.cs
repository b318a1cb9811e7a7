namespace Game;

public static partial class StringDefine
{
    /// <summary>Older purchase notices.</summary>
    public static class ErrorCode
    {
        public const string SHOP_CONFIRM_DIALOG_TITLE = "購入確認";
        public const string SHOP_CONFIRM_DIALOG_MESSAGE = "購入しますか？";
        public const string SHOP_BUY_DONE_DIALOG_TITLE = "購入完了";
        public const string SHOP_STONE_BUY_DONE_DIALOG_TITLE = "購入完了";
        public const string SHOP_STONE_BUY_DONE_DIALOG_MESSAGE = "ドーナツを購入しました";
        public const string SHOP_LAW_DIALOG_TITLE = "特商法・資金決済法";
        public const string SHOP_ITEM_DETAIL_DIALOG_TITLE = "詳細";
    }
}
