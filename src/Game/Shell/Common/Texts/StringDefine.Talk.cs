/*
 * Holds the story texts: a debug dialog's wording, and a pattern whose {0} takes the country's
 * name.
 */
namespace Game;

public static partial class StringDefine
{
    /// <summary>Stories.</summary>
    public static class Talk
    {
        public const string DEBUG_TALK_COMPLETE_DIALOG_TITLE = "完了";
        public const string DEBUG_TALK_COMPLETE_DIALOG_DETAIL = "指定のストーリーを全て再生しました";
        public const string TALK_LIST_COUNTRY_NAME_FORMAT = "{0}レストラン";
    }
}
