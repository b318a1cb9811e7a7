/*
 * Holds the message for a refused player name, taken from RuleTexts.
 */
namespace Game;

public static partial class StringDefine
{
    /// <summary>Player registration.</summary>
    public static class User
    {
        public const string DIALOG_MESSAGE_NG_WORD = RuleTexts.NameRefused;
    }
}
