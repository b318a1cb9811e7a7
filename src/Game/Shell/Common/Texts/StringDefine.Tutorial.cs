/*
 * Holds the wording of the name dialog at registration; its size tag sets the second line's font
 * size.
 */
namespace Game;

public static partial class StringDefine
{
    /// <summary>The tutorial.</summary>
    public static class Tutorial
    {
        public const string DIALOG_TITLE_NAME_INPUT = "ユーザー登録";
        public const string DIALOG_MESSAGE_NAME_INPUT = "ユーザー名を入力してください\n<size=26>※あとから変更可能です</size>";
        public const string DIALOG_OK_TEXT_NAME_INPUT = "登録する";
    }
}
